import { formatDateTime } from '@/core/dates';
import type { Bubble } from '@/shared/chat/MessageList';
import type { OutgoingMessage } from '@/shared/chat/outbox';
import type { ChatMessageRecord } from '@/shared/chat/records';
import { isRemoved, REMOVED } from '@/shared/chat/rules';

const bubble = (message: ChatMessageRecord, regcode: string): Bubble => ({
  id: message.messageId,
  text: isRemoved(message) ? REMOVED : message.message,
  time: formatDateTime(isRemoved(message) ? message.deleted_date : message.date),
  isOwn: message.sender_regcode === regcode,
  isSeen: message.seen === 'seen',
  isRemoved: isRemoved(message),
});

export function bubbles(
  messages: ChatMessageRecord[],
  sent: OutgoingMessage[],
  regcode: string,
): Bubble[] {
  const storedIds = new Set(messages.map(({ messageId }) => messageId));
  const own = sent.filter(({ message }) => !storedIds.has(message.messageId));
  return [
    ...messages.map((message) => bubble(message, regcode)),
    ...own.map(({ message, isStored }) => ({
      ...bubble(message, regcode),
      isSending: !isStored,
    })),
  ];
}

export const textError = (text: string) =>
  text.trim() === '' ? 'You cannot send empty message' : undefined;
