import { expect, flow } from '../core/flow';
import { dismissAlert } from '../core/steps';

const card = (number: string) => new RegExp(`^${number}`);

flow('opens a receipt and confirms a booking', {}, async ({ app, server }) => {
  const { numbers } = await server.runControl<{ numbers: string[] }>('international/tickets');
  const [charged, issued, posted, failed] = numbers;
  await app.open('InternationalNavigator');
  await server.interceptNext({ path: 'intl_booking_transactions', status: 500 });
  await app.press('Issue Ticket');
  await dismissAlert(app, 'Internal Error occured.');
  await app.see('We could not load your bookings.');
  await app.press('Refresh');
  await app.see('Verify Status', 'Paolo Santos');
  expect([...new Set(await app.texts(/^IF\d+$/))].slice(0, 3)).toEqual([issued, charged, posted]);
  await app.press('Select');
  await dismissAlert(app, 'Please select transaction number');

  await app.press(card(issued));
  await app.screenshot('marked');
  await app.press('Select');
  await app.see('The link will be opened in your browser.');
  await app.press('Okay');
  await expect
    .poll(() => app.openedLinks())
    .toMatchObject([expect.stringContaining(`/portal/ticketing_international_receipt/${issued}`)]);
  expect(await (await fetch((await app.openedLinks())[0])).text()).toContain('Lea Santos');

  await app.press('Failed');
  await app.press(card(failed));
  await app.press('Select');
  await app.press('Okay');
  await dismissAlert(app, 'This booking cannot be confirmed.');
  await app.screenshot('failed');

  await app.press('Check Status');
  await app.press(card(charged));
  await app.press('Completed');
  await app.press('Select');
  await app.see('Are you sure you want to confirm this booking?');
  await server.interceptNext({ path: 'intl_update_transaction', body: { S: 1 } });
  await app.press('Okay');
  await app.see('We have checked the status of this ticket.');
  await app.press('Close');
  await app.press('Check Status');
  await app.press(card(charged));
  await app.press('Completed');
  await app.press('Select');
  await app.pressTwice('Okay');
  await app.see('Your ticket has been issued.');
  await app.press('Close');
  await app.seeTimes('To Deliver', 2);
  await app.press('Select');
  await app.see('Please select transaction number');
  expect(await server.requests('intl_update_transaction')).toHaveLength(3);
});
