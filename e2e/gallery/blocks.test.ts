import { flow } from '../core/flow';

flow('validates dependent fields and several forms at once', {}, async ({ app }) => {
  await app.open('Gallery');
  await app.see('Php 15.00', 'SGD 0.0235', 'Pasig', 'Makati');
  await app.press('Stay');
  await app.press('Book');
  await app.see('Notice', 'Please pick the last day.');
  await app.press('OK');

  const year = new Date().getFullYear() + 1;
  await app.pickDate('Check-In', `${year}-03-10`);
  await app.pickDate('Check-Out', `${year}-03-11`);
  await app.choose('Room', 'Deluxe Sea view');
  await app.press('More Guests');
  await app.press('More Guests');
  await app.type('Guest 2', 'Ben');
  await app.press('Book');
  await app.see('This field is required.');
  await app.screenshot('guests');
  await app.type('Guest 1', 'Ana');
  await app.press('Fewer Guests');
  await app.press('Book');
  await app.see(`Room 2 until ${year}-03-11 for Ana, Ben`);
  await app.press('OK');
  await app.press('Room');
  await app.see('Garden view');
  await app.screenshot('options');
});

flow('shows lists with custom rows, columns and a fixed header', {}, async ({ app }) => {
  await app.open('Gallery');
  await app.press('List');
  await app.press(/^GLOBE 10/);
  await app.see('You pressed GLOBE 10');
  await app.press('OK');

  await app.press('PictureGrid');
  await app.see('Gold card');
  await app.screenshot('grid');
  await app.type('Search', 'nothing');
  await app.see('No results found.');
  await app.seeField('Search', 'nothing');
  await app.type('Search', 'card');
  await app.press(/Silver card/);
  await app.see('You pressed Silver card');
});

flow('types on the keypad and swipes through pictures', {}, async ({ app }) => {
  await app.open('Gallery');
  await app.press('Keypad');
  for (const key of ['1', '0', 'Point', '5', '7', 'Delete', '9']) await app.press(key);
  await app.see('PHP 10.59');
  await app.screenshot('keypad');

  await app.press('Dialogs');
  await app.press('Picture');
  await app.see('1/3');
  await app.press('Next picture');
  await app.see('2/3');
  await app.screenshot('second page');
  await app.inBrowser(async ({ mouse }) => {
    await mouse.move(300, 300);
    await mouse.down();
    await mouse.move(100, 310, { steps: 5 });
    await mouse.up();
    await app.see('3/3');
    await app.press('Previous picture');
  });
  await app.press('Previous picture');
  await app.see('1/3');
});

flow('reports whether a link opened and when the member returns', {}, async ({ app }) => {
  await app.open('Gallery');
  await app.press('Dialogs');
  await app.press('Outside page');
  await app.see('The page opened');
  await app.returnToForeground();
  await app.see('Welcome back');
  await app.refuseLinks();
  await app.press('Outside page');
  await app.see('We could not open this link.');
  await app.press('OK');
  await app.see('No page opened');
});

flow('moves the thumbs of a range slider', { needsBrowser: 'dragging' }, async ({ app }) => {
  await app.open('Gallery');
  await app.press('Keypad');
  const thumb = app.page.getByRole('slider', { name: 'Lowest' });
  await thumb.hover();
  const { x = 0, y = 0 } = (await thumb.boundingBox()) ?? {};
  await app.page.mouse.down();
  await app.page.mouse.move(x + 161, y, { steps: 5 });
  await app.see('₱ 5000', 'From 0 to 10000');
  await app.screenshot('dragged');
  await app.page.mouse.up();
  await app.see('From 5000 to 10000');
});
