import { flow } from './core/flow';

flow('checks fields that follow each other, and several forms at once', {}, async ({ app }) => {
  await app.open('Gallery');
  await app.see('Php 15.00', 'SGD 0.0235', 'Pasig', 'Makati');
  await app.press('Stay');
  await app.press('Book');
  await app.see('Notice', 'Please pick the last day.');
  await app.press('OK');

  const year = new Date().getFullYear() + 1;
  await app.pickDay('Check-In', `${year}-03-10`);
  await app.pickDay('Check-Out', `${year}-03-11`);
  await app.choose('Room', 'Deluxe Sea view');
  await app.press('More Guests');
  await app.press('More Guests');
  await app.type('Guest 2', 'Ben');
  await app.press('Book');
  await app.see('This field is required.');
  await app.picture('guests');
  await app.type('Guest 1', 'Ana');
  await app.press('Fewer Guests');
  await app.press('Book');
  await app.see(`Room 2 until ${year}-03-11 for Ana, Ben`);
  await app.press('OK');
  await app.press('Room');
  await app.see('Garden view');
  await app.picture('options');
});

flow('lists in groups and columns, under a header that stays', {}, async ({ app }) => {
  await app.open('Gallery');
  await app.press('Groups');
  await app.press(/^GLOBE 10/);
  await app.see('You pressed GLOBE 10');
  await app.press('OK');

  await app.press('Grid');
  await app.see('Gold card');
  await app.picture('grid');
  await app.type('Search', 'nothing');
  await app.see('Nothing was found.');
  await app.seeField('Search', 'nothing');
  await app.type('Search', 'card');
  await app.press(/Silver card/);
  await app.see('You pressed Silver card');
});
