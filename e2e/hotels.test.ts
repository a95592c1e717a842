/*
 * Walks through the sample hotel screens, first as a guest and then as an owner, and checks the
 * route after nearly every step. The local helpers "to" and "back" press something and wait for
 * the route, so each step starts from a known screen. The requests sent on the way are compared at
 * the end with a short list of allowed paths.
 */
import { expect, flow } from './core/flow';
import { expectAlert } from './core/steps';

flow('opens all sample screens', {}, async ({ app, server }) => {
  async function to(route: string, name: string | RegExp, which?: number) {
    await app.press(name, which);
    await app.seeRoute(route);
  }
  // Goes back once for each route given, nearest first: back('ContactScreen', 'Dashboard') presses
  // twice.
  async function back(...routes: string[]) {
    for (const route of routes) {
      await app.back();
      await app.seeRoute(route);
    }
  }

  await app.open('HotelsNavigator/Hotels');
  await app.see('Wed, Jul 06 xyz');
  await to('PersonPicker', /1 Room/);
  await back('Hotels');
  await to('CalendarPicker', /Check-in/);
  // Marks where the checked part starts. Requests sent before this point, such as those for
  // signing in, are cut off by the slice at the end.
  const before = (await server.requests()).length;
  await to('Hotels', 'Close Calendar');
  await app.see('Wed, Jul 06 test', 'Online Booking');
  await to('PlaceSearch', 'Near Me');
  await to('Hotels', 'SUBMIT');
  await to('Messages', 'Chat');
  await app.type('Enter message', 'Hello');
  await app.press('Send');
  await app.see('Hello this is an example reply mate.');
  await app.screenshot('answered');
  await back('Hotels');

  await to('SearchResults', 'Search');
  await to('BookingHotelDetails', /Riverbend/);
  await to('SelectRoom', /CHECK AVAILABILITY/);
  await to('RoomDetails', /Deluxe/);
  await to('PaymentDetails', 'BOOK NOW');
  // In this pattern the plus sign allows several spaces before the amount; it is not part of the
  // text.
  await app.see(/Total Price: +4448/);
  await app.press('Book');
  // "Book" opens no new screen, so the first step back leads from PaymentDetails to RoomDetails.
  await back('RoomDetails', 'SelectRoom', 'BookingHotelDetails', 'SearchResults', 'Hotels');

  await to('Dashboard', 'Owner');
  await to('ContactScreen', 'Chat');
  await to('MessageScreen', /Baywalk/);
  await back('ContactScreen', 'Dashboard');
  await to('PropertyScreen', /^3\s*Properties/);
  await to('AddPropertyScreen', 'ADD NEW PROPERTY');
  await app.press('Select item');
  await app.type('Search...', 'bund');
  await app.press('Travel Bundle');
  await app.attach(/^File Upload/);
  await app.inBrowser(async (page) => {
    // Starts waiting before the press, because the event could otherwise pass unnoticed. The
    // promise is awaited only afterwards.
    const chooser = page.waitForEvent('filechooser');
    await app.press(/^File Upload/);
    // A member who closes the chooser without a file causes this event on the input, and the app
    // must answer it.
    await (await chooser).element().dispatchEvent('cancel');
    await expectAlert(app, 'Feature on development');
  });
  await app.press('ADD TO THE LIST');
  await expectAlert(app, 'Property Added!');
  await to('EditPropertyScreen', /Riverbend/);
  await to('RoomScreen', 'MANAGE ROOMS / SERVICES');
  await to('AddRoomScreen', 'ADD NEW ROOMS');
  await back('RoomScreen');
  await to('EditRoomScreen', /Deluxe/);
  await app.press('SET PROPERTY TO UNAVAILABLE');
  await expectAlert(app, 'Room Deactivated!');

  // Only requests for pictures, maps and chat updates may be sent.
  const sent = (await server.requests()).slice(before).map(({ path }) => path);
  expect(
    sent.filter((path) => !/^\/(sample-pictures|maps|pictures|documents)\//.test(path)),
  ).toEqual([]);
});
