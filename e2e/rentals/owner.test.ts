import { expectDeclined } from '../cashin/steps';
import { expect, flow } from '../core/flow';
import { dismissAlert } from '../core/steps';
import { furnish, openRentals, toRoomChoice } from './steps';

const upload = '/src/upload/hotels';

flow('offers a room that a guest books', {}, async (window) => {
  const { app, server, member, openAnotherApp } = window;
  const name = `Villa ${member.regcode}`;
  await openRentals(app);
  await app.press('Owner');
  await app.see('No Property Registered', 'No comments');
  await app.press('New');
  await app.choose('Type', 'Apartment');
  await app.type('Property Name', name);
  await app.type('Location', 'magellan');
  await app.press(/^Magellan's Cross/);
  await app.seeField(
    'Location',
    "Magellan's Cross, P. Burgos Street, Cebu City, Cebu, Philippines",
  );
  await app.press('WI-FI');
  await app.screenshot('add property, below');
  await app.press('Save');
  await app.seeTimes('This field is required.', 1);
  expect(await server.requests('add_property')).toEqual([]);
  await app.screenshot('add property');
  await app.attach('Upload Image');
  await app.see('Remove Image');
  await app.inBrowser((page) => page.getByText('Drag to move').scrollIntoViewIfNeeded());
  await app.drag('Drag to move', { x: 60, y: 0 });
  await expectDeclined(window, upload, 'Save');
  expect(await server.requests('add_property')).toEqual([]);
  await app.pressTwice('Save');
  await app.see('Property successfully added!');
  await app.press('Okay');
  const [added, ...more] = await server.requests('add_property');
  expect(more).toEqual([]);
  expect(added?.fields.property_location).toBe("Magellan's Cross P. Burgos Street");
  expect(added?.fields.latitude).toBeCloseTo(10.2936, 2);
  expect(added?.fields.longitude).toBeGreaterThan(123.902);

  await app.see('My Properties');
  await app.press(new RegExp(name));
  await app.see('No Room Registered');
  await app.press(/^New/);
  await app.press('Save');
  await app.seeTimes('This field is required.', 4);
  await app.attach('Upload Image');
  await app.type('Room Name', 'Sea View');
  await app.type('Room Capacity', '2');
  await app.type('Price per night', '45');
  await app.type('Details Description', 'Balcony');
  await app.type('Additional Services', 'Laundry');
  await app.press('Room is Available');
  await app.screenshot('add room');
  await server.interceptNext({ path: upload, drop: 'reply' });
  await app.press('Save');
  await dismissAlert(app, /could not connect/);
  await server.interceptNext({ path: 'add_room', drop: 'reply' });
  await app.press('Save');
  await dismissAlert(app, /registration may have gone through.*"Available Rooms"/);
  await app.back();
  await app.see('Sea View', 'PHP 45.00');
  expect((await server.requests('add_room'))[0]?.fields.inclusion).toBe('Balcony\nLaundry');

  const guest = await openAnotherApp();
  await toRoomChoice(guest.app, 'magellan', name);
  await guest.app.press('Select');
  await guest.app.press('BOOK NOW');
  await guest.app.press('Book Now');
  await guest.app.seeRoute('CreditCard');
});

flow('edits a property and a room', {}, async (window) => {
  const { app, server } = window;
  await furnish(window);
  await openRentals(app);
  await server.interceptNext({ path: '/dashboard', status: 500 });
  await app.press('Owner');
  await app.press('OK');
  await app.see('We could not load your dashboard.');
  await app.seeTimes(/^–$/, 6);
  await app.press('Refresh');
  await app.see('Quiet and clean');
  await app.seeNot(/^–$/);
  await app.screenshot('dashboard');
  await app.press(/^See all/);
  await app.see('Casa Luntian');
  await server.interceptNext({ path: 'fetch_properties', drop: 'request' });
  await app.pullToRefresh('Casa Luntian');
  await app.see('We could not connect to the server.', 'Casa Luntian');
  await app.screenshot('properties');
  await app.press(/Casa Luntian/);
  await app.see('Garden Room');
  await app.screenshot('property');
  await app.press('Edit Property');
  await app.type('Property Name', 'Casa Bughaw');
  expect([await app.isSelected('WI-FI'), await app.isSelected('TV')]).toEqual([true, false]);
  await app.screenshot('edit property');
  await expectDeclined(window, 'edit_property', 'Save');
  await app.press('Save');
  await app.see('Property Details', 'Casa Bughaw');
  expect(await server.requests(upload)).toEqual([]);

  await app.press(/^See all/);
  await app.see('Rooms', 'Loft');
  await app.screenshot('rooms');
  await app.choose('Filter', 'Occupied');
  await app.see('No Occupied room');
  await app.choose('Filter', 'All');
  await app.press(/Garden Room/);
  await app.see('4 Occupants', 'Quiet and clean');
  await app.screenshot('room');
  await app.press('Edit Room');
  await app.type('Quantity', '5');
  await app.press('Room is Available');
  await app.screenshot('edit room');
  await app.attach('Upload Image');
  await app.see('Remove Image');
  await app.press('Save');
  await app.see('5 Occupants');
  expect(await server.requests(upload)).toHaveLength(1);

  // The server stores both notes of a room in one field, so a change of one must keep the other.
  for (const [label, note] of Object.entries({ Details: 'Balcony', Additional: 'Laundry' })) {
    await app.press('Edit Room');
    await app.type(new RegExp(`^${label} [SD]`), note);
    await app.press('Save');
    await app.see('5 Occupants');
  }
  const edits = await server.requests('edit_room');
  expect(edits.map(({ fields }) => fields.inclusion)).toEqual([
    'test',
    'Balcony',
    'Balcony\nLaundry',
  ]);
  await app.press('Back');
  await app.see('Unavailable');

  await app.back();
  await app.press('Edit Property');
  await app.press('Cancel');
  await app.see('Cash In');
});
