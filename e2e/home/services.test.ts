/*
 * Compares the routes that tiles and search results open with the screens named in the app's own
 * service catalogue, so a new catalogue entry is checked without a change here. openEntry makes
 * one round trip from a screen and back, and the loops rely on ending where they started. The
 * other flows cover the verification of new members, the search with its billers, and the help
 * desks.
 */
import * as catalogue from '../../src/core/serviceCatalogue';
import type { App } from '../core/app';
import { expect, flow } from '../core/flow';
import { dismissAlert } from '../core/steps';

/**
 * The catalogue groups its tiles into sections; the tests need one flat list.
 */
const tiles = catalogue.DefaultService.flatMap(({ data }) => data);
const newMember = { kyc: { status: '', level: '' } };

/** Presses a tile or search result, returns the route that it opens, and goes back. */
async function openEntry(app: App, name: string, from = 'Home', which?: number) {
  // The app adds an invisible space after a slash, so that long names can wrap there.
  await app.press(name.includes('/') ? new RegExp(name.replace('/', '/\\W?')) : name, which);
  // While a feature loads, the current route is its navigator, not yet a screen.
  await expect.poll(() => app.route()).not.toMatch(new RegExp(`(^${from}|Navigator)$`));
  // Read only after the poll has settled. Starting from Home, both "Home" and a name such as
  // "BuyloadNavigator" keep the poll waiting, while "BuyLoad" ends it.
  const route = await app.route();
  // A note covers the flight searches, and the first "back" only closes that note.
  if (route === 'SearchFlight' || route === 'BookFlight') {
    await app.back();
    // Waits until the note is gone, or the next "back" could be spent on it as well.
    await app.seeNot('NOTE');
  }
  await app.back();
  // Confirms the return before the next entry is pressed, so that a failure is reported for the
  // entry that caused it.
  await app.seeRoute(from);
  return route;
}

/**
 * Takes the first two groups. The second one shows its tiles only after its name is pressed, which
 * is why its row below has a third value.
 */
const [accident, health] = catalogue.InsuranceDataServices;

/** Screens with tiles, and what to press first to see the tiles. */
const hubs: [path: string, tiles: catalogue.CatalogueEntry[], first?: string][] = [
  ['CashInNavigator/CashIn', catalogue.CashInServices],
  ['SendMoneyNavigator/SendMoney', catalogue.SendMoneyServices],
  ['BuyloadNavigator/BuyLoad', catalogue.BuyloadServices],
  ['RemittanceNavigator/Remittance', catalogue.RemittanceServices],
  ['PortfolioNavigator/Portfolio', catalogue.PortfolioServices],
  ['NetworkNavigator/Network', catalogue.NetworkServices],
  ['MembersNavigator/Members', catalogue.MembersServices],
  ['CorvaneShopNavigator/CorvaneShop', catalogue.CorvaneShopServices],
  ['CorvaneShopNavigator/MLMShop', catalogue.MLMShopServices],
  ['InsuranceNavigator/Insurance', accident.data],
  ['InsuranceNavigator/Insurance', health.data, health.name],
  ['FlightsNavigator/Flight', catalogue.FlightServices],
  ['DomesticNavigator/Domestic', catalogue.DomesticServices],
  ['InternationalNavigator/International', catalogue.InternationalServices],
  ['AirBnbNavigator/AirBnb', catalogue.HotelsServices],
];

// One app visits the entries one after another, so the timeout has to cover the whole walk.
flow(
  'opens the screen of every tile and every search entry',
  { member: 'maria', timeout: 600_000 },
  async ({ app }) => {
    async function checkEntry(
      from: string,
      { name, label = name, screen }: catalogue.CatalogueEntry,
      which?: number,
    ) {
      // Entries without a screen are skipped. The label is what gets pressed, and it falls back to
      // the name. Comparing arrays puts the starting screen and the name into the failure message.
      if (screen)
        expect([from, name, await openEntry(app, label, from, which)]).toEqual([
          from,
          name,
          screen,
        ]);
    }

    await app.see('CorvanePay', 'Velmora', 'Marketplace', 'Tolvo');
    for (const tile of tiles) await checkEntry('Home', tile);

    await app.press('Search services');
    // The set searches a repeated name once. Its namesakes are then pressed by position, counted
    // from 1, so their catalogue order must match the order of the results.
    for (const name of new Set(catalogue.SearchableServices.map(({ name }) => name))) {
      await app.type('Search services', name);
      const namesakes = catalogue.SearchableServices.filter((entry) => entry.name === name);
      for (const [index, entry] of namesakes.entries())
        await checkEntry('AllService', entry, index + 1);
    }
    await app.press('Back');

    for (const [path, entries, first] of hubs) {
      await app.open(path);
      if (first) await app.press(first);
      // The second half of the path is the route to return to: "CashInNavigator/CashIn" gives
      // "CashIn".
      for (const entry of entries) await checkEntry(path.split('/')[1], entry);
      await app.back();
    }
  },
);

flow('asks only new members to verify their account', { member: newMember }, async (window) => {
  for (const { name } of tiles) {
    // Network is the one tile that a new member can open; the others lead to the verification.
    const screen = name === 'Network' ? 'Network' : 'Validation';
    expect([name, await openEntry(window.app, name)]).toEqual([name, screen]);
  }
  // Either an approved status or the level SEMI is enough: each pair has just one of them and
  // still opens Buy Load.
  for (const [status, level] of [
    ['APPROVED', 'BASIC'],
    ['PENDING', 'SEMI'],
  ]) {
    // The member belongs to the app that is opened, so each pair needs an app of its own.
    const { app } = await window.openAnotherApp({ member: { kyc: { status, level } } });
    expect([status, await openEntry(app, 'Buy Load')]).toEqual([status, 'BuyLoad']);
  }
});

/**
 * A service whose flag is absent counts as closed, as the insurance search below shows.
 */
const fewFlags = {
  flags: { cash_in: true, send_money: true, forex_rate: true, bills_payment: true },
};

flow('finds services and billers', { member: fewFlags }, async ({ app, server }) => {
  // Prepared before the search opens, so that the first load of the billers fails and "Refresh"
  // has something to repair.
  await server.interceptNext({ path: '/billers', status: 500 });
  await app.press('Search services');
  await app.type('Search services', 'luzon el');
  await app.see('We could not load the billers.');
  await app.press('Refresh');
  await app.see('Electric');
  await app.press('Back');
  await app.press('Search services');
  // Mixed case must still find "Forex Rates".
  await app.type('Search services', 'fOrEx');
  expect(await openEntry(app, 'Forex Rates', 'AllService')).toBe('ForexRates');

  await app.type('Search services', 'luzon el');
  await app.see('Electric');
  await app.press('Luzon electric');
  // Only leaving the search matters here, not which biller screen opens.
  await expect.poll(() => app.route()).not.toBe('AllService');
  await app.back();

  // This member has no flag for insurance. Shop and rider services are closed because the services
  // that contain them are.
  for (const closed of ['Insurance', 'Shop', 'Rider Services']) {
    await app.type('Search services', closed);
    await app.press(closed, 1);
    await dismissAlert(app, 'This service is not available to your account.');
  }

  await app.type('Search services', 'money');
  await app.see('No record found');
  await app.press('Clear');
  await app.see('Velmora');
  await app.press('Back');

  // The search still finds services if the billers fail to load.
  await server.interceptNext({ path: '/billers', status: 500 });
  await app.press('Search services');
  await app.type('Search services', 'hotel');
  await app.see('Partner hotels');
});

flow('opens both help desks', {}, async ({ app }) => {
  await app.press('Need Help?');
  await app.press('MWKS');
  await app.press('Back');
  await app.press('CORVANE');
  await app.press('Messenger');
  await app.seeNot('Need help with trip booking?');

  await app.press('Search services');
  await app.press('Need Help?');
  await app.press('MWKS');
  await app.press('Email');
  // The list covers the flow so far, in order: Messenger from the CORVANE desk, then the email
  // from the MWKS desk.
  expect(await app.openedLinks()).toEqual([
    'fb-messenger://user-thread/100000000000001',
    'mailto:travel@support.example?subject=Manual%20Booking',
  ]);

  // From here on links fail to open, as on a phone without the app for them, and the member must
  // be told.
  await app.refuseLinks();
  await app.press('Need Help?');
  await app.press('MWKS');
  await app.press('Messenger');
  await app.see('Messenger app is not installed');
  await app.press('OK');
});
