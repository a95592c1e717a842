/*
 * Tests the chat rules on one fixed thread, in which Ana is the sender and Ben has two messages to
 * read. The tables change a few thread fields or the list of messages and name the expected
 * readers or summary fields. For `summaryChange` the expected object holds just the fields that
 * differ from the thread, so an empty object means that nothing has to be written.
 */
import { expect, test } from 'vitest';
import type { ChatMessageRecord, ChatThreadRecord } from './records';
import { isArchived, isThreadUnread, otherMember, summaryChange } from './rules';

/** Ana has written to Ben twice. */
const thread: ChatThreadRecord = {
  threadId: 't',
  members: ['ANA', 'BEN'],
  sender_regcode: 'ANA',
  sender_name: 'Ana',
  receiver_regcode: 'BEN',
  receiver_name: 'Ben',
  last_chat_date: 2,
  last_message: 'two',
  last_message_by: 'ANA',
  count: 2,
  notif: 1,
};

/**
 * The text also serves as the id, so messages in one list need different texts.
 */
const messageFrom = (date: number, sender_regcode: string, message: string): ChatMessageRecord => ({
  messageId: message,
  date,
  message,
  sender_regcode,
  isHidden: 'false',
});
/**
 * The rules go by `isHidden`; the date of deletion plays no part in them.
 */
const removed = (message: ChatMessageRecord): ChatMessageRecord => ({
  ...message,
  isHidden: 'true',
  deleted_date: 9,
});

// The last writer is never a reader, whatever the count. Archiving has no influence either: Ben
// still has unread messages in a thread he has archived.
test.for<[string, Partial<ChatThreadRecord>, string[]]>([
  ['new messages', {}, ['BEN']],
  ['an archived thread', { receiver_delete: 'true' }, ['BEN']],
  ['an answer', { last_message_by: 'BEN', count: 1 }, ['ANA']],
  ['read messages', { count: 0 }, []],
])('%s: unread only for the other member', ([, change, readers]) => {
  const unread = thread.members.filter((code) => isThreadUnread({ ...thread, ...change }, code));
  expect(unread).toEqual(readers);
});

const one = messageFrom(1, 'ANA', 'one');
const two = messageFrom(2, 'ANA', 'two');
const answer = messageFrom(3, 'BEN', 'answer');
/**
 * The date and the last writer are missing here because they stay as they were when no visible
 * message is left.
 */
const gone = { last_message: 'Message removed.', count: 0 };

// When Ana sees Ben's answer, the newest message is not hers, so date, text and writer change and
// the count falls from 2 to 0. When she deletes "two", the newest visible message is her own
// "one"; the writer stays the same and the count stays 2, so just date and text change.
test.for<[string, string, ChatMessageRecord[], Partial<ChatThreadRecord>]>([
  ['the reader looks', 'BEN', [one, two], { count: 0 }],
  ['the writer looks', 'ANA', [one, two], {}],
  ['there is no message yet', 'BEN', [], {}],
  [
    'the reader has replied',
    'ANA',
    [one, two, answer],
    { last_chat_date: 3, last_message: 'answer', last_message_by: 'BEN', count: 0 },
  ],
  [
    'the writer has deleted the newest message',
    'ANA',
    [one, removed(two)],
    { last_chat_date: 1, last_message: 'one' },
  ],
  ['the writer has deleted all', 'ANA', [removed(one), removed(two)], gone],
  ['the reader opens a thread without messages', 'BEN', [removed(one), removed(two)], gone],
])('the summary when %s', ([, viewer, messages, change]) => {
  expect(summaryChange(thread, messages, viewer)).toEqual(change);
});

test('each member sees the other one, and has their own archive', () => {
  expect(otherMember(thread, 'ANA')).toEqual({ regcode: 'BEN', name: 'Ben' });
  expect(otherMember(thread, 'BEN')).toEqual({ regcode: 'ANA', name: 'Ana' });
  // Ben is the thread's receiver, so this flag is his. Ana's flag is missing, which counts as
  // "false".
  const archived = { ...thread, receiver_delete: 'true' } as const;
  expect(thread.members.filter((code) => isArchived(archived, code))).toEqual(['BEN']);
});
