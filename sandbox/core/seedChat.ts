/*
 * Fills the chat's documents with a conversation between two members. `seedChat` first adds the
 * thread to both users' lists, then writes each message and, after it, the thread's summary.
 */
import { getDocument, setDocument } from './documents.ts';
import type { Member } from './members.ts';

type Line = { by: Member; text: string; minutesAgo: number };

const nameOf = (member: Member) => `${member.firstName} ${member.middleName} ${member.lastName}`;

/** Writes a conversation as the two phones would have saved it, with the last message unread. */
export function seedChat(sender: Member, receiver: Member, lines: Line[]) {
  // The sender's code comes first, so swapping the two members gives another thread.
  const threadId = `${sender.regcode}-${receiver.regcode}`;
  for (const member of [sender, receiver]) {
    const { regcode } = member;
    const known = getDocument(`Users/${regcode}`)?.thread ?? [];
    const thread = [...(known as string[]), threadId];
    setDocument(`Users/${regcode}`, { regcode, name: nameOf(member), thread, unseen_msg: 0 });
  }
  // Lines must run from oldest to newest, because each one writes the summary again and the last
  // one stays. Without lines, the users list a thread for which nothing is written here.
  lines.forEach(({ by, text, minutesAgo }, index) => {
    const content = { sender_regcode: by.regcode, message: text, isHidden: 'false' };
    const date = Date.now() - minutesAgo * 60_000;
    const messageId = `${threadId}-${index}`;
    setDocument(`Thread/${threadId}/messages/${messageId}`, { ...content, messageId, date });
    setDocument(`Thread/${threadId}`, {
      threadId,
      members: [sender.regcode, receiver.regcode],
      sender_regcode: sender.regcode,
      sender_name: nameOf(sender),
      receiver_regcode: receiver.regcode,
      receiver_name: nameOf(receiver),
      last_chat_date: date,
      last_message: text,
      last_message_by: by.regcode,
      count: 1,
      notif: 1,
    });
  });
}
