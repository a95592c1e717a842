import { documentAt, findDocuments, keepDocument } from '../core/documents.ts';
import { matching, record, text, wholeNumber } from '../core/kinds.ts';
import { refuse } from '../core/refusal.ts';
import { control, documents } from '../core/routes.ts';
import type { Fields } from '../core/services.ts';
import { propertyOf } from './homes.ts';
import { exactly, self } from './kinds.ts';

const message = record({
  id: matching(/^[\da-f-]{36}$/, 'must have an id'),
  sender_name: text,
  sender_regcode: self,
  date_sent: matching(/^\w{3}-\d\d-\d{4} \d\d:\d\d:\d\d [ap]m$/, 'must have a date'),
  message: String,
  receiver_name: text,
  receiver_regcode: text,
  property_id: wholeNumber,
  property_name: text,
  time: wholeNumber,
  flag: exactly(1),
  position: self,
  sent_time: matching(
    /^\d{4}-\d\d-\d\d 1?\d:\d\d:\d\d$|^\S+ 2[0-3]:\d\d:\d\d$/,
    'must have a time',
  ),
});

const all = () => findDocuments({ collection: 'chats', order: 'time' });

function store(fields: Fields & { time: number }) {
  let { time } = fields;
  for (; documentAt(`chats/${time}`); time += 1)
    if (documentAt(`chats/${time}`)?.id === fields.id) return;
  keepDocument(`chats/${time}`, { ...fields, time });
}

export default [
  documents('messages', { takes: { of: self } }, ({ body }) =>
    all().filter((each) => each.sender_regcode === body.of || each.receiver_regcode === body.of),
  ),
  documents('message', { takes: { message } }, ({ body: { message } }) => {
    const parties = [message.sender_regcode, message.receiver_regcode];
    if (!parties.includes(propertyOf(message.property_id).regcode_owner))
      refuse('Neither of the two owns this property.', 403);
    store(message);
  }),

  /** The owner answers the member's last message; no screen does that. */
  control('rentals/answer', { takes: { message: text } }, ({ member, body }) => {
    const last =
      all().findLast((each) => each.sender_regcode === member.regcode) ??
      refuse('The member has written nothing.');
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
