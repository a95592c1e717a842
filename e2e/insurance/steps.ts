import type { App } from '../core/app';
import { fill } from '../sendmoney/steps';

export async function fillAssured(app: App) {
  await fill(app, { 'First Name': ' 1Ana', 'Last Name': 'Peña' });
  await app.pickDay('Birth Date', '1990-05-17');
  await fill(app, {
    Occupation: 'Nurse',
    'Mobile Number': '09171234567',
    'Email Address': 'ana@example.com',
    Address: '12 Mabini St., Makati',
  });
}

/** Reads an alert and closes it. */
export async function hear(app: App, message: string) {
  await app.see(message);
  await app.press('OK');
  await app.seeNot(message);
}
