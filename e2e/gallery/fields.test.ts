import { expect, type FlowContext, flow } from '../core/flow';

async function openForm({ app }: FlowContext) {
  await app.see('Home');
  await app.open('Gallery');
  await app.press('Form');
  await app.see('Birthdate');
}

const isFocused = ({ app }: FlowContext, name: string) =>
  app.inBrowser((page) =>
    page.waitForFunction(
      (wanted) => document.activeElement?.getAttribute('aria-label') === wanted,
      name,
    ),
  );

/**
 * Runs in the page. Records whether a field is locked, because even a brief lock closes a phone's
 * keyboard.
 */
function recordLocks() {
  const note = () => {
    document.body.dataset.locked = 'yes';
  };
  new MutationObserver(note).observe(document, { subtree: true, attributeFilter: ['readonly'] });
}

flow('fills in a form by touch and shows what is missing', {}, async (window) => {
  const { app } = window;
  await openForm(window);
  await app.inBrowser((page) => page.evaluate(recordLocks));
  await app.press('Submit');
  await app.see('This field is required.');
  await isFocused(window, 'First Name');
  await app.inBrowser(async (page) => {
    expect(await page.evaluate(() => document.body.dataset.locked)).toBeUndefined();
  });

  await app.type('First Name', 'José-2');
  await app.type('Last Name', 'Peña');
  await app.type('Email Address', 'jose@mail');
  await app.type('Mobile Number', '+63 917 123 4567');
  await app.pickDate('Birthdate', '1952-02-29');
  await app.choose('Region', 'Metro Manila');
  await app.choose('City', 'Pasig');
  await app.choose('Region', 'Central Visayas');
  await app.type('Amount', 'PHP 1,250.999');
  await app.press('Submit');
  await app.see('Invalid Email');

  await app.type('Email Address', 'jose@mail.com');
  await app.choose('City', 'Tagbilaran');
  await app.press('Submit');
  await app.see('Jose Peña', '9171234567', '1952-02-29', 'Tagbilaran, Central Visayas');
  await app.see('PHP 1,250.99');
});

flow('fills in a form by keyboard alone', { needsBrowser: 'keyboard' }, async (window) => {
  const { app } = window;
  await openForm(window);
  const keys = async (...names: string[]) => {
    for (const name of names) await app.page.keyboard.press(name);
  };
  await app.type('First Name', 'Ana');
  await keys('Enter');
  await app.page.keyboard.type('Cruz');
  await keys('Enter');
  await app.page.keyboard.type('ana@mail.com');
  await keys('Enter');
  await app.page.keyboard.type('09171234567');

  await keys('Tab', 'Enter');
  await app.page.getByRole('listbox', { name: 'Year' }).focus();
  await app.page.keyboard.type('1990');
  await app.see(/1990$/);
  await app.screenshot('date wheels');
  await keys('Tab', 'Enter');

  await isFocused(window, 'Birthdate');
  await keys('Tab', 'Enter');
  await app.see('Select Region');
  await app.page.waitForFunction(() => document.activeElement?.role === 'listbox');
  await keys('ArrowDown', 'ArrowDown', 'ArrowDown', 'Enter');
  await isFocused(window, 'Region');
  await keys('Tab', 'Enter');
  await app.see('Select City');
  await keys('Escape');
  await isFocused(window, 'City');
});

flow('raises a sheet of options by its header', {}, async (window) => {
  const { app } = window;
  await openForm(window);
  await app.press('Fields');
  await app.press('Security Question');
  await app.see('Who was your first teacher?');
  await app.drag('Select Security Question', { y: -200 });
  // On the phone, this fails while the sheet is low.
  await app.scroll('Who was your first teacher?', 10);
});

flow('raises a sheet of options again for another search', {}, async (window) => {
  const { app } = window;
  await openForm(window);
  await app.press('Fields');
  await app.press('Country code');
  await app.type('Search Country', 'united');
  await app.see('United Arab Emirates');
  await app.drag('Select Country', { y: 200 });
  // This raises the sheet only if the drag has taken the focus from the field.
  await app.type('Search Country', 'united a');
  await app.scroll('United Arab Emirates', 10);
  await app.press('United Arab Emirates');
  await app.see('+971');
});

const needsDragging = { needsBrowser: 'dragging' };

flow('drags a sheet of options up and down', needsDragging, async (window) => {
  const { app } = window;
  await openForm(window);
  await app.press('Fields');
  await app.press('Country code');
  const topOf = async (name: string) =>
    (await app.page.getByRole('heading', { name }).boundingBox())?.y ?? 0;
  const top = () => topOf('Select Country');
  const drag = async (from: number, to: number) => {
    await app.page.mouse.move(200, from);
    await app.page.mouse.down();
    await app.page.mouse.move(200, to, { steps: 5 });
    await app.page.mouse.up();
  };
  const low = await top();
  await drag(low + 150, low - 100);
  await expect.poll(top).toBeLessThan(200);
  await drag(150, 500);
  await expect.poll(top).toBe(low);

  // Another window takes the focus during a drag.
  await app.page.mouse.move(200, low + 150);
  await app.page.mouse.down();
  await app.page.mouse.move(200, low + 100, { steps: 5 });
  await app.page.evaluate(() => dispatchEvent(new Event('blur')));
  await app.page.mouse.up();
  await app.type('Search Country', 'united a');
  await app.press('United Arab Emirates');
  await app.seeNot('Select Country');
  await app.see('+971');

  // The sheet of a short list rises less far, and its header can still drag it down.
  await app.press('Security Question');
  const questionsTop = () => topOf('Select Security Question');
  const lowest = await questionsTop();
  await drag(lowest + 100, lowest - 100);
  await expect.poll(questionsTop).toBeLessThan(lowest - 50);
  await drag((await questionsTop()) + 5, lowest + 100);
  await expect.poll(questionsTop).toBe(lowest);

  // On the phone, a sheet stands above the keyboard. Only its header still drags it down.
  await drag(lowest + 100, lowest - 100);
  await app.page.getByRole('dialog').evaluate((dialog) => {
    dialog.style.bottom = '300px';
  });
  const raised = await questionsTop();
  await drag(raised + 150, raised + 250);
  expect(await questionsTop()).toBe(raised);
  await drag(raised + 5, raised + 200);
  await expect.poll(questionsTop).toBe(lowest - 300);
  await app.press('Back');

  // A window that is turned may have no room for two positions. The list must still scroll.
  await app.press('Country code');
  await app.see('Select Country');
  await app.page.setViewportSize({ width: 390, height: 330 });
  await expect.poll(top).toBeLessThan(150);
  const chosen = app.page.getByRole('option', { name: 'United Arab Emirates' });
  const chosenTop = async () => (await chosen.boundingBox())?.y ?? 0;
  const before = await chosenTop();
  await app.drag('United Arab Emirates', { y: -60 });
  await expect.poll(chosenTop).toBeLessThan(before - 20);
});
