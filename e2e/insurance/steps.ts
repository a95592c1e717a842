import type { App } from '../core/app';
import { fill } from '../core/steps';

export async function fillAssured(app: App) {
  await fill(app, { 'First Name': ' 1Ana', 'Last Name': 'Peña' });
  await app.pickDate('Birth Date', '1990-05-17');
  await fill(app, {
    Occupation: 'Nurse',
    'Mobile Number': '09171234567',
    'Email Address': 'ana@example.com',
    Address: '12 Mabini St., Makati',
  });
}

/** A place in a region where car insurance (CTPL) has no extra fee. */
export const placeWithoutFee = ['BANGSAMORO REGION (BARMM)', 'BASILAN', 'AKBAR', 'Caddayan'];

export const placeWithFee = [
  'NATIONAL CAPITAL REGION (NCR)',
  'NCR, FOURTH DISTRICT',
  'CITY OF MAKATI',
  'Bel-Air',
];

export async function choosePlace(app: App, place: string[], province = 'Province') {
  for (const [level, field] of ['Region', province, 'City', 'Barangay'].entries())
    await app.choose(field, place[level]);
}

export const midJune = { now: '2026-06-15T10:00:00+08:00' };
