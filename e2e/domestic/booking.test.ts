/*
 * Plays domestic bookings through the app and checks what the screens show, which requests reach
 * the server and what is left in the wallet. The main path goes from search to flight, passengers,
 * contact and payment; other flows break it with a sold-out or expired fare, a held reply,
 * unusable prices or a cancellation. An interception or control must be set before the press it is
 * meant to affect. anaToPayment covers the repeated stretch from a filled search form to a typed
 * password. The last flow sets a markup and books nothing.
 */
import { type App, samplePicture } from '../core/app';
import { expect, flow } from '../core/flow';
import { daysFromToday, dismissAlert, walletBalance } from '../core/steps';
import { enterPerson, manilaToCebu, rich, yearsAgo } from '../flights/steps';
import {
  bookFlight,
  booking,
  bookingCompleted,
  enterContact,
  openSearch,
  readyToPay,
} from './steps';

flow('books a round trip with two providers', rich, async ({ app, server }) => {
  await app.press('Domestic');
  await app.press('Search Flight');
  await app.see('NOTE', '75Php per pax/way');
  await app.screenshot('note');
  await app.press('Close');
  await app.press('Round-trip');
  await app.press('Multi-City');
  await dismissAlert(app, 'This service will be available soon.');
  await manilaToCebu(app);
  // Returning on day 10 but departing on day 11 must be refused. Departing on day 10 as well is
  // then accepted, because a same-day return is allowed.
  await app.pickDate('Returning', daysFromToday(10));
  await app.pickDate('Departing', daysFromToday(11));
  await app.press('More Infants');
  await app.press('Search');
  await app.see('The returning date must same day or be at least one day ahead');
  await app.pickDate('Departing', daysFromToday(10));
  await app.press('Search');

  await app.press('Book Flight');
  await dismissAlert(app, 'Please Select Flight');
  await app.press('Price');
  // Polling gives the list time to reorder after Price is pressed. Only the first two cards matter
  // here.
  await expect
    .poll(async () => (await app.texts('F.N: #')).slice(0, 2).join())
    .toMatch(/M8-715.*PR-1845/);
  await bookFlight(app, /^Skyjet/);
  await app.see('No return flight available');
  await app.back();
  // This flight lands at 10:00. Return flights are offered only from six hours later.
  await app.press(/^Philippine Airlines/);
  await app.screenshot('chosen');
  await app.press('Book Flight');
  await app.seeRoute('FlightReturn');
  // The first two airport codes are now swapped, which shows that this list is for the way back.
  expect((await app.texts(/^(MNL|CEB)$/)).slice(0, 2)).toEqual(['CEB', 'MNL']);
  // Texts are joined with commas and [^,]* can't cross one, so this matches exactly two flights,
  // DG first and M8 second.
  await expect
    .poll(async () => (await app.texts('F.N: #')).join())
    .toMatch(/^[^,]*DG[^,]*,[^,]*M8[^,]*$/);
  await bookFlight(app, /^Cebgo/);
  // 4,749.50 + 1,000.60 = 5,750.10, still without baggage.
  await app.see('P 4,749.50', 'PHP 1,000.60', 'PHP 5,750.10');
  await app.press('Proceed');

  await app.press('Next');
  await app.seeTimes('This field is required.', 10);
  // At 61 she is over the limit for a regular adult. The form is sent once with this age to get
  // the message, then again with 59, the highest age allowed.
  await enterPerson(app, 1, 'Ms', 'Ana', 61);
  await app.choose('Onward Baggage', '15kg = P350.50');
  await app.choose('Return Baggage', '20kg = P520.75');
  await enterPerson(app, 2, 'Mstr', 'Leo', 1);
  await app.press('Next');
  await app.see('Age must be 59 years old and below', 'Please complete all required passenger');
  await app.pickDate('Birth Date', yearsAgo(59), 1);
  await app.press('Next');
  await app.see('Adult #1', 'Infant #1', 'Pena');
  await app.press('Proceed');
  await enterContact(app);
  // Nine digits are refused; the ten typed next are accepted.
  await app.type('Mobile Number', '917123456');
  await app.press('Save');
  await app.see('Invalid mobile number.');
  await app.type('Mobile Number', '9171234567');
  await app.press('Save');
  await app.press('Proceed to Summary & Payment');

  await app.press('View Passenger Details >');
  await app.see('20kg = P520.75');
  await app.back();
  await app.press('View Contact & Delivery Details >');
  await app.see('Parañaque');
  await app.back();
  await app.press('My Wallet');
  // Baggage is 350.50 + 520.75 = 871.25, which brings 5,750.10 to 6,621.35.
  await app.see('P 871.25', 'PHP 6,621.35');
  await app.press('Confirm Payment');
  await app.see('This field is required.');
  await app.screenshot('selected');
  await app.type('Transaction Password', 'Secret#1');
  // The second press must not book again: one request is expected, and the wallet falls once, from
  // 100,000 to 93,378.65.
  await app.pressTwice('Confirm Payment');
  await app.see(bookingCompleted, 'Your flight is booked.');
  expect(await server.requests(booking)).toHaveLength(1);
  expect(await walletBalance(server)).toBe(93_378.65);
  // Neither the password nor the street and surname typed above may end up in what the app stores
  // on the device.
  expect(await app.savedStore()).not.toMatch(/Secret#1|Mabini|Pena/);

  await app.press('Tap here to continue');
  await app.press('Issue Ticket');
  await app.see('TO DELIVER', 'ROUND TRIP', 'P 6,621.35');
  await app.back();
  await app.seeRoute('Domestic');
  await app.back();
  await app.seeNot('Domestic Flight');
});

flow('books two seniors', { ...rich, width: 360 }, async ({ app, server }) => {
  await openSearch(app);
  await manilaToCebu(app);
  await app.press('More Adults');
  await app.press('More Children');
  // Two adults and a child were counted before this press. Only two passenger forms follow, so the
  // child is no longer part of the booking.
  await app.press('Senior Citizen');
  await app.press('Search');
  await bookFlight(app, /^Airasia Zest/);
  await app.press('Proceed');
  await app.seeTimes('Passenger #', 2);
  for (const which of [1, 2]) {
    await enterPerson(app, which, 'Mr', 'Ben', 70);
    await app.choose('Onward Baggage', 'No check-in baggage', which);
  }
  // Only the second passenger gets a number at first, so that exactly one required field is still
  // reported below.
  await app.type('Senior ID Number', 'SC-2|', 2);
  await app.press('Next');
  await app.see('Please upload a valid ID for all required passengers.');
  for (const which of [1, 2]) {
    // The index stays 1 because a passenger with a picture no longer offers this button. The first
    // one left belongs to the next passenger, and the count of pictures rises from 1 to 2.
    await app.attach('Choose photo', samplePicture, 1);
    await app.seeTimes('picture.png', which);
  }
  await app.seeTimes('This field is required.', 1);
  await app.type('Senior ID Number', 'SC-1|');
  await app.scroll('Senior Passenger #2', 2000);
  await app.screenshot('senior');
  await readyToPay(app);
  await app.see('PHP 3,219.00');
  await app.press('Confirm Payment');
  await app.see(bookingCompleted);
  expect(await walletBalance(server)).toBe(96_781);
  await app.back();
  await app.seeRoute('Domestic');
});

/**
 * Needs an open search form with the route already chosen. It stops before Confirm Payment, so
 * that callers can change the server's state first.
 */
async function anaToPayment(app: App) {
  await app.press('Search');
  await bookFlight(app, /^Cebu Pacific/);
  await app.press('Proceed');
  await enterPerson(app, 1, 'Ms', 'Ana', 30);
  await app.choose('Onward Baggage', 'No check-in baggage');
  await readyToPay(app);
}

flow('returns to the search when a fare is sold out or expired', rich, async ({ app, server }) => {
  await openSearch(app);
  await manilaToCebu(app);
  await app.press('Search');
  await bookFlight(app, /^Cebgo/);
  // The fare sells out after the flight was chosen, so it is Proceed that discovers it.
  await server.runControl('domestic/searches', { are: 'soldOut' });
  await app.press('Proceed');
  await dismissAlert(app, 'FLIGHT IS NO LONGER AVAILABLE PLEASE SEARCH ANOTHER FLIGHT');
  await app.seeRoute('SearchFlight');

  // The search form has kept its route, so it can be searched again without filling it in.
  await anaToPayment(app);
  await server.runControl('domestic/searches', { are: 'old' });
  await app.press('Confirm Payment');
  await dismissAlert(app, 'BOOKING SESSION HAS EXPIRED. PLEASE SEARCH AGAIN.');
  await app.seeRoute('SearchFlight');
  expect(await walletBalance(server)).toBe(100_000);

  await anaToPayment(app);
  await app.type('Transaction Password', 'wrong');
  await app.press('Confirm Payment');
  await dismissAlert(app, 'Invalid transaction password.');
  await app.type('Transaction Password', 'Secret#1');
  // Holding the reply lets the app's waiting time run out while the payment is still undecided.
  await server.interceptNext({ path: booking, delay: 'untilReleased' });
  await app.press('Confirm Payment');
  // The three requests are the expired attempt, the one with the wrong password and the one now
  // held.
  await expect.poll(() => server.requests(booking)).toHaveLength(3);
  await app.advanceTime(180);
  await dismissAlert(app, 'this payment may have gone through');
  await server.releaseRequests();
  // The late reply still reaches the member as a message, even after the warning. The fare is
  // taken once: 100,000 - 1,799.80 = 98,200.20.
  await app.see('Flight booking, PHP 1,799.80: Your flight is booked. Transaction No. ');
  expect(await walletBalance(server)).toBe(98_200.2);
});

flow('shows that no fare was found, and cancels a booking', rich, async ({ app, server }) => {
  await openSearch(app);
  await manilaToCebu(app);
  await server.interceptNext({ path: 'search_flights_domestic', body: { S: 1 } });
  await app.press('Search');
  await app.see('No onward flight available');
  await app.back();
  const fare = { TotalFee: 1500, BaseFareFee: 1400, TaxFee: 100 };
  // The first three flights each have text in place of one amount, and the fourth keeps the whole
  // fare. Flight numbers are the indexes 0 to 3, so only the card ending in -3 may appear.
  const onward = [{ TotalFee: 'N/A' }, { BaseFareFee: '' }, { TaxFee: 'N/A' }, {}].map(
    (own, index) => ({ Flights: [{ FlightNumber: index }], Pricing: { ...fare, ...own } }),
  );
  const body = { S: 1, result: [{ onward }] };
  await server.interceptNext({ path: 'search_flights_domestic', body });
  await app.press('Search');
  await app.see('-3');
  await app.seeTimes('F.N: #', 1);
  await app.back();
  await anaToPayment(app);
  await app.press('Cancel');
  // Going back only closes the question; the booking stays open until Yes is pressed.
  await app.back();
  await app.seeNot('Are you sure you want to cancel?');
  await app.press('Cancel');
  await app.press('Yes');
  await app.seeRoute('Domestic');
  expect(await server.requests(booking)).toEqual([]);
});

flow('sets the markup on the keypad', {}, async ({ app, server }) => {
  await app.press('Domestic');
  await app.press('Markup');
  await app.seeField('Markup Price', '100.00');
  await app.press('Edit');
  await app.press('Proceed');
  await app.see('This field is required.');
  // The leading 0 gives way to 7. Then 7.5 is erased to 7, and Point, 2 and 5 make it 7.25.
  for (const key of '0 7 Point 5 Erase Erase Point 2 5'.split(' ')) await app.press(key);
  await app.seeField('Markup Price', '7.25');
  await app.screenshot('keypad');
  await app.press('Proceed');
  await app.type('Enter Transaction Password', 'Secret#1');
  await app.pressTwice('Save');
  await app.see('Markup successfully updated!');
  await app.press('Close');
  // The array must match in length too, so pressing Save twice may send just one update.
  expect(await server.requests('update_markup')).toMatchObject([{ fields: { markup_type: '2' } }]);
  // The markup page under flights must show the amount that was set under domestic.
  await app.open('FlightsNavigator', { screen: 'Markup' });
  await app.see('PHP 7.25');
});
