/*
 * Tests chats between two members, each with an app of their own, so that what one sends can be
 * awaited on the other's screen. The helpers type and send messages or open the chat pages, and
 * the control call reads and writes stored documents directly, to compare them with the screen.
 * Several flows make requests fail, lose replies or hold them back, and then check that a message
 * is neither lost nor doubled. Those intercepts belong to one app's server handle and must be set
 * before the action they affect.
 */
import type { App } from './core/app';
import { expect, type FlowContext, flow } from './core/flow';
import { callControl } from './core/sandboxClient';

/**
 * Works on whichever conversation page is open and does not wait for delivery, so that callers can
 * test failures and several messages in a row.
 */
const sendMessage = async (app: App, text: string) => {
  await app.type('Enter message', text);
  await app.press('Send');
};

const openChats = async (app: App) => {
  await app.press('Show chats');
  await app.press('Chats');
};

/**
 * Leaves the sender on the conversation page, so callers can go on with sendMessage. It waits for
 * the last text only, and falls back to an empty string because at(-1) is undefined when no texts
 * are given.
 */
async function write({ app }: FlowContext, to: FlowContext, ...texts: string[]) {
  await app.open('MembersNavigator/NewChat');
  await app.type('Send to: Enter Regcode', to.member.regcode);
  for (const text of texts) await sendMessage(app, text);
  await app.see(texts.at(-1) ?? '');
}

/**
 * Without fields the call is used to read a document; with fields it writes one, as the archive
 * flow does to add a thread.
 */
const document = <T>(path: string, fields?: T) => callControl<T>('document', { path, fields });

/**
 * The flows expect "Ana Reyes Cruz" on screen, so the middle name comes from the member's defaults
 * and not from here.
 */
const ana = { member: { firstName: 'Ana', lastName: 'Cruz' } };
const ben = { member: { firstName: 'Ben', lastName: 'Lim' }, width: 360 };

flow('shows new messages at once to both members', ana, async (one) => {
  const { app, openAnotherApp, member } = one;
  const two = await openAnotherApp(ben);
  await openChats(app);
  await app.press('New message ');
  await app.see('You’re about to create a new conversation.');
  await app.type('Send to: Enter Regcode', two.member.regcode);
  await app.type('Enter message', '  Kumusta?  ');
  // Pressing twice must send one message. A double would turn the later unread count of 2 into 3
  // and show the text twice.
  await app.pressTwice('Send');

  await two.app.seeTimes(/^1$/, 2);
  await sendMessage(app, 'Did it arrive?');
  await two.app.press('Members');
  // This badge counts conversations, so it still shows 1 after a second message.
  await two.app.seeTimes(/^1$/, 1);
  await two.app.press('Chat');
  // The 2 counts unread messages in this conversation: "Kumusta?" and "Did it arrive?".
  await two.app.see('Ana Reyes Cruz', 'Did it arrive?', /^2$/, 'a few seconds ago');
  await two.app.press('Did it arrive?');
  await two.app.see(`Regcode: ${member.regcode}`, 'Kumusta?');
  await sendMessage(two.app, 'Yes, salamat!');
  await app.see('Yes, salamat!');

  await two.app.seeTimes('Kumusta?', 1);

  // The reader's badge stays when the writer opens the conversation again.
  await two.app.press('Back');
  await two.app.press(/Yes, salamat!/);
  await two.app.press('Back');
  await app.press('Back');
  await app.see('Ben Reyes Lim', /^1$/);
  // Opening the conversation as its reader is what clears the badge, here and on the page before
  // it.
  await app.press(/Yes, salamat!/);
  await app.press('Back');
  await app.seeNot(/^1$/);
  await app.press('Back');
  await app.see('Search services');
  await app.seeNot(/^1$/);
  // Polls because the stored count may change a moment after the screen does.
  await expect
    .poll(() => document(`Users/${member.regcode}`))
    .toMatchObject({ name: 'Ana Reyes Cruz', unseen_msg: 0 });
});

flow('refuses empty messages and unknown receivers', ana, async ({ app, server, member }) => {
  await app.open('MembersNavigator/NewChat');
  await app.press('Send');
  await app.see('This field is required.', 'You cannot send empty message');
  // Spaces and line breaks alone count as an empty message.
  await sendMessage(app, ' \n ');
  await app.see('You cannot send empty message');
  await app.type('Send to: Enter Regcode', member.regcode);
  await sendMessage(app, 'Hello');
  await app.see('You cannot send message to your regcode.');
  // The member's own code in lower case with extra characters must count as unknown, and not be
  // trimmed down to the member's own regcode, which would give the other message.
  await app.type('Send to: Enter Regcode', `${member.regcode.toLowerCase()}-é`);
  await app.press('Send');
  await app.see('No member found with this regcode.');
  await app.press('OK');
  await app.seeField('Enter message', 'Hello');
  await app.see('You’re about to create a new conversation.');
  // None of the refused attempts may have tried to store anything.
  expect(await server.requests('/documents/put')).toEqual([]);
});

flow('never shows a message as sent before it is stored', ana, async (one) => {
  const { app, server, openAnotherApp } = one;
  const two = await openAnotherApp(ben);
  await write(one, two, 'First');
  await two.app.open('MembersNavigator/Chat');
  await two.app.press('First');

  // The failed message must go back into the field and not appear in the conversation, so that
  // pressing Send again is enough.
  await two.server.interceptNext({ path: '/documents/put', status: 503 });
  await sendMessage(two.app, 'Second');
  await two.app.press('OK');
  await two.app.seeNot('Error!');
  await two.app.seeField('Enter message', 'Second');
  await two.app.seeNot('Second');

  // If the server's reply is lost, the app sends the message again without an error.
  await two.server.interceptNext({ path: '/documents/put', drop: 'reply' });
  await two.app.press('Send');
  await app.see('Second');
  await two.app.seeField('Enter message', '');

  // While this app is offline, "Third" is sent to it and "Fourth" fails and stays in its field.
  // Once it is online again, "Third" must arrive without a press.
  await app.offline();
  await sendMessage(two.app, 'Third');
  await sendMessage(app, 'Fourth');
  await app.press('OK');
  await app.offline(false);
  await app.see('Third');
  // Holding the read keeps the sending of "Fourth" unfinished while "Fifth" is sent. After the
  // release both must arrive.
  await server.interceptNext({ path: '/documents/read', delay: 'untilReleased' });
  await app.press('Send');
  await sendMessage(app, 'Fifth');
  await server.releaseRequests();
  await two.app.see('Fourth', 'Fifth');
  // The tuple type tells the compiler that a first thread exists; it does, because write has
  // already started the conversation.
  const { thread } = await document<{ thread: [string] }>(`Users/${two.member.regcode}`);
  // Messages that arrive in an open conversation count as read.
  const summary = { last_message: 'Fifth', count: 0 };
  await expect.poll(() => document(`Thread/${thread[0]}`)).toMatchObject(summary);
});

flow('sends a message only once after a lost reply', ana, async (one) => {
  const { app, server, openAnotherApp } = one;
  const two = await openAnotherApp(ben);
  await write(two, one, 'First');
  await app.open('MembersNavigator/NewChat');
  await app.type('Send to: Enter Regcode', two.member.regcode);
  // Entering the regcode of a known partner on the page for a new chat brings up the existing
  // conversation.
  await app.see('First');
  // "Second" is held on its way to storage, so "Third" is sent while the first message is still
  // pending.
  await server.interceptNext({ path: '/documents/put', delay: 'untilReleased' });
  await sendMessage(app, 'Second');
  await sendMessage(app, 'Third');
  // Enough time for the app to give up waiting. Both unsent texts then return to the field, joined
  // by a line break.
  await app.advanceTime(16);
  await app.see('We could not connect to the server. Please check your connection and try again.');
  await app.press('OK');
  await app.seeField('Enter message', 'Second\nThird');
  // Now "Second" is stored after all, although the app has reported a failure. The next Send must
  // deliver "Third" without adding "Second" again.
  await server.releaseRequests();
  await two.app.see('Second');
  await app.press('Send');
  await two.app.see('Third');
  await two.app.seeTimes('Second', 1);
  await app.seeField('Enter message', '');
});

flow('never overwrites a conversation with older data', ana, async (one) => {
  const { app, server, openAnotherApp } = one;
  const two = await openAnotherApp(ben);
  await write(two, one, 'First');
  await app.open('MembersNavigator/Chat');
  await app.press('First');
  // The app has now loaded the conversation with "First" as its newest message, which is the older
  // data that must not win later.
  await app.press('Back');
  await sendMessage(two.app, 'Second');
  await app.see('Second');
  // With the news held back, the opened conversation shows "First" but cannot load "Second". Going
  // back must therefore keep "Second" as the last message and its count at 1, both on screen and
  // in the stored thread.
  await server.interceptNext({ path: '/documents/news', delay: 'untilReleased', times: 9 });
  await app.press('Second');
  await app.see('First');
  await app.press('Back');
  await app.see('Second', /^1$/);
  const { thread } = await document<{ thread: [string] }>(`Users/${two.member.regcode}`);
  expect(await document(`Thread/${thread[0]}`)).toMatchObject({ last_message: 'Second', count: 1 });
});

flow('deletes messages for both members, and copies them', ana, async (one) => {
  const { app, openAnotherApp } = one;
  const two = await openAnotherApp(ben);
  await write(one, two, 'Wrong number', 'The right one');
  await app.press('Back');
  await app.open('MembersNavigator/Chat');
  await app.press(/The right one/);
  await two.app.open('MembersNavigator/Chat');
  await two.app.press(/The right one/);

  // A message that was received can be copied, but only its writer is offered the deletion.
  await two.app.longPress('The right one');
  await two.app.see('Copy', 'Cancel');
  await two.app.seeNot('Delete Chat');
  await two.app.press('Cancel');

  await app.longPress('The right one');
  await app.press('Copy');
  const copied = () => app.clipboard();
  await expect.poll(copied).toBe('The right one');
  // A refused deletion must leave the message in place; the loop below presses the same text
  // again.
  await one.server.interceptNext({ path: '/documents/update', status: 500 });
  await app.longPress('The right one');
  await app.press('Delete Chat');
  await app.see('This item cannot be remove.');
  await app.press('OK');

  for (const text of ['The right one', 'Wrong number']) {
    await app.longPress(text);
    await app.press('Delete Chat');
    await two.app.seeNot(text);
  }
  await two.app.see('Message removed.');
  await two.app.press('Back');
  await two.app.see('Message removed.');
  // Deleted messages must not leave an unread count behind.
  await two.app.seeNot(/^\d$/);
});

flow('archives a conversation until the next message', ana, async (one) => {
  const { app, openAnotherApp } = one;
  const two = await openAnotherApp(ben);
  await write(one, two, 'Hello');
  // Opens another page first, so that leaving the chats at the end can be seen to return to it.
  await two.app.press('Buy Load');
  await openChats(two.app);
  // The first attempt fails, and the conversation has to stay in the list for the second one.
  await two.server.interceptNext({ path: '/documents/update', status: 500 });
  await two.app.longPress('Hello');
  await two.app.press('Archive Conversation');
  await two.app.see('This item cannot be remove.');
  await two.app.press('OK');
  await two.app.longPress('Hello');
  await two.app.press('Archive Conversation');
  await two.app.seeNot('Hello');
  await sendMessage(app, 'Are you there?');
  await two.app.see('Are you there?');

  // The page for a new chat sends each message to every thread that the two members share.
  const { thread } = await document<{ thread: [string] }>(`Users/${two.member.regcode}`);
  const shared = await document<object>(`Thread/${thread[0]}`);
  const threadId = `${thread[0]}-2`;
  // Copies the thread under a second ID, so that the two members share two threads. The list must
  // then show the same text twice, and a new message must reach both.
  await document(`Thread/${threadId}`, { ...shared, threadId });
  await two.app.seeTimes(/^Are you there\?$/, 2);
  await sendMessage(app, 'Hello?');
  await two.app.seeTimes(/^Hello\?$/, 2);
  await two.app.press('Back');
  await two.app.see('Regular Load');
  await two.app.press('Hide chats');
  await two.app.press('Show chats');
});

flow('removes all messages from the phone at the logout', ana, async (one) => {
  const { app, server, openAnotherApp } = one;
  const two = await openAnotherApp(ben);
  await write(two, one, 'Psst');
  await app.see(/^1$/);
  await app.press('Menu');
  await app.press('Logout');
  await app.see('Login');
  const before = (await server.requests()).length;
  await sendMessage(two.app, 'Still there?');
  // Gives a repeated check for messages time to run. The other app has just sent one, so an empty
  // list shows that the logged-out app asks for nothing.
  await app.advanceTime(60);
  expect((await server.requests()).slice(before)).toEqual([]);
  expect(await app.savedStore()).not.toContain('Psst');
});

const longName = { member: { firstName: 'Maria Concepcion', lastName: 'Villanueva-Dimaculangan' } };

/**
 * The flow resizes the window and measures positions, which needs a browser that really lays out
 * the page.
 */
const measured = { ...longName, needsBrowser: 'layout' };

flow('keeps long texts and the newest message in view', measured, async (one) => {
  const two = await one.openAnotherApp(ben);
  const { app } = two;
  const story = 'We meet at the terminal at seven, and I bring the tickets for all. '.repeat(6);
  // The address contains 80 letters without a break, which could push the page wider than the
  // window.
  await write(one, two, story.trim(), `https://tickets.example/${'x'.repeat(80)}`);
  await app.open('MembersNavigator/Chat');
  await app.press(/tickets\.example/);
  await app.see('We meet at the terminal');

  // Leaves as much of the window as an open keyboard would.
  await app.page.setViewportSize({ width: 360, height: 420 });
  await sendMessage(app, 'See you there');
  await one.app.see('See you there');
  // A long draft can make the field grow, and it must not push the newest message or the Send
  // button out of view.
  await app.type('Enter message', story);
  await app.screenshot('keyboard open');
  for (const part of [
    app.page.getByText('See you there', { exact: true }),
    app.page.getByRole('button', { name: 'Send' }),
  ]) {
    // An element without a box gets zeros, and then y > 0 fails instead of the check passing
    // unnoticed.
    const { x = 0, y = 0, width = 0, height = 0 } = (await part.last().boundingBox()) ?? {};
    expect([y > 0, x + width <= 360, y + height <= 420]).toEqual([true, true, true]);
  }
});
