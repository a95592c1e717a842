/*
 * Checks that each sample ticket appears under "All" and at most one other tab, and that a null
 * old fee hides a ticket which a missing one does not.
 */
import { expect, test } from 'vitest';
import { ticketTabs } from './tickets';

test.each([
  [{ BS: 'To Deliver' }, 'Completed'],
  [{ BS: 'to deliver' }, undefined],
  [{ BS: 'Charged' }, 'Check Status'],
  [{ BS: 'POSTED' }, 'Verify'],
  [{ BS: 'REBOOK' }, 'Rebooked'],
  [{ BS: 'REBOOK', oldTotalFee: null }, undefined],
  [{ BS: 'FAILED' }, 'Failed'],
  [{ BS: 'Cancelled', oldTotalFee: 0 }, 'Cancelled'],
  [{ BS: 'Cancelled', oldTotalFee: null }, undefined],
  [{ BS: 'Refund Cancelled' }, 'Refund Cancelled'],
  [{ BS: null }, undefined],
])('%o is listed under "All" and %s', (ticket, tab) => {
  // Runs every tab's test, so a ticket that matches two specific tabs fails.
  const titles = ticketTabs.filter((each) => each.test({ tn: '1', ...ticket }));
  expect(titles.map(({ title }) => title)).toEqual(tab ? ['All', tab] : ['All']);
});
