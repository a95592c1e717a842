import { useEffect } from 'react';
import { showError } from '@/core/errors';
import { Followed, useFollowed } from '@/core/followed';
import { perVisit } from '@/core/perVisit';
import type { ChatMessageRecord } from './records';

/** What stands in the fields of a screen that sends messages. */
type Draft = { regcode: string; text: string };

export type Letter = {
  /** The screen that it was written on. */
  place: string;
  receiver: string;
  message: ChatMessageRecord;
  deliver: () => Promise<unknown>;
  isStored: boolean;
};

type State = { drafts: Record<string, Draft>; letters: readonly Letter[] };

const outbox = perVisit(() => new Followed<State>({ drafts: {}, letters: [] }));

const empty: Draft = { regcode: '', text: '' };

function setDraft(place: string, change: Partial<Draft>) {
  const { drafts, letters } = outbox().read();
  outbox().write({
    drafts: { ...drafts, [place]: { ...empty, ...drafts[place], ...change } },
    letters,
  });
}

const isWaiting = (letter: Letter) => !letter.isStored;

/** Letters leave one after the other; when one fails, those behind it go back as well. */
async function deliverAll() {
  const box = outbox();
  for (let next = box.read().letters.find(isWaiting); next; ) {
    const { deliver, message } = next;
    const error = await deliver().then(
      () => undefined,
      (reason) => ({ reason }),
    );
    if (box !== outbox()) return;
    const { drafts, letters } = box.read();
    if (error) {
      box.write({ drafts, letters: letters.filter((each) => each.isStored) });
      letters.filter(isWaiting).reverse().forEach(giveBack);
      return showError(error.reason);
    }
    const isStored = (each: Letter) => each.isStored || each.message === message;
    box.write({ drafts, letters: letters.map((each) => ({ ...each, isStored: isStored(each) })) });
    next = box.read().letters.find(isWaiting);
  }
}

/** The text stands in its box again, before what was typed since. */
function giveBack({ place, receiver, message }: Letter) {
  const typed = outbox().read().drafts[place]?.text;
  const text = typed ? `${message.message}\n${typed}` : message.message;
  setDraft(place, { regcode: receiver, text });
}

function send(letter: Omit<Letter, 'isStored'>) {
  const { drafts, letters } = outbox().read();
  const isBusy = letters.some(isWaiting);
  outbox().write({ drafts, letters: [...letters, { ...letter, isStored: false }] });
  setDraft(letter.place, { text: '' });
  if (!isBusy) deliverAll();
}

/** The fields of a screen that sends messages, and what it has sent. */
export function useOutbox(place: string) {
  const { drafts, letters } = useFollowed(outbox());
  // What was typed goes with the screen; what fails after that waits for its return.
  useEffect(() => () => setDraft(place, empty), [place]);
  return {
    draft: drafts[place] ?? empty,
    setDraft: (change: Partial<Draft>) => setDraft(place, change),
    send: (letter: Omit<Letter, 'isStored' | 'place'>) => send({ ...letter, place }),
    sent: letters.filter((letter) => letter.place === place),
  };
}
