import { expect, flow } from '../core/flow';

flow('finds a place, its address and the route to it', {}, async ({ app, server }) => {
  await app.open('Gallery');
  await app.press('Map');
  await app.see('Drag me!');
  await app.type('Search a place', 'atlantis');
  await app.see('No places found.');

  const park = 'Rizal Park, Roxas Boulevard, Manila, Metro Manila, Philippines';
  await app.type('Search a place', 'manila');
  await app.see(park);
  await app.screenshot('suggestions');
  await server.interceptNext({ path: '/details/json', status: 500 });
  await app.press(park);
  await app.see('We could not search for places.');
  await app.seeField('Search a place', 'manila');
  await app.press(park);
  await app.seeField('Search a place', park);
  const sent = await server.requests('/autocomplete/json');
  expect(sent.map(({ fields }) => [fields.input, fields.components])).toEqual([
    ['atlantis', 'country:ph'],
    ['manila', 'country:ph'],
  ]);

  await app.drag('Drag me!', { x: -60, y: 50 });
  await app.see(/^\d+ Roxas Boulevard, Manila/);
  await app.inBrowser(async (page) => {
    await page.getByText('Drag me!').hover();
    await page.mouse.down();
    await page.mouse.move(260, 220, { steps: 5 });
    await page.mouse.up();
    await expect.poll(() => server.requests('/geocode/json')).toHaveLength(2);
  });
  await app.press('Route from here');
  await app.see(/^\d\.\d km$/);
  await app.screenshot('route');

  await app.type('Search a place', 'corregidor');
  await app.press(/^Corregidor Island/);
  await app.seeNot(/^Corregidor Island/);
  await app.press('Route from here');
  await app.see('No route');
});
