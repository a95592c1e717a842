import { expectDeclined, openedLink, payPageLink } from '../cashin/steps';
import { expect, flow } from '../core/flow';
import { daysFromToday, dismissAlert, expectAlert } from '../core/steps';
import { fillCard, furnish, openRentals, search, toRoomChoice } from './steps';

const book = 'book_hotel';
const register = 'create-creditcard-info';
const pay = 'pay-via-creditcard';
const status = 'check-request-payment-creditcard';

flow('searches for a home', { timeZone: 'America/Los_Angeles' }, async ({ app, server }) => {
  await app.press('Search services');
  await app.type('Search services', 'airbnb');
  await app.press('AirBNB');
  await app.see('Services Offered', 'Booking', 'Owner', 'History');
  await app.press('Booking');
  await app.see('Good day Ana!');
  await app.press('Search');
  await app.seeTimes('This field is required.', 3);

  await app.type('Search Location', 'Atlantis');
  await app.pickDate('Check-In', daysFromToday(2));
  await app.pickDate('Check-Out', daysFromToday(3));
  await app.press('More Adult');
  await app.press('More Children');
  await app.press('Search');
  await expectAlert(app, 'No properties found in this location.');
  await app.seeField('Search Location', 'Atlantis');
  await app.screenshot('form');
  expect((await server.requests('search_properties'))[0]?.fields).toMatchObject({
    occupancy_count: 3,
    totalDays: 1,
    checkIn: `${daysFromToday(2)}T00:00:00.000Z`,
  });

  await app.type('Search Location', 'Tagaytay');
  await app.press('Search');
  await app.see('Available Hotels', 'Casa Amihan', 'Lakeview Flats');
  await app.screenshot('results');
  await app.choose('Filter', 'Hotel');
  await app.see('No homes found');
  await app.choose('Filter', 'Stay');
  await app.press(/Casa Amihan/);
  await app.see('PHP 1,500.00', 'Juan Reyes Dela Cruz', 'Quiet and clean', 'Wifi');
  await app.seeNot('Single Nook');
  await app.screenshot('property');
  await app.scroll('Reviews', 2000);
  await app.screenshot('property, below');
  await app.press('Select Room');
  await app.press('Details', 1);
  await app.see('4 Occupants', '2 Bedrooms', '- F000003');
  await app.screenshot('room');
  for (const text of [
    'Select',
    'Property Owner',
    'Available Hotels',
    'Good day Ana!',
    'Services Offered',
  ]) {
    await app.back();
    await app.see(text);
  }
});

flow('books two rooms and pays by card', {}, async (window) => {
  const { app, server, member } = window;
  const home = await furnish(window);
  await openRentals(app);
  await search(app, home.place, 3);
  await app.press(/Casa Luntian/);
  await app.press('Select Room');
  await app.press('Select', 2);
  await app.press('Select', 1);
  await app.see('PHP 540.00');
  await app.screenshot('rooms');
  await app.press('BOOK NOW');
  await app.see('Booking Summary', 'PHP 540.00', '1 Adult');
  await app.screenshot('summary');
  await app.scroll('Contact Details', 2000);
  await app.screenshot('summary, below');

  await server.interceptNext({ path: book, body: { code: 400, message: 'Room taken' } });
  await app.press('Book Now');
  await expectAlert(app, 'Room taken');
  await server.interceptNext({ path: book, drop: 'request' });
  await app.press('Book Now');
  await dismissAlert(app, /this booking may have gone through.*"AirBNB".*"History"/);
  await app.press('Book Now');
  await app.press('Yes');
  await app.seeRoute('CreditCard');
  const sent = await server.requests(book);
  expect(sent).toHaveLength(3);
  expect(sent[2]?.fields).toMatchObject({
    price: '540.00',
    room_id: `${home.rooms[1]}|^@^|${home.rooms[0]}`,
    transaction_no: expect.stringMatching(`^OSTRELA${member.regcode}\\d{10}$`),
  });

  await app.press('Pay Now');
  await app.seeTimes('This field is required.', 6);
  await fillCard(app);
  await expectDeclined(window, register, 'Pay Now');
  await expectDeclined(window, pay, 'Pay Now');
  await app.pressTwice('Pay Now');
  const page = await openedLink(app);

  // Going back doesn't cancel the payment that was started.
  await app.back();
  await app.see('Services Offered');
  await app.press('History');
  await app.press(/540.00/);
  await app.press('Pay Now');
  expect(await openedLink(app, 2)).toBe(page);
  expect(await server.requests(pay)).toHaveLength(2);
  await fetch(await payPageLink(page, 'Pay'));
  await app.returnToForeground();
  await app.see('Payment Successfully!');
  expect(await server.requests(status)).toHaveLength(1);
  expect(await app.savedStore()).not.toMatch(/3530111333300000|Secret#1/);
  await app.press('Confirm');
  await app.see('Cash In');

  await openRentals(app);
  await app.press('History');
  await app.see('PAID', '540.00');
  await app.inBrowser(async (page) => {
    await page.getByText('PAID').click({ force: true });
    expect(await app.route()).toBe('History');
  });
});

flow('pays for a booking later, and refuses an occupied room', {}, async (window) => {
  const { app, server, member } = window;
  const { place } = await furnish(window);
  const bookRoom = async (which: number) => {
    await toRoomChoice(app, place);
    await app.press('Select', which);
    await app.press('BOOK NOW');
    await app.type('Special Instruction (Optional)', `Choice ${which}`);
    await app.press('Book Now');
  };
  const logOut = async () => {
    await app.open('TabsWithDrawer');
    await app.press('Menu');
    await app.press('Logout');
    await app.see('Login');
  };
  const logIn = async () => {
    await app.type('Enter your username', member.username);
    await app.type('Enter your password', member.password);
    await app.press('Sign In');
  };
  await bookRoom(1);
  await app.press('Pay Later');
  await app.see('Cash In');
  await bookRoom(1);
  await expectAlert(app, 'Garden Room is not available on these dates.');
  for (const text of ['Select', 'Property Owner', 'Available Hotels', 'Good day', 'Services'])
    await app.back().then(() => app.see(text));
  await bookRoom(2);
  await app.seeRoute('CreditCard');
  await fillCard(app);
  await server.interceptNext({ path: register, delay: 'untilReleased' });
  await app.press('Pay Now');

  await app.open('AirBnbNavigator/History');
  await app.seeTimes('PENDING', 2);
  expect(await app.texts(/^Choice/)).toEqual(['Choice 2', 'Choice 1']);
  await app.press(/Choice 2/);
  await app.see('Transpass');
  await fillCard(app);
  await server.interceptNext({ path: pay, drop: 'reply' });
  await app.press('Pay Now');
  await dismissAlert(app, /this payment may have gone through.*"AirBNB".*"History"/);
  await server.releaseRequests();
  await expect.poll(() => app.isEnabled('Pay Now')).toBe(true);
  await app.type('Transaction Password', 'Secret#1');
  await app.press('Pay Now');
  const page = await openedLink(app);
  await app.returnToForeground();
  await dismissAlert(app, /not complete yet/);
  await app.press('Pay Now');
  expect(await openedLink(app, 2)).toBe(page);
  // The payment whose reply was lost, and the second try; the last press sent none.
  expect(await server.requests(pay)).toHaveLength(2);

  // The earlier page of the same booking was removed from the stack.
  await app.back();
  await app.back();
  await app.see('Services Offered');

  // After a restart and a new login, "Pay Now" opens the payment that was already started.
  await logOut();
  await app.savedStore();
  await app.reload();
  await logIn();
  await dismissAlert(app, /If you have already paid/);
  await app.open('AirBnbNavigator/History');
  await app.press(/Choice 2/);
  await app.see('You have already started paying for this booking.');
  await app.screenshot('begun');
  await app.press('Pay Now');
  expect((await app.openedLinks()).at(-1)).toBe(page);
  await fetch(await payPageLink(page, 'Fail'));
  await app.returnToForeground();
  await app.see('Payment Failed!');
  await app.press('Confirm');

  await app.open('AirBnbNavigator/History');
  await app.press(/Choice 2/);
  await fillCard(app);
  await app.press('Pay Now');
  await expect.poll(() => server.requests(pay)).toHaveLength(3);
  await app.press('Use Another Card');
  await app.see('Do you still want to use another card?');
  await app.back();
  await app.seeNot('Do you still want to use another card?');
  await app.press('Use Another Card');
  await app.press('Yes');
  await fillCard(app);
  await server.interceptNext({ path: pay, delay: 'untilReleased' });
  await app.press('Pay Now');
  await expect.poll(() => server.requests(pay)).toHaveLength(4);
  await logOut();
  await server.releaseRequests();
  await logIn();
  await dismissAlert(app, /If you have already paid/);
  await dismissAlert(app, /Home rental, PHP 80.00: .*before the payment page opened/);
  await app.open('AirBnbNavigator/History');
  await app.press(/Choice 2/);
  await app.see('You have already started paying for this booking.');
  await server.interceptNext({ path: status, body: { code: 200, data: { status: 'EXPIRED' } } });
  await app.press('Pay Now');
  await app.returnToForeground();
  await app.see('Payment Failed!');
  await app.press('Confirm');
  // An expired payment may still have succeeded, so the member doesn't just pay again.
  await app.open('AirBnbNavigator/History');
  await app.press(/Choice 2/);
  await app.see('You have already started paying for this booking.');
});

flow('returns to the services after the member left a booking', {}, async (window) => {
  const { app, server } = window;
  const { place } = await furnish(window);
  const toSummary = async () => {
    await toRoomChoice(app, place);
    await app.press('Select', 1);
    await app.press('BOOK NOW');
    await app.see('Booking Summary');
  };
  await toSummary();
  await server.interceptNext({ path: book, delay: 'untilReleased' });
  await app.press('Book Now');
  await app.back();
  await app.press('Select', 1);
  await app.press('BOOK NOW');
  await app.press('Book Now');
  await dismissAlert(app, /still being processed/);
  await server.releaseRequests();
  await dismissAlert(app, /not paid yet/);
  await app.see('Services Offered');
  expect(await server.requests(book)).toHaveLength(1);
});

flow('writes to the owner', {}, async ({ app, server, openAnotherApp }) => {
  const owner = await openAnotherApp({ member: { firstName: 'Lito' } });
  await toRoomChoice(app, (await furnish(owner)).place);
  await app.press('Chat');
  await app.see('Lito Reyes Santos');
  await app.type('Enter message', ' Is there parking? ');
  await server.interceptNext({
    path: '/documents/message',
    status: 400,
    body: { message: 'Store is closed' },
  });
  await app.press('Send');
  await app.see('Store is closed');
  await app.seeField('Enter message', ' Is there parking? ');
  await server.interceptNext({ path: '/documents/message', drop: 'reply' });
  await app.press('Send');
  await app.seeField('Enter message', '');
  await expect
    .poll(async () =>
      (await server.requests('/documents/messages')).filter((each) => each.status === 200),
    )
    .toHaveLength(2);
  await app.seeTimes('Is there parking?', 1);

  // An answer with the same time as its question must not be lost.
  await server.runControl('rentals/answer', { message: 'Yes, for two cars.' });
  await app.advanceTime(20);
  await app.see('Yes, for two cars.', 'Is there parking?');
  await app.screenshot('conversation');

  await app.open('MembersNavigator/NewChat');
  await app.type('Send to: Enter Regcode', owner.member.regcode);
  await app.type('Enter message', 'See you on Friday');
  await app.press('Send');
  await openRentals(owner.app);
  await owner.app.press('Chat');
  await owner.app.see('See you on Friday');
  await owner.app.screenshot('threads');
  await owner.app.press('See you on Friday');
  await owner.app.seeRoute('Chats');
  await owner.app.back();
  await owner.app.seeRoute('AirBnb');
  await owner.app.press(/New message/);
  await owner.app.seeRoute('NewChat');
  await owner.app.back();
  await owner.app.seeRoute('AirBnb');
});
