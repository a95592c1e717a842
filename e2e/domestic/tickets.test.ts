/*
 * Checks what a member can do with domestic tickets that already exist: open a receipt, ask for
 * the current status, rebook at a new price or search for other flights. openTickets has the
 * server create the tickets and returns their numbers, from which a flow picks by position. Those
 * positions therefore depend on the order in which the server creates them. Replies are replaced
 * or dropped to reach states that the server would not give by itself, and request counts show
 * that nothing was sent twice.
 */
import type { App } from '../core/app';
import { expect, flow } from '../core/flow';
import type { SandboxClient } from '../core/sandboxClient';
import { dismissAlert, walletBalance } from '../core/steps';
import { rich } from '../flights/steps';
import { bookFlight } from './steps';

const listing = 'domestic_booking_transactions';

async function openTickets(app: App, server: SandboxClient) {
  // The tickets must exist before the list is opened, since the app fetches it on opening.
  const { numbers } = await server.runControl<{ numbers: string[] }>('domestic/tickets');
  await app.press('Domestic');
  await app.press('Issue Ticket');
  await app.see('TO DELIVER');
  return numbers;
}

/**
 * Anchored at the start, so that only a card beginning with this number matches.
 */
const card = (number: string) => new RegExp(`^T# ${number}`);

flow('opens a receipt and checks a status', {}, async ({ app, server }) => {
  // The list is opened directly, before any tickets are created, to show how a failed load looks.
  await server.interceptNext({ path: listing, status: 500 });
  await app.open('DomesticNavigator/DomesticIssueTicket');
  await dismissAlert(app, 'Internal Error occured.');
  await app.see('We could not load your bookings.');
  await app.open('TabsWithDrawer');
  const [charged, issued] = (await openTickets(app, server)).slice(-2);
  // The newest ticket comes first in the app, the reverse of the order in which the numbers were
  // returned.
  expect((await app.texts('T# ')).slice(0, 2)).toEqual([`T# ${issued}`, `T# ${charged}`]);
  await app.screenshot('all');
  await app.press(card(issued));
  await app.press('Booking Receipt');
  await app.see('The link will be opened in your browser.');
  await app.press('Okay');
  await expect
    .poll(() => app.openedLinks())
    .toMatchObject([expect.stringContaining(`/portal/ticketing_domestic_receipt/${issued}`)]);
  expect(await (await fetch((await app.openedLinks())[0])).text()).toContain('Lea Santos');
  await app.back();
  // One request failed and one succeeded. Returning from the receipt did not load the list again.
  expect(await server.requests(listing)).toHaveLength(2);

  // On the list, this label selects the tickets that await a status. On a ticket's own page, the
  // same label asks the server about it.
  await app.press('Check Status');
  await app.seeTimes('T# ', 1);
  await app.press(card(charged));
  await app.seeRoute('ViewTicket');
  // A reply that reports success but no new status leaves the ticket pending, so it can be opened
  // and checked again.
  await server.interceptNext({ path: 'domestic_update_transaction', body: { S: 1 } });
  await app.press('Check Status');
  await app.press('Okay');
  await app.see('We have checked the status of this ticket.');
  await app.press('Close');
  await app.press(card(charged));
  await app.press('Check Status');
  await app.pressTwice('Okay');
  await app.see('Your ticket has been issued.');
  await app.press('Close');
  await app.see('No Pending Transaction');
  await app.press('Completed');
  // The ticket issued just now has joined the one that was already complete.
  await app.seeTimes('T# ', 2);
  // One check had its reply replaced, and the double press added only one more.
  expect(await server.requests('domestic_update_transaction')).toHaveLength(2);
});

flow('rebooks a repriced ticket once', rich, async ({ app, server }) => {
  const repriced = (await openTickets(app, server))[6];
  await app.press(card(repriced));
  await app.see('P 1650.00', 'New Total Fee', 'P 1799.80');
  await app.screenshot('repriced');
  await app.press('Rebook');
  await app.press('Confirm');
  await app.see('This field is required.');
  await app.screenshot('password');
  await app.type('Transaction Password', 'wrong');
  await app.press('Confirm');
  await dismissAlert(app, 'Invalid transaction password.');
  // After a wrong password the rebooking has to be started again from the ticket.
  await app.press('Rebook');
  await app.seeField('Transaction Password', '');
  await app.type('Transaction Password', 'Secret#1');
  // The app takes this reply as an acceptance, but the ticket can still be rebooked afterwards.
  // That allows a second, real rebooking below.
  await server.interceptNext({ path: 'domestic_rebooking_request', body: { S: 1 } });
  await app.press('Confirm');
  await app.see('Your rebooking was accepted.');
  await app.press('Close');
  await app.press(card(repriced));
  await app.press('Rebook');
  await app.type('Transaction Password', 'Secret#1');
  await app.pressTwice('Confirm');
  await app.see('Your rebooking is being processed.');
  await app.press('Close');
  await app.press('Rebooked');
  await app.seeTimes('Rebooking is still in process.', 2);
  // Wrong password, replaced reply and double press make one request each.
  expect(await server.requests('domestic_rebooking_request')).toHaveLength(3);
  // 100,000 - 99,775.20 = 224.80 was taken, well below the new total of 1,799.80, so the full fee
  // is not charged again.
  expect(await walletBalance(server)).toBe(99_775.2);
  await app.press(card(repriced));
  await app.seeRoute('ViewTicket');
  await app.press('Check Status');
  await app.see('Confirm Booking');
});

flow('shows a rebooking whose reply was lost', rich, async ({ app, server }) => {
  const repriced = (await openTickets(app, server))[6];
  await app.press(card(repriced));
  await app.press('Rebook');
  await app.type('Transaction Password', 'Secret#1');
  // Only the reply is lost; the server still carries out the rebooking.
  await server.interceptNext({ path: 'domestic_rebooking_request', drop: 'reply' });
  await app.press('Confirm');
  await dismissAlert(app, 'this payment may have gone through');
  await app.back();
  await app.press('Rebooked');
  // The same count as after the answered rebooking in the flow above, so the list shows the change
  // although the app never got its reply.
  await app.seeTimes('Rebooking is still in process.', 2);
});

flow('searches for new flights from a ticket', {}, async ({ app, server }) => {
  const numbers = await openTickets(app, server);
  await app.press('Cancelled');
  // This ticket's flight date can't be searched any more, unlike that of the ticket opened next.
  await app.press(card(numbers[2]));
  await app.press('Search New Flight');
  await dismissAlert(app, 'Date of flight is not available.');
  await app.back();

  await app.press(card(numbers[5]));
  // The server's short message must appear as a sentence that tells the member what to do.
  await server.interceptNext({
    path: 'search_flights_domestic',
    body: { S: 0, M: 'INCOMPLETE DATA' },
  });
  await app.press('Search New Flight');
  await dismissAlert(app, 'Incomplete data, Please click search new flight again.');
  await app.press('Search New Flight');
  await bookFlight(app, /^Cebu Pacific/);
  await app.seeRoute('FlightReturn');
  await bookFlight(app, /^Airasia Zest/);
  await app.press('Proceed');
  // Nobody typed these passengers in; their number and kinds come from the ticket.
  await app.see('Adult Passenger #1', 'Children Passenger #1');

  // After a search from a ticket, no search form is open. If the flight is sold out, one opens.
  await app.back();
  await server.runControl('domestic/searches', { are: 'soldOut' });
  await app.press('Proceed');
  await dismissAlert(app, 'FLIGHT IS NO LONGER AVAILABLE');
  // The search form that has just opened shows its fee note first.
  await app.press('Close');
  await app.back();
  await app.seeRoute('Domestic');
});
