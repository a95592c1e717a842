import { parseJson } from '@/core/api/http';
import { selectSessionPair } from '@/core/session';
import { keepText } from '@/core/store/saving';
import { getState, subscribe } from '@/core/store/store';
import { alert } from '@/platform/alert';
import { readText } from '@/platform/storage';

/** What a member is told of a payment whose end no screen could show. */
type Note = { member: string; text: string };

const place = 'corvane-payment';
const underWay = new Set<Note>();
let untold: Note[] = [];

export const payer = () => selectSessionPair(getState())?.regcode ?? '';

const save = () => keepText(place, JSON.stringify([...untold, ...underWay]));

function tell() {
  const own = untold.filter(({ member }) => member === payer());
  if (own.length === 0) return;
  untold = untold.filter((note) => !own.includes(note));
  save();
  for (const text of new Set(own.map((note) => note.text))) alert('Your last payment', text);
}

/**
 * Keeps `text` on the phone, should the app end before the answer. Gives the function that ends the
 * note: with `news` where the member has logged out meanwhile, who alone will read it.
 */
export function openNote(text = '') {
  const note = { member: payer(), text };
  underWay.add(note);
  save();

  return function close(news?: string) {
    underWay.delete(note);
    if (news) untold.push({ ...note, text: news });
    tell();
    // A page that is being closed breaks its requests off first, but gets no more time than that.
    setTimeout(save);
  };
}

/** From the start on: a member who is logged in, or logs in, reads the notes that wait. */
export async function tellOfLeftPayments() {
  const saved = parseJson((await readText(place).catch(() => '')) ?? '');
  if (Array.isArray(saved)) untold.push(...saved);
  subscribe(tell);
  tell();
}
