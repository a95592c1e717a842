/*
 * Steps shared by the domestic tests, from opening the search to the brink of payment. readyToPay
 * starts at the completed passenger form and leaves the password typed, so the caller decides when
 * to press Confirm Payment.
 */
import type { App } from '../core/app';

export const booking = 'domestic_booking_request';
/**
 * The two sentences may be separated by a line break.
 */
export const bookingCompleted = /Hooray!\s+Transaction completed!/;

export async function openSearch(app: App) {
  await app.press('Domestic');
  await app.press('Search Flight');
  // Closes the fee note that opens over the search form.
  await app.press('Close');
}

export async function bookFlight(app: App, card: RegExp) {
  await app.press(card);
  await app.press('Book Flight');
}

export async function enterContact(app: App) {
  await app.type('Mobile Number', '9171234567');
  await app.type('Email Address', 'ana@example.com');
  await app.type('Street', '12 Mabini St.');
  await app.type('City', 'Parañaque');
  await app.type('Zip Code', '1700');
}

export async function readyToPay(app: App) {
  await app.press('Next');
  await app.press('Proceed');
  await enterContact(app);
  await app.press('Save');
  await app.press('Proceed to Summary & Payment');
  await app.press('My Wallet');
  await app.type('Transaction Password', 'Secret#1');
}
