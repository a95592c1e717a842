/*
 * Plays flight bookings through the app, domestic and international, and checks the prices shown,
 * the requests sent and the wallet afterwards. The app checks the price when a flight is chosen
 * and again when payment is confirmed, and several flows change what that check finds in between.
 * Documents are uploaded after confirmation and before the booking request, so a failed upload
 * must stop the booking. Controls and interceptions therefore have to be set before the step that
 * triggers the request. The last flow checks that saved passengers stay with their account.
 */
import { samplePicture } from '../core/app';
import { expect, flow } from '../core/flow';
import { daysFromToday, dismissAlert, walletBalance } from '../core/steps';
import {
  chooseOneWay,
  enterAna,
  enterContact,
  enterPassenger,
  manilaToCebu,
  manilaToTokyo,
  openSearch,
  readyToPay,
  rich,
  via,
  yearsAgo,
} from './steps';

const booking = via('booking_request');
const repricing = via('repricing_selected_flight');
const upload = via('upload_documents');

flow('books a domestic round trip', {}, async ({ app, server }) => {
  await openSearch(app);
  await app.press('Round-trip');
  await manilaToCebu(app);
  await app.pickDate('Returning', daysFromToday(10));
  await app.press('Search');
  await app.see('Onward Flight', '4 Result(s)', '1 passenger(s)');
  expect((await app.texts('PHP'))[0]).toBe('PHP 1,599.10');
  await app.press(/^Cebu Pacific/);
  await app.see('Return Flight');
  await app.press('Lowest');
  // The price is part of the pattern because this airline alone might not single out one card.
  await app.press(/^Philippine Airlines.*PHP 2,530.35/);
  // 1,599.10 + 2,530.35 = 4,129.45 for both ways.
  await app.see('Flight Details', 'PHP 4,129.45');
  // The index picks the second link, which belongs to the return flight.
  await app.press('View Fare Rules', 2);
  await app.seeOnWebPage('Philippine Airlines');
  await app.seeOnWebPage('No-show');
  await app.inBrowser(async (page) => {
    // The rules are shown as a page inside a frame. getAttribute gives null for a missing
    // attribute, so this also fails if the frame loses its sandbox.
    expect(await page.locator('iframe').getAttribute('sandbox')).toBe('');
    expect(await page.locator('iframe').getAttribute('srcdoc')).not.toContain('<script');
  });
  await app.press('Close');

  await app.press('Book');
  await enterContact(app);
  await enterPassenger(app, 1, 'Ms', 'Ana', 30);
  await app.choose('Onward Baggage', 'No baggage');
  await app.choose('Return Baggage', '20KG- Php 450.5');
  await app.press('Next');
  await app.see('+639171234567', 'Adult Passenger #1', 'Pena', 'Return Baggage');
  await app.press('Proceed');
  // The flights' total of 4,129.45 already held the 250.00, which is now listed apart: 3,879.45 +
  // 450.50 + 250.00 = 4,579.95.
  await app.see('PHP 3,879.45', 'PHP 450.50', 'PHP 250.00', 'PHP 4,579.95');

  await app.press('Confirm Payment');
  await dismissAlert(app, 'Please select payment method.');
  await app.see('This field is required.');
  // The one request dates from choosing the flights. An incomplete payment form must not start
  // another price check.
  expect(await server.requests(repricing)).toHaveLength(1);
  await app.press('My Wallet');
  await app.type('Transaction Password', 'Secret#1');
  await app.screenshot('ready to pay');
  await app.pressTwice('Confirm Payment');
  await app.see('Booking Pending', 'PHP 4,579.95', 'Round Trip');

  // The first price check is skipped. The confirmation made the second, and further must be empty
  // because the double press may not add a third.
  const [, newest, ...further] = await server.requests(repricing);
  const { itinKey } = (newest.reply as { data: { itinKey: string } }).data;
  expect(further).toEqual([]);
  // The booking must carry the key from the latest price check. Its amount is the bare fare,
  // 3,879.45, while the wallet pays the full 4,579.95 out of 10,000.
  expect(await server.requests(booking)).toMatchObject([
    { fields: { data: { itinKey, payment: { amountToCharge: 3879.45 } } } },
  ]);
  expect(await walletBalance(server)).toBe(5420.05);
  expect(await app.savedStore()).not.toMatch(/Secret#1|onwardJourneys/);

  await app.press('View More');
  await app.see('Onward Flight', 'Return Flight', 'Journey Time: 1hr 0m', 'Journey Time: 1hr 15m');
  await app.see('Terminal: 3');
  await app.seeNot('Download Receipt');
  await app.screenshot('unfolded');
  // The download button is hidden while the details are unfolded, so they are folded up first.
  await app.press('View Less');
  await app.press('Download Receipt');
  await dismissAlert(app, 'You can now view your receipt in your gallery');
  await app.back();
  await app.seeRoute('Home');

  await app.press('Flights');
  await app.press('E-Ticket Logs');
  // The details fail to load once. After the alert, Booking Receipt must still bring up the
  // booking and open its link.
  await server.interceptNext({ path: via('booking_details'), status: 500 });
  await app.press(new RegExp(`MNL.*CEB.*${itinKey}`));
  await dismissAlert(app, 'SERVER ERROR');
  await app.press('Booking Receipt');
  await app.see('Airline PNR', 'Ana Pena', '20KG');
  await app.screenshot('details');
  const number = (await server.member()).report[0].trackingNumber;
  await expect
    .poll(() => app.openedLinks())
    .toMatchObject([expect.stringContaining(`/portal/ticketing_domestic_receipt/${number}`)]);
  expect(await (await fetch((await app.openedLinks())[0])).text()).toContain('PHP 4579.95');
});

/**
 * A picture in a format that the form refuses.
 */
const gif = {
  name: 'id.gif',
  mimeType: 'image/gif',
  buffer: Buffer.from('R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7', 'base64'),
};

flow('books a family abroad', rich, async ({ app, server }) => {
  await openSearch(app);
  await app.press('Round-trip');
  await app.press('International Flights');
  await manilaToTokyo(app);
  await app.pickDate('Returning', daysFromToday(20));
  await app.press('More Children');
  await app.press('More Infants');
  await app.screenshot('filled');
  await app.press('Search');
  await app.press(/^Cathay Pacific/);
  await app.see('Combined Flight', '1 Child, 1 Infant,', 'PHP 17,646.96');

  await app.press('Book');
  await enterContact(app);
  await enterPassenger(app, 1, 'Ms', 'Ana', 75);
  // Ben travels as a child but is 13 here, to trigger the age message. His birth date is corrected
  // below.
  await enterPassenger(app, 2, 'Mstr', 'Ben', 13);
  await enterPassenger(app, 3, 'Miss', 'Cora', 1);
  // Only the adult and the child get baggage and passport details. The infant's form is accepted
  // without them.
  for (const which of [1, 2]) {
    await app.choose('Onward Baggage', 'No baggage', which);
    await app.choose('Return Baggage', 'No baggage', which);
    await app.type('Passport Number', `P123456${which}A`, which);
    await app.pickDate('Date of Expiration', daysFromToday(900), which);
  }
  await app.attach('Choose photo', gif, 1);
  await app.see('id.gif');
  await app.press('Next');
  await app.see('Age must be between 2 and 11 years old', 'Invalid File Format');
  await app.see('Please complete all required passenger details.');
  await app.screenshot('wrong');
  await app.pickDate('Birth Date', yearsAgo(8), 2);
  await app.press('Next');
  await app.see('Please upload a valid ID for all required passengers.');
  // The refused file has to be removed before this passenger can be given another one.
  await app.press('Remove Image');
  await app.attach('Choose photo', samplePicture, 1);
  await app.seeTimes('picture.png', 1);
  // With no file named, attach uses a picture that is also called picture.png, so the count rises
  // to 2.
  await app.attach('Choose photo');
  await app.seeTimes('picture.png', 2);
  await app.press('Next');
  await app.see('PASSPORT_PROOF', 'Infant Passenger #1');
  await readyToPay(app);

  // A successful code without any address for the file still counts as a failed upload.
  await server.interceptNext({ path: upload, body: { code: 200, data: { urls: [] } } });
  await app.press('Confirm Payment');
  await dismissAlert(app, 'Document(s) upload failed. Please try again.');
  // Two documents are waiting, but the first failure stops the rest, and no booking is sent.
  expect(await server.requests(upload)).toHaveLength(1);
  expect(await server.requests(booking)).toEqual([]);
  await app.press('Confirm Payment');
  await app.see('Booking Pending', 'PHP 17,646.96');
  // The failed request plus one for each of the two documents. The earlier failure doesn't keep
  // the second attempt from uploading both.
  expect(await server.requests(upload)).toHaveLength(3);
  expect(await walletBalance(server)).toBe(82_353.04);

  await app.press('Tap here to return home');
  await app.press('Flights');
  await app.press('Issue Ticket');
  await app.press(/MNL.*NRT/);
  await app.see('Airline PNR');
  await app.press('Booking Receipt');
  // The links are turned into one string, so this keeps polling while the list is still empty.
  await expect
    .poll(async () => String(await app.openedLinks()))
    .toContain('ticketing_international_receipt/VF');
});

flow('books two seniors', {}, async ({ app, server }) => {
  await openSearch(app);
  await app.press('More Adults');
  await app.press('More Children');
  await app.press('PWD');
  // Choosing senior after PWD replaces it. The child is dropped and can't be added back, which
  // leaves two senior passengers.
  await app.press('Senior Citizen');
  expect(await app.isEnabled('More Children')).toBe(false);
  await chooseOneWay(app);
  await app.see('2 senior(s)');
  await app.press('Book');
  await app.see('Senior Passenger #2');
  await app.seeTimes('Passenger #', 2);
  await enterContact(app);
  // entries() counts from 0 while the form's fields count from 1, hence index + 1.
  for (const [index, name] of ['Lola', 'Lolo'].entries()) {
    await enterPassenger(app, index + 1, 'Ms', name, 66);
    await app.choose('Onward Baggage', 'No baggage', index + 1);
    // The field keeps only the digits: "12-34 A1" for the second senior becomes 12341, as seen on
    // the next page.
    await app.type('Senior ID Number', `12-34 A${index}`, index + 1);
    await app.attach('Choose photo', samplePicture, 1);
    await app.seeTimes('picture.png', index + 1);
  }
  await app.press('Next');
  await app.see('SENIOR_CITITEN', '12341');
  await readyToPay(app);
  // The receipt opens even if the flight details can't be fetched.
  await server.interceptNext({ path: via('booking_details'), status: 500 });
  await app.press('Confirm Payment');
  await app.see('Booking Pending', '2 senior(s)', 'One-Way');
  await app.seeNot('View More');
  expect(await server.requests(upload)).toHaveLength(2);
});

flow('shows that an offer is no longer available', {}, async ({ app, server }) => {
  await openSearch(app);
  // Set before a flight is chosen, because choosing it triggers the first price check.
  await server.runControl('repricing', { finds: 'expired' });
  await chooseOneWay(app);
  await dismissAlert(app, 'Search Expired');
  await app.seeRoute('Flight');

  await app.press('Search Flight');
  // Without a code, this reply only warns: the message appears, and the member can still go on to
  // the passengers.
  const fareExpired = { message: 'The fare has run out.', data: { itinKey: 'old' } };
  await server.interceptNext({ path: repricing, body: fareExpired });
  await chooseOneWay(app);
  await dismissAlert(app, fareExpired.message);
  await enterAna(app);
  await readyToPay(app);
  // The same message at payment, now with code 201, stops the booking but leaves the payment page
  // open for another try.
  await server.interceptNext({ path: repricing, body: { ...fareExpired, code: 201 } });
  await app.press('Confirm Payment');
  await dismissAlert(app, fareExpired.message);
  await server.runControl('repricing', { finds: 'soldOut' });
  await app.press('Confirm Payment');
  await dismissAlert(app, 'Flight Not Available');
  await app.seeRoute('Flight');
  // None of the three failed confirmations or choices may have led to a booking request.
  expect(await server.requests(booking)).toEqual([]);
});

flow('asks before it books at a changed fare', {}, async ({ app, server }) => {
  // Each call raises the fare once, by 350.25, at the next price check: 1,399.10, 1,749.35,
  // 2,099.60, 2,449.85.
  const raiseFare = () => server.runControl('repricing', { finds: 'higherFare' });
  await openSearch(app);
  await raiseFare();
  await chooseOneWay(app);
  await dismissAlert(app, 'Price has been changed from 1399.1 to 1749.35');
  // The new fare of 1,749.35 plus 250.00.
  await app.see('PHP 1,999.35');
  await enterAna(app);
  await readyToPay(app);

  // If the member leaves while the app checks the fare again, nothing is booked.
  await server.interceptNext({ path: repricing, delay: 'untilReleased' });
  await app.press('Confirm Payment');
  // Choosing the flight made the first request. Waiting for the second makes sure that the check
  // is under way before the member leaves.
  await expect.poll(() => server.requests(repricing)).toHaveLength(2);
  await app.back();
  await app.seeRoute('ReviewPassenger');
  // The reply is released only after the payment page has been left, so it arrives too late to
  // start a booking.
  await server.releaseRequests();
  await readyToPay(app);

  await raiseFare();
  await app.press('Confirm Payment');
  // While choosing a flight, a new fare is only announced. At payment, the member has to agree to
  // it.
  await app.see('from PHP 1,749.35 to PHP 2,099.60');
  await app.screenshot('question');
  await app.press('No');
  await raiseFare();
  await app.press('Confirm Payment');
  // Answering No turned down the payment, not the new fare: this question starts from 2,099.60.
  await app.see('from PHP 2,099.60 to PHP 2,449.85');
  expect(await server.requests(booking)).toEqual([]);

  await server.interceptNext({
    path: booking,
    body: { code: 400, message: 'The airline is busy.' },
  });
  await app.press('Yes');
  await dismissAlert(app, 'The airline is busy.');
  await server.interceptNext({ path: booking, delay: 'untilReleased' });
  await app.press('Confirm Payment');
  // The refused booking was the first request; this one is held while the member leaves the page.
  await expect.poll(() => server.requests(booking)).toHaveLength(2);
  await app.open('TabsWithDrawer');
  await server.releaseRequests();
  // The result must reach the member on another screen, and View leads to the receipt. The total
  // is 2,449.85 + 250.00 = 2,699.85, paid once.
  await app.see('Flight booking, PHP 2,699.85', 'Transaction No. VF');
  await app.press('View');
  await app.see('Booking Pending', 'PHP 2,699.85');
  expect(await walletBalance(server)).toBe(7300.15);
});

flow('saves passengers for one account only', {}, async ({ app, member, openAnotherApp }) => {
  // Signs out, reloads the app and signs in as the given member, ending at an open search form.
  // Both accounts use the same password.
  async function changeTo(username: string) {
    await app.open('TabsWithDrawer');
    await app.press('Menu');
    await app.press('Logout');
    await app.see('Login');
    // The result is not used; the call stands between logging out and the reload so that the
    // stored state is read first.
    await app.savedStore();
    await app.reload();
    await app.type('Enter your username', username);
    await app.type('Enter your password', member.password);
    await app.press('Sign In');
    await openSearch(app);
  }
  await openSearch(app);
  await chooseOneWay(app);
  await enterAna(app);
  await app.press('Save Passengers');
  await app.press('Save');
  await app.see('This field is required.');
  // The comma is dropped on saving, so the group is later listed as "Me alone".
  await app.type('Passenger Group Name', 'Me, alone');
  await app.press('Save');
  await app.seeRoute('PaymentSummary');

  await changeTo((await openAnotherApp()).member.username);
  // Waiting for a part of the form first makes sure that the missing list isn't just a page still
  // loading.
  await app.see('Cabin');
  await app.seeNot('Saved Passengers');

  await changeTo(member.username);
  // Two adults are set on purpose. Choosing the saved group must bring the number back to its
  // single passenger.
  await app.press('More Adults');
  await app.choose('Saved Passengers', 'Me alone');
  await chooseOneWay(app);
  await app.press('Book');
  await app.seeField('First Name', 'Ana');
  await app.see(/^Ms$/);
  await app.seeTimes('Passenger #', 1);
});
