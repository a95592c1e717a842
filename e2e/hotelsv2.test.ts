/*
 * Covers the online hotels: the search, rooms and rates, the guest and contact forms, the payment,
 * the list of bookings and the map. A search first requests a change log and then asks for the
 * hotel list repeatedly until the server no longer reports it as in progress, so several tests
 * count those requests. The helpers follow the order of the screens: openHotel fills in the
 * search, then come nameGuest, fillContact and pay. Wallet balances show whether a booking was
 * charged once, refunded or not charged.
 */
import { formatDate } from '../src/core/dates';
import type { App } from './core/app';
import { expect, flow } from './core/flow';
import { openFromSearch } from './core/staySteps';
import { daysFromToday, dismissAlert, searchAndChoose, walletBalance } from './core/steps';

/**
 * The HTTP status stays 200 and only the code in the body refuses, so the app has to read the
 * body.
 */
const refusal = (message: string) => ({ status: 200, body: { code: 400, message } });

/**
 * Rooms and guests start at zero and each call adds one of both. Called on a form that already has
 * a guest, it makes two guests.
 */
async function fillSearch(app: App, country = 'Philippines') {
  await app.pickDate('Check In', daysFromToday(10));
  await app.pickDate('Check Out', daysFromToday(11));
  await searchAndChoose(app, 'Nationality', country);
  await app.press('More Rooms');
  await app.press('More Guests');
}

/**
 * Without a country, undefined is passed on and fillSearch uses its own default.
 */
async function openHotel(app: App, name: RegExp, country?: string) {
  await app.open('Hotelsv2Navigator/SearchAvailability');
  await fillSearch(app, country);
  await app.press('Search Hotels');
  await app.press(name);
}

/**
 * Names have accents on purpose: the overview later shows "José Peña" as "Jose Pena".
 */
async function nameGuest(app: App, room: number, name: string) {
  await app.type('First Name', name, room);
  await app.type('Last Name', 'Peña', room);
}

/**
 * The guest screen before this one also has "First Name" and "Last Name". Callers therefore wait
 * for "Contact Person" first, or the text could end up in the wrong form.
 */
async function fillContact(app: App) {
  await app.choose('Title', 'Ms');
  await nameGuest(app, 1, 'Ana');
  await app.type('Email Address', 'ana@example.com');
  await app.type('City', 'Makati');
  await app.type('State', 'Metro Manila');
  await app.type('Street', '1 Ayala Avenue');
  await app.type('Zip Code', '1226');
  await searchAndChoose(app, 'Country', 'Philippines');
  await searchAndChoose(app, 'Nationality', 'Philippines');
  await app.type('Mobile Number', '9171234567');
}

/**
 * Presses twice, so each flow that pays also shows that an impatient member is charged once.
 */
async function pay(app: App, password = 'Secret#1') {
  await app.type('Transaction Password', password);
  await app.pressTwice('Confirm Payment');
}

// Until 3 p.m. in Manila, Los Angeles still has the date of the day before.
const abroad = { timeZone: 'America/Los_Angeles' };

flow('books two rooms, follows the booking and cancels it', abroad, async ({ app, server }) => {
  await openFromSearch(app, 'Hotels online');
  await app.pickDate('Check In', daysFromToday(10));
  // The same day for both dates is refused too. The missing guest is reported first and the
  // missing room only after a guest is added.
  await app.pickDate('Check Out', daysFromToday(10));
  await app.press('Search Hotels');
  await dismissAlert(app, 'Please add guest.');
  await app.see('Check out day must be ahead from check in date');
  await app.seeNot('Please add room.');
  await app.press('More Guests');
  await app.press('Search Hotels');
  await dismissAlert(app, 'Please add room.');
  // An incomplete form must not reach the server at all.
  expect(await server.requests('get_hotel_changelog')).toEqual([]);
  await fillSearch(app);
  await app.press('More Rooms');
  // Holds the first request of the search, so that the next press falls into a search that is
  // still running.
  await server.interceptNext({ path: 'get_hotel_changelog', delay: 'untilReleased' });
  await app.press('Search Hotels');
  // Pressing "More Rooms" during the search doesn't change that search.
  await app.press('More Rooms');
  await server.releaseRequests();
  await app.see('Showing 2 result(s)');
  // One guest from before and one from fillSearch make two, and so do the rooms from fillSearch
  // and "More Rooms". The list is requested twice with the same fields, which shows that the later
  // press was left out.
  const fields = { hotel_id_list: 'mnl1,tgy1,ceb1,sin1,sel1', adult_count: '2', room_count: '2' };
  expect(await server.requests('get_hotel_list')).toMatchObject([{ fields }, { fields }]);
  await app.type('Search', 'zzz');
  await app.see('Showing 0 result(s)', 'No hotels found');
  await app.type('Search', 'HARBOUR');
  await app.press(/^Harbour Light/);
  await app.see('Air Conditioning');
  await app.seeNot('Sauna');
  await app.press('Check Rooms');
  await app.see('Room List');
  await app.seeNot('No Image');
  await app.press(/^Standard Queen/);
  await app.see('Cancallation Policies', 'Refundable', 'Optional service car');
  // Midnight in Manila is the morning before in Los Angeles.
  await app.see(new RegExp(`^${daysFromToday(9)} 0[89]:00 AM$`));
  await app.press('Book');
  await app.press('Next');
  // First and last name for each of the two rooms.
  await app.seeTimes('This field is required.', 4);
  await nameGuest(app, 1, 'Ana');
  await nameGuest(app, 2, 'José');
  await app.press('Next');

  await app.see('Contact Person');
  await fillContact(app);
  // With the space removed this number has nine digits, one fewer than the accepted one below.
  await app.type('Mobile Number', '917 123456');
  await app.press('Proceed');
  await app.see('Invalid mobile number.');
  await app.type('Mobile Number', '9171234567');
  await server.interceptNext({ path: 'post_pre_book', ...refusal('Please try later.') });
  await app.press('Proceed');
  await dismissAlert(app, 'Please try later.');
  await app.press('Proceed');
  // The same two days that fillSearch picked, in the format of the overview.
  const [arrival, departure] = [10, 11].map((days) =>
    formatDate(daysFromToday(days), 'MMM DD, YYYY'),
  );
  // Two rooms at 1,184.50 and a single 50.00 make 2,419.00.
  await app.see('Booking Overview', 'PHP 50.00', 'PHP 2,419.00', arrival, departure);
  await app.press(/^View Room Lead/);
  await app.see('Jose Pena');
  await app.press('Confirm');
  await app.press(/^View Contact Person/);
  // The country code 63 is put in front of the ten digits that were typed.
  await app.see('639171234567');
  await app.press('Confirm');
  await pay(app);
  await app.see('Booking Pending', 'Corvane Wallet', 'PHP 2,419.00', `${arrival} 02:00 PM`);
  const paid = (await server.requests()).filter(({ path }) => path.includes('post_book/'));
  expect(paid).toHaveLength(1);
  // 10,000 less 2,419.
  expect(await walletBalance(server)).toBe(7581);
  await app.press('Tap here to return home');
  await app.seeRoute('Home');
  // From Home, "back" must ask about signing out and not return to the finished payment.
  await app.back();
  await app.press('Cancel');
  await app.seeRoute('Home');

  await app.open('Hotelsv2Navigator/SearchAvailability');
  await app.press('Bookings');
  // The booking is pending at first and becomes a success on the server. The list shows that only
  // after a refresh, so every poll pulls again.
  await expect
    .poll(() => app.pullToRefresh('Status').then(() => app.texts('SUCCESS')), { timeout: 15_000 })
    .toHaveLength(1);
  await app.press(/Standard Queen/);
  await app.see('Booking Details', 'Harbour Light Hotel');
  await app.press('View Rooms');
  await app.see('1/2');
  await app.press('Close');
  await app.press('View Hotel');
  await app.see('1/3');
  await app.back();
  await app.press('Cancel Booking');
  await app.press('Okay');
  await app.see('This field is required.');
  await app.type('Transaction Password', 'Secret#1');
  // The request succeeds but the booking keeps its status, so the app must not announce a
  // cancellation.
  const unchanged = { code: 200, data: { status: 'bkg-cf' } };
  await server.interceptNext({ path: 'post_cancel', status: 200, body: unchanged });
  await app.press('Okay');
  await dismissAlert(app, /could not confirm the cancellation/);
  // The password is still filled in after the failed attempt. After a success it has to be typed
  // again, as the third attempt shows.
  await app.press('Cancel Booking');
  await app.press('Okay');
  await dismissAlert(app, 'Booking cancellation success.');
  // The full 2,419 comes back, including the 50.00.
  expect(await walletBalance(server)).toBe(10_000);
  await app.press('Cancel Booking');
  await app.type('Transaction Password', 'Secret#1');
  await app.press('Okay');
  // The open details still offer the button, so a second cancellation has to be refused here.
  await dismissAlert(app, 'Only success bookings can be cancelled');
  await app.press('Back');
  await app.pullToRefresh('Status');
  await app.see('CANCELLED');

  // These bookings have no dates. The last one in the reply is shown first, so C comes before B.
  const data = ['A', 'B', 'C'].map((id) => ({ booking_id: id, trackno: `Track ${id}` }));
  await server.interceptNext({
    path: 'transaction_history',
    status: 200,
    body: { code: 200, data },
  });
  await app.pullToRefresh('Status');
  await app.see('Track C');
  expect((await app.texts('Track ')).slice(0, 2)).toEqual(['Track C', 'Track B']);
  // A failed refresh must leave the list that is already on the screen.
  await server.interceptNext({ path: 'transaction_history', status: 500 });
  await app.pullToRefresh('Status');
  await dismissAlert(app, 'Error!');
  await app.see('Track C');
});

flow('shows every refusal of a booking', {}, async ({ app, server }) => {
  await openHotel(app, /^Ridge View/);
  await app.see('No Image');
  await app.seeOnWebPage('Quiet hours');
  await app.scroll('Details', 600);
  await app.screenshot('long policy');
  // A successful reply without rooms gets an alert, and the member can try again from the same
  // page.
  await server.interceptNext({
    path: 'get_hotel_rooms',
    status: 200,
    body: { code: 200, data: {} },
  });
  await app.press('Check Rooms');
  await dismissAlert(app, 'No room available.');
  await app.press('Check Rooms');
  await server.interceptNext({ path: 'get_rates', ...refusal('No rates today.') });
  await app.press(/^Standard Queen/);
  await dismissAlert(app, 'No rates today.');
  await app.press(/^Standard Queen/);
  await app.press('Book');
  await nameGuest(app, 1, 'Ana');
  await app.press('Next');
  await app.see('Contact Person');
  await fillContact(app);
  await app.press('Proceed');
  await pay(app, 'wrong');
  await dismissAlert(app, 'Invalid transaction password.');
  // Without a path, whichever request comes next is affected. It has to be set right before the
  // payment, since an unrelated request would use it up.
  await server.interceptNext({ drop: 'reply' });
  await pay(app);
  await dismissAlert(
    app,
    /room may be booked and paid for.*search for "Hotel".*"Hotels online".*"Bookings"/,
  );
  // The alert sends the member to the bookings, where the room is found although its confirmation
  // was lost.
  await app.press('Bookings');
  await app.press(/Standard Queen/);
  await app.press('View Hotel');
  await dismissAlert(app, 'Hotel image not available.');
  // Charged once for one room, 1,184.50 plus 50.00. The attempt with the wrong password cost
  // nothing.
  expect(await walletBalance(server)).toBe(8765.5);
});

flow('pays for a room once after the member left the overview', {}, async ({ app, server }) => {
  await openHotel(app, /^Ridge View/);
  await app.press('Check Rooms');
  await app.press(/^Standard Queen/);
  await app.press('Book');
  await nameGuest(app, 1, 'Ana');
  await app.press('Next');
  await app.see('Contact Person');
  await fillContact(app);
  await app.press('Proceed');
  // The payment hangs while the member goes back and tries to pay again; the second attempt must
  // be turned away.
  await server.interceptNext({ delay: 'untilReleased' });
  await pay(app);
  await app.back();
  await app.press('Proceed');
  await pay(app);
  await dismissAlert(app, /still being processed/);
  await server.releaseRequests();
  // The result appears although the member has left the first overview, and the app then moves on
  // to the search, away from the paid booking.
  await dismissAlert(app, 'Booking Pending', /^Hotel booking, PHP/);
  await app.seeRoute('SearchAvailability');
  expect(await walletBalance(server)).toBe(8765.5);
});

flow('updates the results until the member leaves the search', {}, async ({ app, server }) => {
  const polls = async () => (await server.requests('get_hotel_list')).length;
  await app.open('Hotelsv2Navigator/SearchAvailability');
  await fillSearch(app, 'Korea');
  await app.press('Search Hotels');
  // Opening the bookings puts another screen on top of the running search, which must go on
  // updating underneath.
  await app.press('Bookings');
  await expect.poll(polls, { timeout: 10_000 }).toBe(2);
  await app.see('No transactions');
  await app.press('Back');
  await app.see('Showing 1 result(s)', 'Pine Gate House');
  await app.press('Back');

  const body = { code: 200, data: { status: 'in-progress' } };
  // Keeps the search unfinished, so that only leaving it can stop the updates.
  await server.interceptNext({ path: 'get_hotel_list', status: 200, body, times: 9 });
  await app.press('Search Hotels');
  // Two requests came from the first search, so the third shows that the new one has started.
  await expect.poll(polls).toBe(3);
  await app.press('Back');
  await app.seeRoute('Home');
  const before = await polls();
  // Lets enough time pass for another update to be due; the count must stay the same.
  await app.advanceTime(4);
  await app.seeRoute('Home');
  expect(await polls()).toBe(before);
});

flow('stops updating the results after a logout', {}, async ({ app, server }) => {
  const polls = async () => (await server.requests('get_hotel_list')).length;
  await app.open('Hotelsv2Navigator/SearchAvailability');
  await fillSearch(app);
  const body = { code: 200, data: { status: 'in-progress' } };
  // The search must still be running at the logout. A finished one would stop by itself and prove
  // nothing.
  await server.interceptNext({ path: 'get_hotel_list', status: 200, body, times: 9 });
  await app.press('Search Hotels');
  await expect.poll(polls).toBe(1);
  await server.endSession();
  // The request for the bookings is what reveals the ended session.
  await app.press('Bookings');
  await app.press('Okay');
  await app.see('Login');
  const before = await polls();
  await app.advanceTime(4);
  await app.see('Login');
  expect(await polls()).toBe(before);
});

flow('shows the way to the hotel', {}, async ({ app, server }) => {
  await openHotel(app, /^Harbour Light/);
  await app.inBrowser((page) =>
    page.evaluate(() => {
      // Keeps the browser's own function, bound to its object because it fails when called without
      // it. The replacement below still ends the watch.
      const end = navigator.geolocation.clearWatch.bind(navigator.geolocation);
      navigator.geolocation.clearWatch = (watch) => {
        // Leaves a trace that app.clipboard() can read from outside the page.
        outside.copied = 'watch ended';
        end(watch);
      };
    }),
  );
  await app.press('Get directions');
  await app.see('latitude: 14.5547, longitude: 121.0244');
  // The destination must be the hotel and not the member's own position shown above.
  await expect
    .poll(() => server.requests('directions/json'))
    .toMatchObject([{ fields: { destination: '14.5826,120.9787' }, reply: { status: 'OK' } }]);
  await app.screenshot('route');
  await app.press('Show the hotel');
  await app.press('Back');
  // Leaving the map must end the location watch, or the position would still be followed in the
  // background.
  await app.inBrowser(() => expect.poll(() => app.clipboard()).toBe('watch ended'));
  await server.interceptNext({ path: 'directions/json', status: 500 });
  await app.press('Get directions');
  await dismissAlert(app, "Can't seem to find a way there!");
});

// A refused permission keeps the member on the hotel's page with an alert.
flow('opens no map without the location permission', { position: false }, async ({ app }) => {
  await openHotel(app, /^Orchid Quay/, 'Singapore');
  await app.press('Get directions');
  await dismissAlert(app, 'Location permission denied');
  await app.seeRoute('SelectedProperty');
});
