/*
 * Opens four menus by route and expects one tile in each to answer with a notice, which must be
 * closed before going back.
 */
import { flow } from './core/flow';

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
