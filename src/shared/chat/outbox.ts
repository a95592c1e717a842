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
  isStored?: boolean;
};

type State = { drafts: Record<string, Draft>; letters: readonly Letter[] };

const outbox = perVisit(() => new Followed<State>({ drafts: {}, letters: [] }));

const change = (part: Partial<State>) => outbox().write({ ...outbox().read(), ...part });

const empty: Draft = { regcode: '', text: '' };

function setDraft(place: string, part: Partial<Draft>) {
  const { drafts } = outbox().read();
  change({ drafts: { ...drafts, [place]: { ...empty, ...drafts[place], ...part } } });
}

const isWaiting = ({ isStored }: Letter) => !isStored;

/** Letters leave one after the other. When one fails, those behind it come back with it. */
async function deliverAll() {
  const own = outbox();
  for (let next = firstWaiting(); next; next = firstWaiting()) {
    const sent = next;
    try {
      await sent.deliver();
    } catch (error) {
      if (own !== outbox()) return;
      giveBack();
      return showError(error);
    }
    const { letters } = own.read();
    change({
      letters: letters.map((each) => (each === sent ? { ...each, isStored: true } : each)),
    });
  }
}

const firstWaiting = () => outbox().read().letters.find(isWaiting);

/** The texts stand in their boxes again, before what was typed since. */
function giveBack() {
  const { letters } = outbox().read();
  change({ letters: letters.filter((each) => each.isStored) });
  for (const { place, receiver, message } of letters.filter(isWaiting).reverse()) {
    const typed = outbox().read().drafts[place]?.text;
    setDraft(place, {
      regcode: receiver,
      text: [message.message, typed].filter(Boolean).join('\n'),
    });
  }
}

function send(letter: Letter) {
  // A second press can come before the screen has emptied its box.
  const typed = outbox().read().drafts[letter.place]?.text ?? '';
  if (typed.trim() !== letter.message.message) return;
  const isBusy = firstWaiting();
  change({ letters: [...outbox().read().letters, letter] });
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
    setDraft: (part: Partial<Draft>) => setDraft(place, part),
    send: (letter: Omit<Letter, 'place'>) => send({ ...letter, place }),
    sent: letters.filter((letter) => letter.place === place),
  };
}
