import { expect, flow } from '../core/flow';

const tiles = /^(Western Union|Tolvo Cash-Out|Credit to Bank)$/;

for (const [flag, tile, route] of [
  ['tolvo_cashout', 'Tolvo Cash-Out', 'TolvoCashOut'],
  ['western_union_payout', 'Western Union', 'WesternUnionPayout'],
  ['western_union_send', 'Western Union', 'WesternUnionPayout'],
]) {
  flow(`opens the service of ${flag}`, { member: { flags: { [flag]: true } } }, async ({ app }) => {
    await app.press('Remittance');
    await app.see('International Partners');
    expect(await app.texts(tiles)).toEqual([tile, 'Credit to Bank']);
    await app.press(tile);
    await app.seeRoute(route);
  });
}
