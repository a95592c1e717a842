import type { App } from '../core/app';
import { daysFromToday, idExpiry, searchAndChoose } from '../core/steps';

export const booking = 'international_booking_request';

export async function openMenu(app: App) {
  await app.press('Search services');
  await app.type('Search services', 'book fl');
  await app.press('Book Flight');
}

export async function openSearch(app: App) {
  await app.open('InternationalNavigator');
  await app.press('Book Flight');
  await app.press('Close');
}

export async function chooseFare(app: App, airline: string) {
  await app.press(new RegExp(`^${airline}`));
  await app.press('Book Flight');
  await app.press('Proceed');
  await app.seeRoute('FlightSummary');
  await app.press('Proceed');
}

export async function enterDocuments(app: App, which: number) {
  await app.type('Passport Number', `P123456${which}|`, which);
  await app.pickDate('Passport Expiration Date', idExpiry, which);
  await searchAndChoose(app, 'Passport Issuing Country', 'Philippines', 'Philippines', which);
  await app.type('Visa Number', `V-${which}`, which);
  await app.pickDate('Visa Expiration Date', daysFromToday(500), which);
  await searchAndChoose(app, 'Visa Issuing Country', 'Japan', 'Japan', which);
}
