/*
 * Checks that a thread's summary catches up with a sent message when database calls fail or
 * overlap. The mocked `read` and `update` work on one `thread` object, so a test can run the real
 * actions and then look at what the database would hold.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { alert } from '@/platform/alert';
import { newMessage, refreshThreadSummary, sendToThread } from './chatActions';
import { chatDocuments } from './database';
import type { ChatMessageRecord, ChatThreadRecord } from './records';

vi.mock('@/platform/alert', () => ({ alert: vi.fn() }));
vi.mock('./database', () => ({ chatDocuments: { read: vi.fn(), put: vi.fn(), update: vi.fn() } }));

const { read, put, update } = vi.mocked(chatDocuments);
let message: ChatMessageRecord;
const newSummary = {
  last_message: 'Hello',
  last_message_by: 'ANA',
  count: 1,
  receiver_delete: 'false',
};
let thread: ChatThreadRecord;

beforeEach(() => {
  vi.resetAllMocks();
  // A new id for each test gives a new path, so the paths that `chatActions` remembers from
  // earlier tests don't matter and `store` goes straight to `put`.
  message = newMessage('Hello', 'ANA', []);
  thread = {
    threadId: 't',
    receiver_regcode: 'BEN',
    last_chat_date: 1,
    last_message_by: 'BEN',
    count: 0,
    receiver_delete: 'true',
  } as ChatThreadRecord;
  // A copy, so that a thread read before an update keeps its old values, as with a real database.
  read.mockImplementation(async () => ({ ...thread }));
  update.mockImplementation(async (_, fields) => void Object.assign(thread, fields));
});

test.each([
  ['read', read],
  ['update', update],
])('the receiver sees a new message even if one %s of the thread fails', async (_, call) => {
  // Only the first call fails. `sendToThread` then reads the thread again, finds its date 1 older
  // than the message, and updates the summary from that.
  call.mockRejectedValueOnce({ code: 503 });
  await sendToThread('t', message);
  expect(thread).toMatchObject(newSummary);
  expect(alert).not.toHaveBeenCalled();
});

test('a failed summary is reported, and corrected when the sender opens the thread again', async () => {
  // Two failures use up both the first update and the second one after rereading, so the alert
  // appears. The update by `refreshThreadSummary` is the third and succeeds.
  update.mockRejectedValueOnce({ code: 503 }).mockRejectedValueOnce({ code: 503 });
  await sendToThread('t', message);
  expect(alert).toHaveBeenCalledOnce();
  await refreshThreadSummary(thread, [message], 'ANA');
  expect(thread).toMatchObject(newSummary);
});

test('a message that appears while it is being sent counts once', async () => {
  // Runs the refresh while the message is still being stored, as a live listener could. It must
  // return early, or `update` would be called twice.
  put.mockImplementation(() => refreshThreadSummary(thread, [message], 'ANA'));
  await sendToThread('t', message);
  expect(update).toHaveBeenCalledOnce();
});
