/*
 * Runs the outbox without a renderer: React, the session number and the alert are replaced, so a
 * call of `screen()` simply reads the current state of one screen. `write` types a draft and sends
 * it, recording attempts in `ids` and successes in `delivered`; `failAfter` lets such a send fail
 * once further steps have run. The tests check where failed texts return to, when a message id is
 * used again, and that a logout cuts off replies that are still pending.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { alert } from '@/platform/alert';
import { useOutbox as screenAt } from './outbox';
import type { ChatMessageRecord } from './records';

/**
 * Vitest moves the `vi.mock` calls above the imports, so the object that a factory reads must be
 * hoisted too.
 */
const session = vi.hoisted(() => ({ count: 0 }));
vi.mock('@/core/store/store', () => ({ sessionNumber: () => session.count }));
vi.mock('@/platform/alert', () => ({ alert: vi.fn() }));
vi.mock('react', () => ({
  // Without effects, the cleanup that clears a screen's draft does not run between two calls of
  // `screen()`.
  useEffect: () => {},
  useSyncExternalStore: (_: unknown, read: () => unknown) => read(),
}));

const screen = () => screenAt('NewChat');
const delivered: string[] = [];
const ids: string[] = [];

beforeEach(() => {
  // A new session number stands for another login; the last test uses the same step as its logout.
  session.count += 1;
  delivered.length = 0;
  ids.length = 0;
  vi.mocked(alert).mockClear();
});

function write(regcode: string, text: string, line: Promise<unknown> = Promise.resolve()) {
  // The receiver goes first, because setting a text in an empty field clears the unsent text of
  // the receiver chosen at that moment. Both must precede `send`, which ignores a message that
  // differs from the trimmed draft.
  screen().setDraft({ regcode });
  screen().setDraft({ text });
  screen().send({
    receiver: regcode,
    message: { message: text, messageId: `${text} ${Math.random()}` } as ChatMessageRecord,
    deliver: ({ message, messageId }) => {
      // The id is noted before `line` settles, so failed attempts are in `ids` but not in
      // `delivered`.
      ids.push(messageId);
      return line.then(() => delivered.push(`${regcode}: ${message}`));
    },
  });
}

/** Sends a message to Ben that fails only after `meanwhile` has run. */
async function failAfter(meanwhile: () => void) {
  write('BEN', 'for Ben', Promise.reject({ message: 'No line.' }));
  meanwhile();
  // The timer fires after the pending promise callbacks, so the failure has been handled by then.
  await new Promise((resolve) => setTimeout(resolve));
}

test('failed texts return to the field together, before newly typed text', async () => {
  await failAfter(() => {
    // The first message is still on its way, so this one waits in the queue and comes back without
    // having been tried.
    write('BEN', 'more');
    screen().setDraft({ text: 'typed' });
  });
  expect(screen().draft).toEqual({ regcode: 'BEN', text: 'for Ben\nmore\ntyped' });
  expect(delivered).toEqual([]);
});

test('a returned text is sent again as the same message, and only once', async () => {
  await failAfter(() => write('BEN', 'more'));
  // The first round is split into "for Ben" with its old id and "more" with a new one. That uses
  // up the remembered failure, so "for Ben" in the second round counts as a new message.
  for (const text of ['for Ben\nmore', 'for Ben']) {
    write('BEN', text);
    await new Promise((resolve) => setTimeout(resolve));
  }
  expect(delivered).toEqual(['BEN: for Ben', 'BEN: more', 'BEN: for Ben']);
  expect(ids[1]).toBe(ids[0]);
  // Four attempts were made: the failed one, its retry with the same id, "more", and the second
  // "for Ben". That leaves three different ids.
  expect(new Set(ids).size).toBe(3);
});

test('a failed text returns to the empty fields of its screen', async () => {
  await failAfter(() => screen().setDraft({ regcode: '', text: '' }));
  expect(screen().draft).toEqual({ regcode: 'BEN', text: 'for Ben' });
});

test.each([
  ['has sent to', () => write('MARIA', 'for Maria'), '', ['MARIA: for Maria']],
  ['writes to', () => screen().setDraft({ regcode: 'MARIA', text: 'Hi' }), 'Hi', []],
])('a text stays with its receiver when the member %s another', async (_, step, text, sent) => {
  await failAfter(step);
  expect(screen().draft).toEqual({ regcode: 'MARIA', text });
  expect(delivered).toEqual(sent);
  expect(vi.mocked(alert).mock.calls).toEqual([['Error!', expect.stringContaining('to BEN')]]);

  // An unsent text shows up only in an empty field, so "Hi" has to go before the receiver changes
  // back.
  screen().setDraft({ text: '' });
  screen().setDraft({ regcode: 'BEN' });
  expect(screen().draft.text).toBe('for Ben');
  // The unsent text is found by the exact code, so "BEN2" does not show what belongs to "BEN".
  screen().setDraft({ regcode: 'BEN2' });
  expect(screen().draft.text).toBe('');

  // Typing into the field takes over the unsent text, so it does not appear again once the message
  // is sent.
  write('BEN', 'for Ben');
  expect(screen().draft.text).toBe('');
});

test.each([
  ['fails', () => Promise.reject({ message: 'No line.' })],
  ['is sent', () => Promise.resolve()],
])('the next member sees nothing of a message that %s after the logout', async (_, reply) => {
  write('BEN', 'for Ben', reply());
  // The reply is handled in a later microtask, so the session has already changed when
  // `deliverAll` compares the outboxes and stops.
  session.count += 1;
  await new Promise((resolve) => setTimeout(resolve));
  expect(screen()).toMatchObject({ draft: { regcode: '', text: '' }, sent: [] });
  expect(alert).not.toHaveBeenCalled();
});
