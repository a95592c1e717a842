import { shiftDay, today } from '../../src/core/dates';
import type { App } from '../core/app';
import type { StandIn } from '../core/standIn';

export const via = (name: string) => `/flightsv2/via/${name}`;

export const inDays = (days: number) => shiftDay(today(), { days });
export const yearsAgo = (years: number) => shiftDay(today(), { years: -years, days: -40 });

export const rich = { member: { wallets: { Wallet: 100_000 } } };

export const wallet = async (server: StandIn) => (await server.member()).wallets.Wallet;

/** Takes an option of a list so long that it has a search field. */
export async function find(
  app: App,
  field: string,
  text: string,
  option: string | RegExp = text,
  which?: number,
) {
  await app.press(field, which);
  await app.type(`Search ${field}`, text);
  await app.press(option);
}

export async function manilaToCebu(app: App) {
  await find(app, 'Origin', 'manila (m', /^Metro Manila \(MNL\)/);
  await find(app, 'Destination', 'ceb', /^Cebu \(CEB\)/);
  await app.pickDay('Departing', inDays(10));
}

export async function manilaToTokyo(app: App) {
  await app.press('International Flights');
  await find(app, 'Origin Country', 'Philippines');
  await find(app, 'Origin City', 'Metro Manila');
  await app.choose('Origin Airport', /^MNL/);
  await find(app, 'Destination Country', 'Japan');
  await find(app, 'Destination City', 'Tokyo');
  await app.choose('Destination Airport', /^NRT/);
  await app.pickDay('Departing', inDays(10));
}

/** From the search form to the summary of the cheapest flight one way. */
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

/** Fills what the form of that number asks of everybody. */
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
  await app.pickDay('Birth Date', yearsAgo(age), which);
  await find(app, 'Country', 'Philippines', 'Philippines', which);
}

/** From the summary of one adult's one-way flight to the review. */
export async function enterAna(app: App) {
  await app.press('Book');
  await enterContact(app);
  await enterPerson(app, 1, 'Ms', 'Ana', 30);
  await app.choose('Onward Baggage', 'No baggage');
  await app.press('Next');
}

export async function readyToPay(app: App) {
  await app.press('Proceed');
  await app.press('My Wallet');
  await app.type('Transaction Password', 'Secret#1');
}

export async function dismiss(app: App, ...texts: (string | RegExp)[]) {
  await app.see(...texts);
  await app.press('OK');
}
