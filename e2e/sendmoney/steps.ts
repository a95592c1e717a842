import type { App } from '../core/app';
import { fill } from '../core/steps';

export async function pickClient(app: App, field: string, name: string) {
  await app.type(field, name);
  await app.press(new RegExp(`^${name}`));
  await app.press('Next');
}

export async function registerClient(app: App, first: string) {
  await fill(app, {
    'First Name': first,
    'Last Name': 'Uy',
    'Mobile Number': '09171234567',
    'Email Address': 'uy@example.com',
    Address: '3 Luna Street, Iloilo',
    'Transaction Password': 'Secret#1',
  });
  await app.pickDate('Birth Date', '1990-05-17');
  await app.choose('Gender', 'Female');
  await app.choose('Country', 'Singapore');
  await app.press('Proceed');
}
