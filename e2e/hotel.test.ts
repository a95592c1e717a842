/*
 * Takes partner hotel bookings from the search to the payment and interrupts them on the way. A
 * booking has three separate stages: the room is booked through the gateway, the booking is
 * recorded under /v2-hotel/add, and the wallet pays. Each stage can fail or lose its answer while
 * the earlier ones stand, so the tests count requests and compare the wallet balance to show that
 * a repeat neither books nor charges twice. The shared helpers fill in the dates and the guest
 * form.
 */
import type { App } from './core/app';
import { expect, flow } from './core/flow';
import { openFromSearch } from './core/staySteps';
import { daysFromToday, dismissAlert, walletBalance } from './core/steps';

/**
 * Searching, checking a room and booking share this path. An intercepted reply therefore goes to
 * whichever of them is sent next, and a booking is recognised by its "action" field.
 */
const action = '/api/gateway/action';
const desk = 'For manual booking, contact us by clicking any of these buttons:';

/**
 * One night, counted from today so that the dates stay in the future.
 */
async function pickStay(app: App) {
  await app.pickDate('Check-In', daysFromToday(10));
  await app.pickDate('Check-Out', daysFromToday(11));
}

/**
 * Guest fields repeat for each guest and are counted from 1. The contact person has separate
 * fields, labelled "Firstname" and "Lastname" without a space.
 */
async function fillGuests(app: App, ...names: string[]) {
  for (const [index, name] of names.entries()) {
    await app.type('First Name', name, index + 1);
    await app.type('Last Name', 'Cruz', index + 1);
  }
  await app.choose('Salutation', 'Ms.');
  await app.type('Firstname', 'Ana');
  await app.type('Lastname', 'Cruz');
  await app.type('Contact Number', '09171234567');
}

flow('shows how to reach the travel desk', {}, async ({ app }) => {
  await app.press('Hotel');
  await app.see(desk);
  for (const way of ['Messenger', 'Call', 'Email']) await app.press(way);
  await expect
    .poll(() => app.openedLinks())
    .toEqual(
      [/^fb-messenger:/, /^tel:/, /^mailto:.*\?subject=Manual%20Booking$/].map((link) =>
        expect.stringMatching(link),
      ),
    );
});

flow('books a partner hotel once even if its record is refused', {}, async ({ app, server }) => {
  await openFromSearch(app, 'Partner hotels');
  await app.see('rndm Hotel', '3.2');
  await app.press('Search availability');
  await app.press('Proceed');
  await app.seeTimes('This field is required.', 2);
  await pickStay(app);
  await app.press('More Children');
  await app.screenshot('dialog');
  // Holds the search open long enough to see that the dialog can't be cancelled while it runs.
  await server.interceptNext({ path: action, delay: 'untilReleased' });
  await app.press('Proceed');
  await expect.poll(() => app.isEnabled('Cancel')).toBe(false);
  await server.releaseRequests();
  await app.seeNot('Check-In');
  const calls = (await server.requests()).filter(({ path }) => path.includes('/api/'));
  // An array must match in length too, so exactly three calls are expected: the search is refused
  // for lack of a login, the login follows, and the same search is sent again with unchanged
  // fields.
  expect(calls).toMatchObject([
    { reply: { message: 'Unauthenticated.' } },
    { path: '/gateway/api/login' },
    { status: 200, fields: calls[0].fields },
  ]);
  await app.type('Search hotel', 'WIJN');
  await app.see('WijN Hotel', 'wijn Hotel');
  // The search ignores case and finds both spellings. This pattern does not, so it picks the
  // second hotel.
  await app.press(/wijn Hotel/);
  await app.see("wijn Hotel's Room List", 'PHP 1184.5');
  await app.press('Select', 1);
  const errors = { room_count: ['Only one room is left.'] };
  // The reason arrives in a list under a field name and not as a message, and the member must
  // still see it.
  await server.interceptNext({ path: action, status: 422, body: { errors } });
  await app.press('Proceed');
  await dismissAlert(app, 'Only one room is left.');
  await app.press('Proceed');
  await app.see('Booking Policy', 'PHP 800');
  await app.back();
  await app.seeRoute('RoomRates');
  await app.press('Proceed');
  await app.see('Booking Policy');
  await app.press('Proceed');
  await app.press('Next');
  // Two names for each of the two guests and four fields for the contact person make eight.
  await app.seeTimes('This field is required.', 8);
  await fillGuests(app, 'Ana', 'Ben');
  // The HTTP status is 200 and the failure is only in the inner body, so the status alone must not
  // count as success.
  const body = { body: { error: true, message: 'Please try later.' } };
  await server.interceptNext({ path: action, status: 200, body });
  await app.press('Next');
  await dismissAlert(app, 'Please try later.');
  await app.press('Next');
  await app.see('Summary', 'Ben Cruz');

  // The room is booked, but our server refuses to record the booking, with code 410. That usually
  // means a logout, but here the member must be able to try again.
  const refusal = { code: 410, message: 'Your session has ended.' };
  await server.interceptNext({ path: '/v2-hotel/add', status: 200, body: refusal });
  await app.pressTwice('Next');
  await dismissAlert(app, /Your room is booked.*Your session has ended\./);
  // Tries only the record again. The counts below show it: one "Post Book" request, but two to
  // /v2-hotel/add.
  await app.press('Next');
  await app.see('Booking Summary & Payment');
  await app.press('My Wallet');
  // The room at 1,184.50 and the 50.00 make 1,234.50.
  await app.see('PHP 50.00', 'PHP 1,234.50');
  const booked = (await server.requests(action)).filter(
    ({ fields }) => fields.action === 'Post Book',
  );
  expect(booked).toHaveLength(1);
  expect(await server.requests('/v2-hotel/add')).toHaveLength(2);
  await app.type('Transaction Password', 'Secret#1');
  await app.screenshot('selected');
  await app.pressTwice('Confirm Payment');
  await app.see('Hotel successfully booked!');
  // 10,000.00 less 1,234.50, so the double press on "Confirm Payment" was charged once.
  expect(await walletBalance(server)).toBe(8765.5);
  await app.press('Close');
  await app.see(desk, 'Hotels');
  await app.press('Back');
  await app.see('Partner hotel bookings');
  await app.press('Hotel', 4);
  await app.see('Hotel Transactions', 'SUCCESS', 'PHP 1184.5');
});

flow('shows refused and unknown bookings, and approves one later', {}, async ({ app, server }) => {
  await app.open('HotelNavigator/HotelBooking');
  await app.press(/rndm Hotel/);
  await pickStay(app);
  // The earlier check-out, day 11, would now lie before the check-in. The app empties it, which is
  // why the field is reported as required.
  await app.pickDate('Check-In', daysFromToday(12));
  await app.press('Proceed');
  await app.see('This field is required.');
  // A stay of zero nights is refused as well, not only a check-out before the check-in.
  await app.pickDate('Check-Out', daysFromToday(12));
  await app.press('Proceed');
  await dismissAlert(app, /^The check-out date must be after the check-in date.$/);
  await app.pickDate('Check-Out', daysFromToday(13));
  await server.interceptNext({ path: action, delay: 'untilReleased' });
  await app.press('Proceed');
  // The dates are locked during the search: later pages don't show them, so a change would go
  // unnoticed.
  await expect.poll(() => app.isEnabled('Check-Out')).toBe(false);
  await server.releaseRequests();
  await app.press('Details', 1);
  await app.see('City view');
  await app.press('Proceed');
  await app.see('Booking Policy');
  await app.press('Proceed');
  await fillGuests(app, 'Ana');
  await app.press('Next');
  await app.see('Summary');
  // Without an answer the app can't know whether the room was booked, so it must say "may be" and
  // point to the travel desk.
  await server.interceptNext({ path: action, drop: 'request' });
  await app.press('Next');
  await dismissAlert(app, /room may be booked.*travel desk/);
  // Here only the reply is lost. To the app this looks the same, so it must again leave the
  // outcome open.
  await server.interceptNext({ path: '/v2-hotel/add', drop: 'reply' });
  await app.press('Next');
  // After an unknown outcome the app asks before it tries again, because a second attempt could
  // repeat the first.
  await app.press('Yes');
  await dismissAlert(app, /may not be in your bookings yet.*travel desk/);
  await app.press('Next');
  await app.press('Yes');
  await app.press('My Wallet');
  await app.type('Transaction Password', 'Secret#1');
  await server.interceptNext({ path: 'transpass_validation', drop: 'request' });
  await app.press('Confirm Payment');
  await dismissAlert(
    app,
    /payment may have gone through.*search for "Hotel".*"Partner hotel bookings"/,
  );
  await app.press('Approve Later');
  // Leaving the question with "back" must not count as a "Yes"; the payment screen stays and the
  // button works again.
  await app.back();
  await app.press('Approve Later');
  await app.press('Yes');
  await app.see(desk);
  // The lost payment request and "Approve Later" both leave the wallet untouched.
  expect(await walletBalance(server)).toBe(10_000);

  // The times are equal, so only the ids can decide the order. The highest comes first and they
  // compare as numbers: 10, 7, 3. Compared as text, 10 would come last.
  const data = [3, 10, 7].map((id) => ({
    id,
    client_ref: `ABC${id}`,
    requested_at: '2027-03-01 15:00:00',
  }));
  await server.interceptNext({
    path: 'fetch_transactions',
    status: 200,
    body: { code: 200, data },
  });
  await app.open('HotelNavigator/HotelTransactions');
  await app.see('2027-03-01 15:00:00');
  expect((await app.texts('ABC')).slice(0, 2)).toEqual(['Client Ref. ABC10', 'Client Ref. ABC7']);
  await app.type('Search client reference', 'xyz');
  await app.see('No records found.');
});

flow('books a room once after the member left the summary', {}, async ({ app, server }) => {
  await app.open('HotelNavigator/HotelBooking');
  await app.press(/rndm Hotel/);
  await pickStay(app);
  await app.press('Proceed');
  await app.press('Select', 1);
  await app.press('Proceed');
  await app.see('Booking Policy');
  await app.press('Proceed');
  await fillGuests(app, 'Ana');
  await app.press('Next');
  await app.see('Summary');
  // Keeps the booking unanswered while the member leaves the summary and comes back.
  await server.interceptNext({ path: action, delay: 'untilReleased' });
  await app.press('Next');
  await app.back();
  await app.press('Next');
  await app.see('Summary');
  await app.press('Next');
  // The app remembers the running booking although the summary was opened anew, and refuses to
  // start a second one.
  await dismissAlert(app, /still being processed/);
  await server.releaseRequests();
  // The result must reach the member even though the screen that sent the request is gone.
  await app.see('Room booked', /It is not paid yet/);
  await app.press('View');
  await app.see('Booking Summary & Payment');
  await app.back();
  // "Back" skips the forms of the booked room, so they can't be sent again from there.
  await app.see('rndm Hotel');
  const booked = (await server.requests(action)).filter(
    ({ fields }) => fields.action === 'Post Book',
  );
  expect(booked).toHaveLength(1);
});
