import type { App } from '../core/app';
import { expect, flow } from '../core/flow';
import type { SandboxClient } from '../core/sandboxClient';
import { confirmWithOtp, dismissAlert, expectNoSecrets, requiredMessage } from '../core/steps';
import { otpInSavedStore } from './steps';

const password = (app: App) => app.type('Transaction Password', 'Secret#1');

// All balances differ, so that a test fails if a screen shows the wrong wallet's.
const wallets = { Wallet: 9000, SGD: 1000, AED: 2000, QAR: 3000, HKD: 4000, MYR: 5000 };
const options = { member: { wallets }, width: 360 };

/**
 * Expects a single purchase with the fields `sent`, its transaction number on the receipt, and the
 * wallets unchanged except for the balances in `left`.
 */
async function expectBought(
  app: App,
  server: SandboxClient,
  path: string,
  sent: object,
  left: object,
) {
  expect(await server.requests(path)).toMatchObject([{ fields: sent }]);
  const member = await server.member();
  expect(member.wallets).toMatchObject({ ...wallets, ...left });
  await app.see(`Transaction No. ${member.report[0]?.trackingNumber}`);
  await expectNoSecrets(app, otpInSavedStore);
}

async function seeNotice(app: App) {
  await app.press('Next');
  await app.see('Notice', 'Please select plancode');
  await app.press('OK');
}

const products = {
  Etisalat: {
    plan: '55 Etisalat 55 AED 55 of airtime',
    messages: 2,
    mobile: '971 50 1234567',
    summary: ['Available Balance: AED 2,000.00', 'AED 55 of airtime', 'AED 0.00', 'AED 55.00'],
    receipt: ['BUY LOAD PREPAID', 'ETL55', 'AED 55.00'],
    path: 'newEtisalat_loading_confirmation',
    sends: { plancode: 'ETL55', syscode: { item_code: 'E55' }, data: { FIRSTNAME: 'Ana' } },
    left: { AED: 1945 },
  },
  UAE: {
    tab: 'Falcon Games',
    plan: '50 Falcon Games 50 Falcon Games voucher of AED 50',
    messages: 1,
    mobile: '',
    summary: ['Available Balance: AED 2,000.00', 'AED 0.00', /^AED 49.5$/],
    receipt: ['BUY LOAD INTERNATIONAL', 'Falcon Games', 'FALCON50', /^AED 49.5$/],
    path: 'getVouchers',
    sends: { product_id: '12050', quantity: '1' },
    left: { AED: 1950.5 },
  },
  QATAR: {
    tab: 'Dhow Talk',
    plan: '20 Dhow Talk 20 Dhow Talk voucher of QAR 20',
    messages: 2,
    wrong: '5551234',
    mobile: '55512345',
    summary: ['Available Balance: QAR 3,000.00', /^QAR 19.5$/],
    receipt: ['BUY LOAD INTERNATIONAL', 'DHOW20', /^QAR 19.5$/],
    path: 'getVouchers_qatar',
    sends: { product_id: '22020', telco: 'Dhow', syscode: 'DHOW20', data: { FIRSTNAME: 'Ana' } },
    left: { QAR: 2980.5 },
  },
  SGD: {
    tab: 'Orchid Tel',
    plan: '10 Orchid Tel 10 Orchid Tel airtime for 30 days',
    messages: 1,
    wrong: '6581234567',
    mobile: '65812345678',
    summary: ['Available Balance: 9,000.00', 'SGD 10.00'],
    receipt: ['BUY LOAD INTERNATIONAL', 'Orchid Tel', 'SG32-10', 'SGD 10.00'],
    path: 'sgd_loading_confirmation',
    sends: { plancode: 'SG32-10' },
    left: { Wallet: 8567.82 },
  },
  HKD: {
    plan: 'Harbour Mobile 100 HKD 100 of airtime',
    messages: 1,
    mobile: '51234567',
    summary: ['Available Balance: HKD 4,000.00', 'Harbour Mobile 100'],
    receipt: ['BUY LOAD INTERNATIONAL', 'Harbour Mobile 100', 'HKD 100.00'],
    path: 'hkd_loading_validation',
    sends: { plancode: 'HARBOUR100' },
    left: { HKD: 3900 },
  },
};

for (const [name, product] of Object.entries(products)) {
  flow(`buys a voucher of ${name}`, options, async ({ app, server }) => {
    const { plan, mobile, path } = product;
    await app.press('Buy Load');
    await app.press(new RegExp(`^${name}$`));
    await seeNotice(app);
    if ('tab' in product) await app.press(product.tab);
    await app.press(plan);
    await app.press('Next');
    await app.see('Transaction Summary', '@example.com', ...product.summary);
    if (name === 'HKD') await app.seeNot('Total Amount');

    await app.press('Confirm');
    await app.seeTimes(requiredMessage, product.messages);
    await password(app);
    if ('wrong' in product) {
      await app.type('Mobile Number', product.wrong);
      await app.press('Confirm');
      await app.see('Invalid mobile number');
    }
    expect(await server.requests('sendotptransactions')).toEqual([]);

    await app.type('Mobile Number', mobile);
    await confirmWithOtp(app, 'Confirm');
    await app.see('Buy load completed!', ...product.receipt);
    await expectBought(app, server, path, { ...product.sends, mobile }, product.left);
    await app.press('New Transaction');
    await app.seeRoute(name);
    await seeNotice(app);
  });
}

const flags = { buy_load: true, qar_load: 1, npn_load: false };

flow(
  'offers only the markets that the account may use',
  { member: { flags }, width: 320 },
  async ({ app }) => {
    await app.press('Buy Load');
    await app.see(/^International$/, 'QATAR', /International\/\W?SGD/, /International\/\W?MYR/);
    await app.inBrowser(async (page) => {
      const word = page.getByText(/International\/\W?SGD/);
      const lines = await word.evaluate(({ firstChild }) => {
        const range = document.createRange();
        range.setStart(firstChild as Node, 0);
        range.setEnd(firstChild as Node, 'International'.length);
        return range.getClientRects().length;
      });
      expect(lines).toBe(1);
      const chats = page.getByRole('button', { name: 'Show chats' });
      const icon = await chats.locator(':scope > *').boundingBox();
      expect((icon?.x ?? 320) + (icon?.width ?? 0)).toBeLessThan(320);
    });
    for (const closed of ['Etisalat', 'UAE', /^SGD$/, 'HKD']) await app.seeNot(closed);
    await app.open('BuyloadNavigator/Regular');
    await app.press('+ Add Load Funds');
    await dismissAlert(app, 'This service is not available to your account.');
  },
);

flow('keeps the form and the plans after a failed purchase', options, async ({ app, server }) => {
  const { plan, mobile, path } = products.Etisalat;
  async function fill() {
    await app.press(plan);
    await app.press('Next');
    await app.type('Mobile Number', mobile);
    await password(app);
  }

  await app.open('BuyloadNavigator/Etisalat');
  await fill();
  await server.interceptNext({ path, body: { S: 0, M: 'Sold out.' } });
  await confirmWithOtp(app, 'Confirm');
  await app.see('Sold out.');
  await app.press('OK');
  await app.seeNot('Sold out.');
  await app.seeField('Mobile Number', mobile);
  await app.seeField('Transaction Password', 'Secret#1');
  await app.back();

  await fill();
  await server.interceptNext({ path, delay: 'untilReleased', body: { S: 0, M: 'Too late.' } });
  await confirmWithOtp(app, 'Confirm');
  await expect.poll(() => server.requests(path)).toHaveLength(2);
  await expectNoSecrets(app, otpInSavedStore);
  expect((await app.savedStore()).split('SYSTEM_KEY_TOKEN')).toHaveLength(2);
  await app.reload();
  await app.see('this payment may have gone through');
  await app.press('OK');
  await server.releaseRequests();
  await app.open('BuyloadNavigator/Etisalat');
  await fill();
  await confirmWithOtp(app, 'Confirm');
  await app.see('Your previous payment is still being processed.');
  await app.press('OK');
  // After three minutes, the purchase that the restart interrupted no longer blocks a new one.
  await app.advanceTime(180);
  await confirmWithOtp(app, 'Confirm');
  await app.see('Buy load completed!');
});

flow('shows no plans of another market or tab', options, async ({ app, server }) => {
  const oldPlans = { S: 1, P: [{ telcoid: '4', productname: 'Stray' }] };
  await server.interceptNext({ path: 'sgdLoad', body: oldPlans });
  await server.interceptNext({ path: 'uaeLoad', body: oldPlans, delay: 'untilReleased' });
  await server.interceptNext({ path: 'etisalat', delay: 'untilReleased' });
  await app.press('Buy Load');
  for (const market of [/^SGD$/, /^UAE$/]) {
    await app.press(market);
    await app.see('Available Balance');
    await app.back();
  }
  await app.press('Etisalat');
  await seeNotice(app);
  await app.seeNot('Stray');
  await server.releaseRequests();
  await app.see('Etisalat 55');
  await app.seeNot('Stray');

  const path = 'anypay_fetch_products';
  await app.open('BuyloadNavigator/Myr');
  await app.press(/Card Products/);
  await app.see('TALA20');
  await server.interceptNext({ path, delay: 'untilReleased' });
  await app.press('Satellite');
  await app.seeNot('TALA20');
  await app.press('Call Cards');
  await app.see('TAWAG30');
  await server.releaseRequests();
  await server.interceptNext({ path, body: { S: 0, M: 'The catalogue is closed.' } });
  await app.seeNot('LANGIT60');
  await app.press('Others');
  await app.see('The catalogue is closed.');
  await app.press('OK');
  await app.see('We could not load this list.');
});

flow('buys the chosen one of two plans with the same text', options, async ({ app, server }) => {
  const plan = (id: number) => ({
    id: String(id),
    brand_id: '1',
    productname: `Card ${id}`,
    description: 'Gift card',
    unit_price: String(id),
    plancode: `G${id}`,
  });
  const lists = (...ids: number[]) => ({
    path: 'uaeLoad',
    body: { S: 1, T: [{ id: '1', name: 'Falcon' }], P: ids.map(plan) },
  });
  await server.interceptNext(lists(20, 500));
  await app.open('BuyloadNavigator/UAE');
  await app.press(/Card 20/);
  await server.interceptNext(lists(500, 20));
  await app.pullToRefresh('Gift card');
  await expect.poll(() => app.texts(/^Card/)).toEqual(['Card 500', 'Card 20']);
  await app.press('Next');
  await app.see('AED 20');
  await app.back();
  await server.interceptNext(lists(500));
  await app.pullToRefresh('Gift card');
  await app.seeNot('Card 20');
  await seeNotice(app);
});

flow('tops up with Ding', options, async ({ app, server }) => {
  await app.press('Buy Load');
  await app.press(/International\/\W?UAE/);
  await app.press('Country code');
  await app.see('Singapore');
  await app.screenshot('countries');
  await app.press('United Arab Emirates');
  await app.press('Next');
  await app.seeTimes(requiredMessage, 2);
  await app.type('Mobile Number', '501234567');
  await app.type('Email Address', 'ana');
  await app.press('Next');
  await app.see('Invalid Email');
  await app.type('Email Address', 'ana@mail.com');
  await app.press('Next');
  await app.press(/Dune Mobile/);
  await app.press('Data');
  await app.see('AED 50 of data will be received');
  await app.press('Top-Up');
  await app.press(/AED 100 of airtime/);
  await app.see('+971501234567', 'ana@mail.com', '115.00', '113.72');
  await app.press('Confirm and Pay');
  await app.see(requiredMessage);
  await password(app);
  await confirmWithOtp(app, 'Confirm and Pay');
  await app.see('BUY LOADS WITH DING', 'Top up completed!', /^Pin$/, 'AED 105', 'Save', 'Share');
  const sends = { skucode: 'DMAE100', mobile_no: '971501234567', email: 'ana@mail.com' };
  await expectBought(app, server, 'ding_send', sends, { AED: 1895 });
  await app.back();
  await app.see('Search services');
});

flow('tops up a Philippine number without the country list', {}, async ({ app, server }) => {
  await server.interceptNext({ path: 'ding_get_countries', status: 503 });
  await server.interceptNext({ path: 'ding_get_providers', body: { S: 0, M: 'Try again later.' } });
  await app.open('BuyloadNavigator/Ding');
  await app.type('Mobile Number', '9171234567');
  await app.press('Next');
  await app.see('Try again later.');
  await app.press('OK');
  await app.press('Refresh');
  await app.press(/Isla Satellite TV/);
  await app.see('PHP 300 of television');
  await app.seeNot('Bundle');
  await app.back();
  await app.see('Select Operator');
  await app.back();
  await app.seeField('Mobile Number', '');

  // The list of countries failed to load at first, and is now fetched again. The purchase for
  // Singapore still contains the e-mail address that was typed for the Emirates.
  await app.choose('Country code', 'United Arab Emirates');
  await app.type('Email Address', 'ana@mail.com');
  await app.choose('Country code', 'Singapore');
  await app.type('Mobile Number', '81234567');
  await app.press('Next');
  await app.press(/Lion Mobile/);
  await app.press(/SGD 12 of airtime/);
  await app.seeNot('Email Address');
  await password(app);
  await confirmWithOtp(app, 'Confirm and Pay');
  await app.see('Top up completed!');
  await app.seeNot(/^Pin$/);
  expect(await server.requests('ding_send')).toMatchObject([{ fields: { email: 'ana@mail.com' } }]);
});

flow('buys from the SGD fund', options, async ({ app, server }) => {
  await app.press('Buy Load');
  await app.press(/International\/\W?SGD/);
  await app.press('Next');
  await app.see(requiredMessage);
  await app.choose('Country code', 'Singapore');
  await app.type('Mobile Number', '81234567');
  await app.press('Next');
  await app.press(/E-Load/);
  await app.see('Isla Mobile LOAD100');
  await app.seeNot('APIPIN');
  await app.back();
  await app.see('Select Load Category');
  await app.back();
  await app.seeField('Mobile Number', '81234567');
  await app.press('Next');
  await app.press(/Card Products/);
  await app.press(/CALL10/);
  await app.press('E-VOUCHER');
  await seeNotice(app);
  await app.press(/^1,000\s*Quay Market GIFT1000/);
  await app.press('Next');
  await app.see('Available Balance: 1,000.00', '+65 81234567', 'SGD 0.00', 'SGD 999.50');
  await password(app);
  await app.pressTwice('Confirm');
  await app.see('BUY LOAD INTERNATIONAL', 'Buy load completed!', 'GIFT1000', 'SGD 999.50');
  const sends = { productCategory: 'E-VOUCHER', mobile_no: '81234567', plancode: 'GIFT1000' };
  await expectBought(app, server, 'npn_send', sends, { SGD: 0.5 });
  await app.press('New Transaction');
  await app.seeField('Mobile Number', '');
});

flow('buys from the MYR fund', options, async ({ app, server }) => {
  await app.press('Buy Load');
  await app.press(/International\/\W?MYR/);
  await app.see('Available Balance: 5,000.00');
  await app.press(/E-Loads/);
  await app.see('SELAT100');
  await app.type('Search Category', 'ba8');
  await app.seeNot('SELAT100');
  await app.press(/RIMBA80/);
  await app.back();
  await app.press(/RIMBA80/);
  await app.see('International E-Loads', 'MYR 3.50', 'MYR 76.50');
  await app.press('Confirm');
  await app.seeTimes(requiredMessage, 2);
  await app.type('Mobile Number', '0123456789');
  await password(app);
  await app.pressTwice('Confirm');
  await app.see('BUY LOAD PREPAID', 'Your load is being sent.', 'MYR 76.50');
  const sends = { category: 'E-Loads', load_amount: '80', debited_amount: '76.50' };
  await expectBought(app, server, 'anypay_send', sends, { MYR: 4923.5 });
  await app.press('New Transaction');
  await app.seeRoute('Prepaid');
});

/**
 * Some screens with a price list: the route and its parameters, the request that fetches the list,
 * and a function that creates a plan for the reply.
 */
const priceLists: [string, object, string, (amount: unknown, name: string) => object][] = [
  ['Prepaid', {}, 'PrepaidCards', (amount, productname) => ({ amount, productname })],
  ['SGD', {}, 'sgdLoad', (amount, productname) => ({ amount, productname })],
  ['UAE', {}, 'uaeLoad', (unit_price, productname) => ({ unit_price, productname })],
  [
    'PlanCodes',
    { operator: {} },
    'ding_get_plan_codes',
    (SendValue, DefaultDisplayText) => ({
      Benefits: ['Mobile', 'Minutes'],
      DefaultDisplayText,
      Maximum: { SendValue, ReceiveValue: 9 },
    }),
  ],
  [
    'NpnPlanCodes',
    { numberinfo: {}, loadcategory: 'E-Load' },
    'npn_fetch_products',
    (amount, description) => ({ amount, description }),
  ],
  [
    'MyrProducts',
    { category: 'E-Loads' },
    'anypay_fetch_products',
    (amount, code) => ({ amount, code }),
  ],
];

flow('offers only plans with a valid price', {}, async ({ app, server }) => {
  for (const [route, params, path, planOf] of priceLists) {
    const prices = [20, '20.50', '', 'ask us', null, undefined, 0];
    const plans = prices.map((price, index) => planOf(price, `Plan ${index}`));
    const D = path.startsWith('ding') ? { Items: plans } : plans;
    await server.interceptNext({ path, body: { S: 1, T: [{}], P: plans, D } });
    await app.open(`BuyloadNavigator/${route}`, params as Record<string, unknown>);
    await app.see('Plan 0', 'Plan 1');
    expect(await app.texts(/^Plan \d/), route).toHaveLength(2);
  }
});
