import { shiftDay, today } from '../../src/core/dates';
import type { App } from '../core/app';
import { daysFromToday, searchAndChoose } from '../core/steps';

export const via = (name: string) => `/flightsv2/via/${name}`;

export const yearsAgo = (years: number) => shiftDay(today(), { years: -years, days: -40 });

export const rich = { member: { wallets: { Wallet: 100_000 } } };

export async function manilaToCebu(app: App) {
  await searchAndChoose(app, 'Origin', 'manila (m', /^Metro Manila \(MNL\)/);
  await searchAndChoose(app, 'Destination', 'ceb', /^Cebu \(CEB\)/);
  await app.pickDate('Departing', daysFromToday(10));
}

export async function manilaToTokyo(app: App) {
  await searchAndChoose(app, 'Origin Country', 'Philippines');
  await searchAndChoose(app, 'Origin City', 'Metro Manila');
  await app.choose('Origin Airport', /^MNL/);
  await searchAndChoose(app, 'Destination Country', 'Japan');
  await searchAndChoose(app, 'Destination City', 'Tokyo');
  await app.choose('Destination Airport', /^NRT/);
  await app.pickDate('Departing', daysFromToday(10));
}

export async function chooseOneWay(app: App) {
  await manilaToCebu(app);
  await app.press('Search');
  await app.press(/^Cebu Pacific/);
}

export async function openSearch(app: App) {
  await app.press('Flights');
  await app.press('Search Flight');
}

export async function enterContact(app: App) {
  await app.type('Mobile Number', '9171234567');
  await app.type('Email', 'ana@example.com');
}

/** Fills in only the fields that the forms of all flight features have. */
export async function enterPerson(
  app: App,
  which: number,
  title: string,
  name: string,
  age: number,
) {
  await app.choose('Title', title, which);
  await app.type('First Name', name, which);
  await app.type('Last Name', 'Peña', which);
  await app.pickDate('Birth Date', yearsAgo(age), which);
}

export async function enterPassenger(
  app: App,
  which: number,
  title: string,
  name: string,
  age: number,
) {
  await enterPerson(app, which, title, name, age);
  await searchAndChoose(app, 'Country', 'Philippines', 'Philippines', which);
}

export async function enterAna(app: App) {
  await app.press('Book');
  await enterContact(app);
  await enterPassenger(app, 1, 'Ms', 'Ana', 30);
  await app.choose('Onward Baggage', 'No baggage');
  await app.press('Next');
}

export async function readyToPay(app: App) {
  await app.press('Proceed');
  await app.press('My Wallet');
  await app.type('Transaction Password', 'Secret#1');
}
