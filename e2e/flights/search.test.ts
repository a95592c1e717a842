import { expect, flow } from '../core/flow';
import { daysFromToday, dismissAlert, refusalReply, searchAndChoose } from '../core/steps';
import { chooseOneWay, manilaToCebu, manilaToTokyo, openSearch, via } from './steps';

const search = via('flight_search');

flow('refuses an invalid search', {}, async ({ app, server }) => {
  await server.interceptNext(refusalReply('/portal/domestic_airports', 'No airports today.'));
  await openSearch(app);
  await dismissAlert(app, 'No airports today.');
  await app.press('Load Airports');
  await manilaToCebu(app);
  await searchAndChoose(app, 'Destination', 'mnl', /^Metro Manila/);
  await app.press('Fewer Adults');
  await app.press('Search');
  await dismissAlert(app, '0 Passenger');
  await app.see('Please select other destination', 'This field is required.');

  await app.press('More Adults');
  await app.press('Round-trip');
  await app.press('International Flights');
  await manilaToTokyo(app);
  await searchAndChoose(app, 'Origin Country', 'Japan');
  await dismissAlert(app, 'Please select other destination');
  await app.pickDate('Returning', daysFromToday(10));
  await app.press('Search');
  await app.see('The returning date must be at least one day ahead of the departing date.');
  expect(await server.requests(search)).toEqual([]);

  await app.press('One-way');
  await searchAndChoose(app, 'Airline', 'Qantas');
  await app.choose('Cabin', 'FIRST CLASS');
  await app.press('Search');
  await dismissAlert(app, 'No flight available');
  const sector = { src: { code: 'MNL' }, dest: { code: 'NRT' }, date: daysFromToday(10) };
  expect(await server.requests(search)).toMatchObject([
    { fields: { data: { sectorInfos: [sector], class: 'FIRST', prefAirlines: [{ code: 'QF' }] } } },
  ]);

  // If the service charge is missing, the search fails, because all prices would be too low.
  await app.press('Airline');
  await app.seeField('Search Airline', 'Qantas');
  await app.type('Search Airline', 'Cathay');
  await app.press('Cathay Pacific');
  await server.interceptNext({
    path: via('get_rates'),
    body: { code: 200, data: [{ totalCharge: '', markup: 5 }] },
  });
  await app.press('Search');
  await dismissAlert(app, 'SERVER ERROR');
  await app.seeRoute('FlightBooking');
});

flow('shows nine passengers and a trip of three flights', { width: 360 }, async ({ app }) => {
  await openSearch(app);
  await app.press('International Flights');
  await manilaToTokyo(app);
  await searchAndChoose(app, 'Airline', 'Singapore Airlines');
  for (const who of 'Adults Adults Adults Children Children Children Infants Infants'.split(' '))
    await app.press(`More ${who}`);
  expect(await app.isEnabled('More Adults')).toBe(false);
  await app.screenshot('nine');
  await app.press('Search');
  await app.press(/^Singapore Airlines.*MNL.*SIN.*BKK.*NRT/);
  await app.see('4 Adults,', '3 Children, 2 Infants,');
  await app.press('Book');
  await app.type('Mobile Number', '917123456');
  await app.press('Next');
  await app.see('Please enter 10-digit mobile number');
  await app.seeTimes('Passenger #', 9);
  await app.screenshot('nothing entered');
});

flow('changes the markup', {}, async ({ app, server }) => {
  await app.press('Flights');
  await server.interceptNext({ path: 'fetch_markup', body: { S: 0, M: 'Try later.' } });
  await app.press('Markup');
  await dismissAlert(app, 'Try later.');
  expect(await server.requests('fetch_markup')).toHaveLength(1);
  await server.interceptNext({ path: 'fetch_markup', body: { S: 1, MU: null } });
  await app.press('Refresh');
  await app.see('–', 'PHP 250.00');
  await app.press('Refresh');
  await app.see('PHP 100.00', 'PHP 250.00');
  await app.screenshot('both');
  await app.press('Edit', 1);
  await app.seeField('Markup Price', '100.00');
  await app.press('Edit');
  await app.press('Proceed');
  await app.type('Markup Price', '1500');
  await app.see('This field is required.');
  await app.press('Proceed');
  await app.type('Enter Transaction Password', 'Secret#1');
  await app.press('Save');
  await dismissAlert(app, 'The maximum markup is PHP 500.00.');
  await app.press('Cancel');
  await app.type('Markup Price', '75.25');
  await app.press('Proceed');
  await app.screenshot('password');
  await app.pressTwice('Save');
  await app.see('Markup successfully updated!');
  await app.press('Close');
  expect(await server.requests('update_markup')).toHaveLength(2);

  await app.press('Edit');
  await app.press('Cancel');
  await app.seeField('Markup Price', '75.25');
  await app.press('Cancel');
  await app.see('PHP 75.25', 'PHP 250.00');
  await app.back();
  await app.press('Search Flight');
  await chooseOneWay(app);
  await app.see('Total Fee', 'PHP 1,624.35');
});

flow('lists bookings newest first, even incomplete ones', {}, async ({ app, server }) => {
  await app.press('Flights');
  await app.press('Issue Ticket');
  await app.see('No transactions');
  const broken = { bookingDetails: '{', deliveryData: '7', travellerData: '[{' };
  const data = [
    { trackingno: 'VF1', itinKey: 'OLD', status: 'CANCELLED', ...broken },
    { trackingno: 'VF2', itinKey: 'NEW', createdAt: null },
  ];
  await server.interceptNext({ path: via('get_transactions'), body: { code: 200, data } });
  await app.press('Refresh');
  await app.see('VF1');
  expect(await app.texts('VF')).toEqual(['VF2', 'VF1']);

  await server.interceptNext({ path: via('booking_details'), body: { code: 200, data: {} } });
  await app.press(/VF1/);
  await app.see('CANCELLED', 'Airline PNR');
  await app.seeNot('Booking Receipt');
  await app.back();
  const err = { code: 17, detail: 'No such itinerary.' };
  await server.interceptNext({ path: via('booking_details'), body: { code: 200, data: { err } } });
  await app.press(/VF2/);
  await dismissAlert(app, 'No such itinerary.');
  await app.seeRoute('BookingTransactions');
});
