import { isRecord, parseJson, patience } from '@/core/api/http';
import { selectSessionPair } from '@/core/session';
import { keepText } from '@/core/store/saving';
import { getState, subscribe } from '@/core/store/store';
import { alert, allRead } from '@/platform/alert';
import { pause } from '@/platform/pause';
import { readText } from '@/platform/storage';

/** A payment, from its first request until its member has read how it ended. */
export type Note = {
  member: string;
  /** The rows that take no further payment before its end. */
  locks: string[];
  /** When the last of them was sent. */
  since: number;
  /** What the member is told, should the app end now. */
  text: string;
  state: 'open' | 'untold' | 'told';
};

const place = 'corvane-payment';
let notes: Note[] = [];

let ended = 0;

/** Counts the payments that came to an end: a list of payments from before the last one is out of date. */
export const endedPayments = () => ended;

export const payer = () => selectSessionPair(getState())?.regcode ?? '';

/** Whether this member waits for the outcome of another payment of the row than their `own`. */
export const isUnderWay = (lock: string, own?: Note) =>
  notes.some((note) => note !== own && note.member === payer() && note.locks.includes(lock));

function save() {
  notes = notes.filter((note) => note.state !== 'told' || note.locks.length > 0);
  keepText(place, JSON.stringify(notes));
}

export function open(member: string, text: string, locks: string[] = []): Note {
  const note: Note = { member, locks, since: Date.now(), text, state: 'open' };
  notes.push(note);
  save();
  return note;
}

export function change(note: Note, changes: Partial<Note>) {
  Object.assign(note, changes);
  // A page that is being closed breaks its requests off first, but gets no more time than that.
  pause(0).then(save);
}

/** `isShown`: a screen tells it, and it only waits to be read. Else its member is told, now or after the next login. */
export async function close(note: Note, isShown: boolean, until: Promise<unknown> = pause(0)) {
  ended += 1;
  change(note, { locks: [], state: isShown ? 'open' : 'untold' });
  if (!isShown) return tell();
  // The screen shows it right after this.
  await until;
  await forget([note]);
}

/** While the member pays on a page inside the app: what they read should app or session end there. Gives its end. */
export function noteUntil(text: string) {
  const note = open(payer(), text);
  return () => {
    if (note.state === 'open') change(note, { state: 'told' });
  };
}

/** The end of a payment that was given up: it takes the place of what its member has not read yet. */
export function tellLate(given: Note, text: string) {
  const isUnread = given.state !== 'told' && given.locks.length === 0;
  const note = isUnread ? given : open(given.member, text);
  note.text = text;
  close(note, false);
}

async function forget(read: Note[]) {
  await allRead();
  // A logout meanwhile has taken the screen away.
  for (const note of read) if (note.state === 'open') note.state = 'told';
  save();
}

async function tell() {
  const member = payer();
  // The page that was to tell of it has closed with its member's session.
  for (const note of notes)
    if (note.state === 'open' && note.locks.length === 0 && note.member !== member)
      note.state = 'untold';
  const own = notes.filter((note) => note.state === 'untold' && note.member === member);
  if (own.length === 0) return;
  for (const note of own) note.state = 'open';
  for (const { text } of own) alert('Your last payment', text);
  await forget(own);
}

/** From the start on: a member who is logged in, or logs in, reads the notes that wait. */
export async function tellOfLeftPayments() {
  const saved = parseJson((await readText(place).catch(() => '')) ?? '');
  const left = (Array.isArray(saved) ? saved : []).filter(isRecord) as Note[];
  for (const { locks = [], state, ...kept } of left) {
    const note: Note = { ...kept, locks, state: state === 'told' ? 'told' : 'untold' };
    notes.push(note);
    // The clock may have been moved meanwhile.
    const rest = Math.min(note.since + patience - Date.now(), patience);
    setTimeout(() => change(note, { locks: [] }), rest);
  }
  subscribe(tell);
  tell();
}
