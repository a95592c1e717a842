/*
 * Stores the chat between a home's owner and other members as documents under chats/, keyed by
 * their time number. Sent messages are checked against the schema and the home's owner before
 * store files them; answers made by a test go straight to store. Reading filters the same
 * documents, in time order, for those the member sent or received.
 */
import { findDocuments, getDocument, setDocument } from '../core/documents.ts';
import { refuse } from '../core/refusal.ts';
import { documents, testControl } from '../core/routes.ts';
import type { Fields } from '../core/services.ts';
import { exactly, matching, object, text, wholeNumber } from '../core/validators.ts';
import { propertyOf } from './homes.ts';
import { ownRegcode } from './validators.ts';

/**
 * sent_time has two forms: after a yyyy-mm-dd date the hour runs to 19 without a leading zero, as
 * in 9:05:00; with hours 20 to 23 the date may be any text without spaces.
 */
const message = object({
  id: matching(/^[\da-f-]{36}$/, 'must be a UUID'),
  sender_name: text,
  sender_regcode: ownRegcode,
  date_sent: matching(
    /^\w{3}-\d\d-\d{4} \d\d:\d\d:\d\d [ap]m$/,
    'must be like "Jan-31-2026 09:30:00 am"',
  ),
  message: String,
  receiver_name: text,
  receiver_regcode: text,
  property_id: wholeNumber,
  property_name: text,
  time: wholeNumber,
  flag: exactly(1),
  position: ownRegcode,
  sent_time: matching(
    /^\d{4}-\d\d-\d\d 1?\d:\d\d:\d\d$|^\S+ 2[0-3]:\d\d:\d\d$/,
    'must be a date and a time',
  ),
});

const all = () => findDocuments({ collection: 'chats', order: 'time' });

function store(fields: Fields & { time: number }) {
  // A message sent again with the same id is dropped. If other messages hold the slot, time goes
  // up by 1 until one is free: with 100 and 101 taken, the message is stored at 102 and its time
  // field says 102.
  let { time } = fields;
  for (; getDocument(`chats/${time}`); time += 1)
    if (getDocument(`chats/${time}`)?.id === fields.id) return;
  setDocument(`chats/${time}`, { ...fields, time });
}

export default [
  documents('messages', { schema: { of: ownRegcode } }, ({ body }) =>
    all().filter((each) => each.sender_regcode === body.of || each.receiver_regcode === body.of),
  ),
  documents('message', { schema: { message } }, ({ body: { message } }) => {
    // The schema ties sender_regcode to the member, so someone who doesn't own the home can write
    // to its owner alone.
    const parties = [message.sender_regcode, message.receiver_regcode];
    if (!parties.includes(propertyOf(message.property_id).regcode_owner))
      refuse('The sender or the receiver must own the property.', 403);
    store(message);
  }),

  /** Lets a test answer the member's last message as the person who received it. */
  testControl('rentals/answer', { schema: { message: text } }, ({ member, body }) => {
    const last =
      all().findLast((each) => each.sender_regcode === member.regcode) ??
      refuse('The member has not sent a message yet.');
    // The new id keeps store from dropping the answer as a repeat. The old time is already taken,
    // so the answer moves to the next free slot after the message.
    store({
      ...last,
      id: crypto.randomUUID(),
      time: Number(last.time),
      message: body.message,
      sender_name: last.receiver_name,
      sender_regcode: last.receiver_regcode,
      position: last.receiver_regcode,
      receiver_name: last.sender_name,
      receiver_regcode: last.sender_regcode,
    });
  }),
];
