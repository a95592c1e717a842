import { expect, flow } from '../core/flow';

const path = 'fetch_network_requirements';

/** The tiles of each network menu: name, the tab that it opens, the `action` of its request. */
const menus = {
  'My Points': [
    ['Network Points', 'Network Points', 'my_network_points'],
    ['MLM Points', 'MLM Points', 'my_mlm_points'],
  ],
  'My Network Reports': [
    ['My Downlines', 'My Downlines', 'my_downlines'],
    ['My Directs', 'My Direct Referrals', 'my_direct_referrals'],
    ['My Indirects', 'My Indirect Referrals', 'my_indirect_referrals'],
  ],
  'My Earnings Reports': [
    ['Network Income', 'Network Income', 'my_network_income'],
    ['Weekly Network Income', 'My Weekly Income', 'my_weekly_income'],
    ['MLM Income', 'My MLM Income', 'my_mlm_income'],
    ['Monthly MLM Income', 'Monthly MLM Income', 'monthly_mlm_income'],
  ],
  'My Transaction': [
    ['Payout History', 'My Payout History', 'my_payout_history'],
    ['Claimed GC', 'My Claimed GC', 'my_claimed_gc'],
    ['Autoquota Report', 'Autoquota Report', 'autoquota_report'],
  ],
};

flow('opens each report on its own tab', {}, async ({ app, server }) => {
  await server.runControl('downline');
  await app.press('Network');
  for (const [menu, tiles] of Object.entries(menus)) {
    await app.press(menu);
    for (const [tile, tab, action] of tiles) {
      await app.see('Category');
      await app.press(tile);
      await app.press('Search');
      await app.see(/Showing 1-|No record found/);
      expect(await app.isSelected(tab)).toBe(true);
      expect((await server.requests(path)).at(-1)?.fields).toMatchObject({ action });
      await app.press('Back');
    }
    await app.see('Category');
    await app.press('Back');
  }
});

flow('searches a period', { width: 360 }, async ({ app, server }) => {
  const lastRequest = async () => (await server.requests(path)).at(-1)?.fields;
  const today = new Date().toLocaleDateString('sv', { timeZone: 'Asia/Manila' });
  await app.open('NetworkNavigator/EarningsItem');
  await app.press('Search');
  await app.see('Showing 1-3 results', 'Pairing Income', '1,500.00');
  expect(await lastRequest()).toMatchObject({ datefrom: today, dateto: today });
  expect(await lastRequest()).not.toHaveProperty('filtertype');

  await app.press('My MLM Income');
  await app.see('Pairing Income');
  await app.pickDate('Start Date', '2024-02-29');
  await app.choose('Filter Type', 'RANGE');
  await app.press('Search');
  await app.see('Showing 1-5 results', 'Personal Rebates');
  expect(await lastRequest()).toMatchObject({ datefrom: '2024-02-29', filtertype: 'RANGE' });
  await app.screenshot('results');

  await server.interceptNext({ path, status: 500 });
  await app.press('Search');
  await app.press('OK');
  await app.seeNot(/Showing|No record found/);
  await server.interceptNext({ path, body: { S: 1 } });
  await app.press('Search');
  await app.see('No record found');
});
