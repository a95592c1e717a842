import { expect, flow } from '../core/flow';
import {
  daysFromToday,
  dismissAlert,
  idExpiry,
  refusalReply,
  searchAndChoose,
  walletBalance,
} from '../core/steps';
import { bookFlight, bookingCompleted, enterContact, readyToPay } from '../domestic/steps';
import { enterPerson, manilaToTokyo, rich } from '../flights/steps';
import { booking, chooseFare, enterDocuments, openMenu, openSearch } from './steps';

const farWest = { ...rich, timeZone: 'Pacific/Pago_Pago', width: 360 };

flow('books a round trip of three flights each way', farWest, async ({ app, server }) => {
  await openMenu(app);
  await app.see('IMPORTANT REMINDERS', 'Services Offered');
  await app.press('Read all reminders >');
  await app.see('• Landline: (02) 8000 0001');
  await app.screenshot('reminders');
  await app.back();
  await app.press('Book Flight');
  await app.see('150Php per pax/way');
  await app.screenshot('note');
  await app.press('Close');
  await app.press('Round-trip');
  await manilaToTokyo(app);
  await searchAndChoose(app, 'Destination Country', 'Philippines');
  await dismissAlert(app, 'Please select other destination');
  await app.pickDate('Returning', daysFromToday(10));
  await app.pickDate('Departing', daysFromToday(11));
  await app.press('More Infants');
  await app.press('Search');
  await app.see('The returning date must same day or be at least one day ahead');
  await app.pickDate('Returning', daysFromToday(18));
  await app.press('Search');

  await app.press('Book Flight');
  await dismissAlert(app, 'Please Select Flight');
  expect(await server.requests('search_flights_international')).toHaveLength(1);
  await app.press('Price');
  await bookFlight(app, /^Cathay Pacific/);
  await app.see('Flight Details');
  await app.seeTimes('TPE', 4);
  await app.screenshot('flights');
  await server.interceptNext({ path: 'intlpricing_rates_request', body: { S: 0, M: 'TRY AGAIN' } });
  await app.press('Proceed');
  await dismissAlert(app, 'TRY AGAIN');
  await app.press('Proceed');
  await app.see(
    'Flight Summary',
    '13h25m',
    '2 Stop(s)',
    'P 24,400.00',
    'PHP 2,900.60',
    'PHP 27,300.60',
  );
  await app.press('Proceed');

  await enterPerson(app, 1, 'Ms', 'Ana', 70);
  await enterDocuments(app, 1);
  await app.choose('Onward Baggage', '15kg = P350.50');
  await app.choose('Return Baggage', '20kg = P520.75');
  await enterPerson(app, 2, 'Mstr', 'Leo', 1);
  await enterDocuments(app, 2);
  await app.type('Visa Number', '', 2);
  await app.press('Next');
  await app.see('This field is required.', 'Please complete all required passenger details.');
  await app.screenshot('papers');
  await app.type('Visa Number', 'V-2', 2);
  await app.press('Next');
  await app.seeTimes(idExpiry.replaceAll('-', '/'), 2);
  await app.press('Proceed');
  await enterContact(app);
  await app.press('Save');
  await app.press('Proceed to Summary & Payment');
  await app.press('View Passenger Details >');
  await app.see('Infant #1');
  await app.seeNot('Passport Number');
  await app.back();
  await app.press('View Contact & Delivery Details >');
  await app.see('Parañaque');
  await app.back();

  await app.press('My Wallet');
  await app.see('P 871.25', 'PHP 28,171.85');
  await app.press('Confirm Payment');
  await app.see('This field is required.');
  await app.screenshot('selected');
  await app.type('Transaction Password', 'Secret#1');
  await app.pressTwice('Confirm Payment');
  await app.see(bookingCompleted, 'Your flight is booked.');
  expect(await server.requests(booking)).toMatchObject([
    {
      fields: {
        passenger: expect.stringContaining(
          `RB:3PN:P1234561|^@^|PED:${new Date(`${idExpiry}T12:00`).toDateString()} 12:00`,
        ),
      },
    },
  ]);
  expect(await walletBalance(server)).toBe(71_828.15);
  expect(await app.savedStore()).not.toMatch(/Secret#1|Mabini|P123456/);

  await app.press('Save');
  await dismissAlert(app, 'You can now view your receipt in your gallery');
  await expect.poll(() => app.downloads()).toBe(1);
  expect(await app.share('Share')).toBe('picture: A copy of receipt');
  await app.press('Tap here to continue');
  await app.press('Issue Ticket');
  await app.see('To Deliver', 'Leo Pena', 'P 28,171.85');
  await app.back();
  await app.seeRoute('International');
  await app.back();
  await app.seeRoute('AllService');
});

flow('shows a refusal and an expired search, then books', rich, async ({ app, server }) => {
  await openSearch(app);
  await manilaToTokyo(app);
  await server.interceptNext({ path: 'search_flights_international', body: { S: 1 } });
  await app.press('Search');
  await app.see('No flight available');
  await app.back();
  await app.press('Search');
  await chooseFare(app, 'Cebu Pacific');
  await enterPerson(app, 1, 'Ms', 'Ana', 30);
  await app.seeNot('Passport Number');
  await app.choose('Onward Baggage', 'No check-in baggage');
  await readyToPay(app);
  await server.interceptNext({ path: booking, body: { S: 0, M: 'NO SEATS LEFT' } });
  await app.press('Confirm Payment');
  await dismissAlert(app, 'NO SEATS LEFT');
  await app.seeField('Transaction Password', 'Secret#1');
  await server.runControl('international/searches', { are: 'old' });
  await app.press('Confirm Payment');
  await dismissAlert(app, 'BOOKING SESSION HAS EXPIRED. PLEASE SEARCH AGAIN.');
  await app.seeRoute('BookFlight');
  expect(await walletBalance(server)).toBe(100_000);

  await app.press('Search');
  await chooseFare(app, 'Scoot');
  await enterPerson(app, 1, 'Ms', 'Ana', 30);
  await app.choose('Gender', 'Female');
  await enterDocuments(app, 1);
  await app.choose('Onward Baggage', 'No check-in baggage');
  await readyToPay(app);
  await app.press('Confirm Payment');
  await app.see(bookingCompleted);
  expect(await walletBalance(server)).toBe(92_229.45);
  await app.back();
  await app.seeRoute('International');
});

flow(
  'is closed to accounts without its flag',
  { member: { flags: { domestic_flight: true } } },
  async ({ app }) => {
    await openMenu(app);
    await app.see('This service is not available to your account.');
  },
);

flow('sets the markup for international flights', {}, async ({ app, server }) => {
  await app.open('InternationalNavigator');
  await server.interceptNext(refusalReply('fetch_markup', 'Try later.'));
  await app.press('Markup');
  await dismissAlert(app, 'Try later.');
  await app.seeField('Markup Price', '');
  await app.press('Cancel');
  await app.press('Markup');
  await app.seeField('Markup Price', '250.00');
  await app.see('P1,000.00');
  for (const key of 'Edit 9 0 0 Proceed'.split(' ')) await app.press(key);
  await app.type('Enter Transaction Password', 'Secret#1');
  await app.pressTwice('Save');
  await app.see('Markup successfully updated!');
  expect(await server.requests('update_markup')).toMatchObject([
    { fields: { markup: '900', markup_type: '1' } },
  ]);
});
