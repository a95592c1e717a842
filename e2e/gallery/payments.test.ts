import { readFile } from 'node:fs/promises';
import type { App } from '../core/app';
import { expect, flow } from '../core/flow';

const sendOtp = '/v2-otp/sendotptransactions';
const verifyOtp = '/v2-otp/validateotptransactions';
const resendByEmail = '/v2-email-otp/ResendEmailOtpTransaction';

flow('confirms a payment once, with the accepted OTP', {}, async ({ app, server }) => {
  await app.open('Gallery');
  await app.press('Dialogs');
  await app.press('Pay with a code');

  await server.interceptNext({
    path: sendOtp,
    status: 400,
    body: { code: 400, message: 'No codes today.' },
  });
  await app.press('MOBILE');
  await app.see('No codes today.');
  await app.press('OK');
  await app.press('MOBILE');
  await app.see('Mobile Validation', 'Resend OTP (60s)');

  await app.press('Submit Code');
  await app.see('Enter a OTP Code');
  await app.type('Code', ' ');
  await app.press('Submit Code');
  await app.see('Enter OTP code.');
  await app.press('OK');
  await app.type('Code', '111111');
  await app.press('Submit Code');
  await app.see('Code does not match');
  await app.seeField('Code', '111111');

  await server.interceptNext({ path: verifyOtp, drop: 'reply' });
  await app.type('Code', '222222');
  await app.press('Submit Code');
  await app.see('We could not connect to the server.');
  await app.press('OK');

  await app.advanceTime(60);
  await app.press('Resend OTP');
  await app.see('Resend OTP (60s)');
  await app.type('Code', '123456');
  await app.pressTwice('Submit Code');
  await app.see('Paid with 123456');
  const [resent] = await server.requests('/v2-otp/resendotptransactions');
  const attempts = await server.requests(verifyOtp);
  expect(attempts.map(({ fields }) => fields.inputCode)).toEqual(['111111', '222222', '123456']);
  expect(new Set([resent, ...attempts].map((each) => each?.fields.id)).size).toBe(1);
  expect(await app.savedStore()).not.toMatch(/Secret#1|123456/);
});

flow('pays nothing after the OTP dialog was closed', {}, async ({ app, server }) => {
  await app.open('Gallery');
  await app.press('Dialogs');
  await app.press('Pay with a code');
  await app.press('MOBILE');
  await app.see('Resend OTP (60s)');
  await app.advanceTime(20);
  await server.interceptNext({ path: verifyOtp, delay: 'untilReleased' });
  await app.type('Code', '123456');
  await app.press('Submit Code');
  await app.back();
  await app.see('Nothing was paid');
  await server.releaseRequests();

  await app.press('Pay with a code');
  await app.press('EMAIL');
  await app.see('Email Validation', 'Resend OTP (60s)');
  await app.advanceTime(60);
  const full = { code: 400, message: 'Your mailbox is full.' };
  await server.interceptNext({ path: resendByEmail, body: full, delay: 'untilReleased' });
  await app.press('Resend OTP');
  await app.press('Dismiss');
  await server.releaseRequests();
  await app.press('Pay with a code');
  await app.press('Dismiss');
  await app.seeNot('Paid with');
});

flow(
  'asks for an OTP by SMS if the server requires it',
  {
    member: { smsBeforeTransfers: true },
  },
  async ({ app, server, openAnotherApp }) => {
    await app.open('Gallery');
    await app.press('Dialogs');
    await app.press('Check by SMS');
    await app.see('to continue the transaction.');
    await app.press('Resend OTP');
    await app.type('Code', '123456');
    await app.press('Submit Code');
    await app.see('Transfer may go on');

    const fault = { path: '/user-2fa/transaction_sendOTP', status: 503 };
    await server.interceptNext(fault);
    await app.press('Check by SMS');
    await app.see('SERVER ERROR! PLEASE TRY AGAIN LATER');
    await app.press('OK');
    await server.interceptNext({ ...fault, delay: 'untilReleased' });
    await app.press('Check by SMS');
    await expect.poll(() => server.requests(fault.path)).toHaveLength(3);
    await app.back();
    await server.releaseRequests();
    await app.press('Reports');
    await app.press('Home');

    const { app: other } = await openAnotherApp();
    await other.open('Gallery');
    await other.press('Dialogs');
    await other.press('Check by SMS');
    await other.see('Transfer may go on');
  },
);

flow('answers a question only when a button is pressed', {}, async ({ app }) => {
  await app.open('Gallery');
  await app.press('Dialogs');
  await app.press('Question');
  await app.back();
  await app.seeNot('Are you sure you want to cancel?');
  await app.inBrowser(async (page) => {
    await app.press('Question');
    await app.see('Are you sure you want to cancel?');
    await page.keyboard.press('Escape');
    await app.seeNot('Are you sure you want to cancel?');
  });
  await app.seeNot('Cancelled');
  await app.press('Question');
  await app.pressTwice('Yes');
  await app.advanceTime(3);
  await app.see('Cancelled');
  await app.seeTimes('Cancelled', 1);

  await app.press('Picture');
  await app.inBrowser(async ({ mouse }) => {
    await mouse.move(200, 300);
    await mouse.wheel(0, -300);
  });
  await app.screenshot('zoomed');
  await app.press('Close');

  await app.press('Alerts');
  await app.see('First');
  await app.press('OK');
  await app.see('Second');
  await app.press('OK');
});

flow('clears the selection of a list when the tab changes', {}, async ({ app }) => {
  await app.open('Gallery');
  await app.press('PickList');
  await app.press('Next');
  await app.see('Please select load');
  await app.press('OK');
  await app.press('PHP 10 SMART 10');
  await app.press('GLOBE');
  await app.press('SMART');
  await app.press('Next');
  await app.see('Please select load');
  await app.press('OK');
  await app.press('PHP 10 SMART 10');
  await app.press('Next');
  await app.see('SMART 10');
  await app.press('OK');

  await app.press('SearchList');
  await app.type('Search', 'globe 2500');
  await app.see('GLOBE 25000');
  await app.type('Search', 'x');
  await app.see('No results found.');
});

/** The share of pixels that differ clearly, from 0 to 1, after both pictures are scaled down. */
const difference = (app: App, pictures: Buffer[]) =>
  app.page.evaluate(
    async (texts) => {
      const [one, other] = await Promise.all(
        texts.map(async (text) => {
          const file = await (await fetch(`data:image/png;base64,${text}`)).blob();
          const print = new OffscreenCanvas(200, 300).getContext('2d');
          print?.drawImage(await createImageBitmap(file), 0, 0, 200, 300);
          return print?.getImageData(0, 0, 200, 300).data.filter((_, index) => index % 4 === 0);
        }),
      );
      const far = one?.filter((red, index) => Math.abs(red - (other?.[index] ?? 0)) > 60);
      return (far?.length ?? Number.NaN) / (200 * 300);
    },
    pictures.map((picture) => picture.toString('base64')),
  );

flow('saves a receipt and shares it', {}, async ({ app }) => {
  await app.open('Gallery');
  await app.press('Receipt');
  await app.press('Download');
  await app.see('You can now view your receipt in your gallery');
  await app.press('OK');
  await expect.poll(() => app.downloads()).toBe(1);
  expect(await app.share('Share')).toBe('picture: A copy of receipt');
});

const inBrowser = { needsBrowser: 'pictures' };

flow('saves a receipt without its buttons, or shows an error', inBrowser, async ({ app }) => {
  await app.open('Gallery');
  await app.press('Receipt');
  const download = app.page.waitForEvent('download');
  await app.press('Download');
  expect((await download).suggestedFilename()).toBe('Corvane KZR0000123456.png');
  await app.see('You can now view your receipt in your gallery');
  await app.press('OK');

  // The saved receipt looks like the one on the screen, fonts included.
  const card = app.page.getByText('Buy load completed!').locator('xpath=../../..');
  const saved = 'e2e/pictures/gallery/saved-receipt.png';
  await (await download).saveAs(saved);
  const clip = (await card.boundingBox()) ?? undefined;
  const pictures = [await readFile(saved), await app.page.screenshot({ clip })];
  expect(await difference(app, pictures)).toBeLessThan(0.015);

  await app.page.evaluate(() => {
    HTMLCanvasElement.prototype.toDataURL = () => {
      throw new Error('No room for pictures.');
    };
  });
  await app.press('Download');
  await app.see('Failed to save image to gallery. Please try again.');
  await app.press('OK');
  await app.see('New Transaction', 'Download', 'Share');
  await app.press('Tap here to return home');
  await app.seeNot('Tap here to return home');
});

flow('shows the other kinds of receipt and status pages', {}, async ({ app }) => {
  await app.open('Gallery');
  await app.press('Other receipt');
  await app.see('Booking Pending', 'Itinerary');
  expect(await app.texts(/ No\. \w-/)).toEqual(['ECOC No. E-77', 'Reference No. R-1042']);
  await app.seeNot('•');
  expect(await app.share('Share')).toBe('Reference No. R-1042');
  await app.press('StatusPage');
  await app.see('PROCESSING', 'PHP 1,500.00');
  await app.press('Go to home page');
  await app.see('Search services');
});

flow('pays twice on the same page after checking "My Wallet"', {}, async ({ app }) => {
  await app.open('Gallery');
  await app.press('Checkout');
  await app.see('Available Payment Methods');
  await app.seeNot('Place Order');
  await app.press('My Wallet');
  await app.see('FREE', 'Php 201.5');
  for (const _ of [1, 2]) {
    await app.seeField('Transaction Password', '');
    await app.type('Transaction Password', 'Secret#1');
    await app.press('Place Order');
    await app.type('Code', '123456');
    await app.press('Submit Code');
    await app.see('The sample is paid.');
    await app.press('OK');
  }
  await app.screenshot('checkout');
  await app.press('Cancel');
  await app.press('No');
  await app.press('Cancel');
  await app.press('Yes');
  await app.see('Search services');
});
