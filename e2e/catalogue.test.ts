import { DefaultService } from '../src/core/serviceCatalogue';
import type { App } from './core/app';
import { expect, flow } from './core/flow';

const tiles = DefaultService.flatMap(({ data }) => data);
const newcomer = { kyc: { status: '', level: '' } };

/** Presses what leads away from one screen, tells where to, and comes back. */
async function opens(app: App, name: string, from = 'Home') {
  await app.press(name);
  // A feature that is still being loaded has no screen yet.
  await expect.poll(() => app.route()).not.toMatch(new RegExp(`(${from}|Navigator)$`));
  const route = await app.route();
  await app.back();
  await app.seeRoute(from);
  return route;
}

flow('opens every service of the home screen', {}, async ({ app }) => {
  await app.see('CorvanePay', 'Velmora', 'Marketplace', 'Tolvo');
  for (const { name, screen } of tiles) {
    if (screen) expect([name, await opens(app, name)]).toEqual([name, screen]);
  }
});

flow('asks a newcomer to verify first', { member: newcomer }, async ({ app }) => {
  for (const { name } of tiles) {
    const screen = name === 'Network' ? 'Network' : 'Validation';
    expect([name, await opens(app, name)]).toEqual([name, screen]);
  }
});

const few = { flags: { cash_in: true, send_money: true, forex_rate: true, bills_payment: true } };

flow('finds services and billers', { member: few }, async ({ app, server }) => {
  await app.press('Search services');
  await app.type('Search services', 'fOrEx');
  expect(await opens(app, 'Forex Rates', 'AllService')).toBe('ForexRates');

  await app.type('Search services', 'luzon el');
  await app.see('Electric');
  await app.press('Luzon electric');
  await expect.poll(() => app.route()).not.toBe('AllService');
  await app.back();

  await app.type('Search services', 'insur');
  await app.press('Insurance');
  await app.see('This service is not available to your account.');
  await app.press('OK');

  await app.type('Search services', 'money');
  await app.see('No record found');
  await app.press('Clear');
  await app.see('Velmora');
  await app.press('Back');

  // The billers load unasked, so nobody hears of a failure.
  await server.next({ path: '/billers', status: 500 });
  await app.press('Search services');
  await app.type('Search services', 'hotel');
  await app.see('Partner hotels');
});

flow('reaches both help desks', {}, async ({ app }) => {
  await app.press('Need Help?');
  await app.press('MWKS');
  await app.press('Back');
  await app.press('CORVANE');
  await app.press('Messenger');
  await app.seeNot('Need help with trip booking?');

  await app.press('Search services');
  await app.press('Need Help?');
  await app.press('MWKS');
  await app.press('E-mail');
  expect(await app.links()).toEqual([
    'fb-messenger://user-thread/100000000000001',
    'mailto:travel@support.example?subject=Manual%20Booking',
  ]);

  await app.refuseLinks();
  await app.press('Need Help?');
  await app.press('MWKS');
  await app.press('Messenger');
  await app.see('Messenger app is not installed');
  await app.press('OK');
});

flow('announces the services that are still to come', { width: 360 }, async ({ app }) => {
  const menus = {
    Wallet: 'Forex Corvane Pay Transfer',
    Marketplace: 'Drop Shipping',
    Franchise: 'SMS Blasting',
    PackageTours: 'Book Tours',
  };
  for (const [menu, tile] of Object.entries(menus)) {
    await app.open(`${menu}Navigator/${menu}`);
    await app.press(tile);
    await app.see('This service will be available soon.');
    await app.press('OK');
    await app.press('Back');
  }
});
