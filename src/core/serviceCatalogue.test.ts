import { expect, test } from 'vitest';
import { loggedInRoutes } from '@/routes';
import { serviceFlags } from '../../sandbox/core/serviceFlags';
import { AccessLevel, serviceAccess } from './accessLevel';
import { Images } from './images';
import {
  allServices,
  EWalletServices,
  HotelsServices,
  SearchableServices,
} from './serviceCatalogue';

const names = (services: typeof allServices) => [...new Set(services.map(({ name }) => name))];

const checked = allServices.filter((service) => !HotelsServices.includes(service));
const checkedNames = [...names(checked), ...EWalletServices];

test("the sandbox's serviceFlags.ts has every flag that a tile needs", () => {
  const needed = new Set<unknown>();
  const flags = new Proxy({}, { get: (_, flag) => void needed.add(flag) });
  for (const name of checkedNames) AccessLevel(name, flags);
  expect([...needed].filter((flag) => !serviceFlags.includes(String(flag)))).toEqual([]);
});

test('accessLevel.ts allows every tile if all flags are set', () => {
  const flags = Object.fromEntries(serviceFlags.map((flag) => [flag, true]));
  const hidden = checkedNames.filter((name) => !AccessLevel(name, flags));
  expect(hidden, 'add these names to accessLevel.ts, and their flags to serviceFlags.ts').toEqual(
    [],
  );
});

/** The tiles that `accessLevel.ts` opens for every account. Add a new one here, too. */
const openWithoutFlags = `
  Remittance, Portfolio, Network, Members, Hotel, Need Help?, Buy Codes, Credit to Bank, Cash Out,
  Credit To Bank, Tolvo Cash-In, Forex Corvane Transfer, International/SGD, International/MYR, Sefto,
  Ravenholt, Dashboard, Network Dashboard, Genealogy, My Points, My Transaction, My Network Reports,
  My Earnings Reports, My Vouchers, Bank to Bank, AirBNB, Rider Services, Shop, Ravenholt Property,
  Chat, My Purchases, Transaction Reports
`;

test('without any flag, only these tiles are open', () => {
  const open = checkedNames.filter((name) => AccessLevel(name, {}));
  expect(open.sort()).toEqual(openWithoutFlags.trim().split(/,\s+/).sort());
});

test.each([
  ['send_money', ['CashOut', 'CreditToBank', 'ForexWenzo', 'TolvoCashIn', 'BankToBank']],
  ['buy_load', ['Npn', 'Myr']],
  ['cash_in', ['PaynamicsWallet']],
  ['international_flight', ['Courier', 'RiderServices', 'Pabili']],
  ['corvane_shop', ['CorvaneShop', 'MarketPlace']],
])('without %s, the search also closes its services', (flag, screens) => {
  const flags = Object.fromEntries(serviceFlags.map((name) => [name, name !== flag]));
  const closed = SearchableServices.filter((service) => !serviceAccess(service, flags));
  expect(closed.map(({ screen }) => screen)).toEqual(expect.arrayContaining(screens));
});

test('every tile has a picture', () => {
  expect(names(allServices.filter(({ icon }) => !Images.find(icon)))).toEqual([]);
});

test('every tile opens a registered route, or its menu handles the press', () => {
  const opening = allServices.filter(({ screen }) => screen);
  expect(opening.filter(({ navigator = '' }) => !(navigator in loggedInRoutes))).toEqual([]);
  expect(names(allServices.filter(({ screen }) => !screen))).toEqual([
    'Need Help?',
    'Debit/Credit Card',
    'QRPH',
    'Ravenholt Property',
    'Personal Accident',
    'CTPL Insurance',
    'Prepaid Health',
    'Malayan',
    'Booking',
    'Owner',
  ]);
});
