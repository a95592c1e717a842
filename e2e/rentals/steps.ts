import type { App } from '../core/app';
import type { FlowContext } from '../core/flow';
import { daysFromToday } from '../core/steps';

export const openRentals = (app: App) => app.open('AirBnbNavigator/AirBnb');

/** Tests share the server, so each one needs a home in a place of its own. */
export async function furnish({ server, member }: FlowContext) {
  const place = `Barrio ${member.regcode}`;
  return {
    place,
    ...(await server.runControl<{ id: number; rooms: number[] }>('rentals/home', { place })),
  };
}

export async function search(app: App, place: string, nights = 1) {
  await app.press('Booking');
  await app.type('Search Location', place);
  await app.pickDate('Check-In', daysFromToday(1));
  await app.pickDate('Check-Out', daysFromToday(1 + nights));
  await app.press('Search');
}

export async function toRoomChoice(app: App, place: string, name = 'Casa Luntian') {
  await openRentals(app);
  await search(app, place);
  await app.press(new RegExp(name));
  await app.press('Select Room');
}

export async function fillCard(app: App) {
  await app.type('Card Holder Name', 'Ana Santos');
  await app.type('Card Number', '3530111333300000');
  await app.type('CVV', '987');
  await app.type('MM', '02');
  await app.type('YYYY', String(new Date().getFullYear() + 1));
  await app.type('Transaction Password', 'Secret#1');
}
