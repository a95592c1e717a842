import { useEffect } from 'react';
import type { ApiError } from '@/core/api/http';
import { errorText, showError } from '@/core/errors';
import { ObservableValue, useObservableValue } from '@/core/ObservableValue';
import { perSession } from '@/core/perSession';
import type { ChatMessageRecord } from './records';

/** `regcode` is the receiver's account code. */
type Draft = { regcode: string; text: string };

export type OutgoingMessage = {
  /** The screen where the message was written: "NewChat" or a thread's id. */
  screen: string;
  receiver: string;
  message: ChatMessageRecord;
  deliver: (message: ChatMessageRecord) => Promise<unknown>;
  isStored?: boolean;
};

type State = {
  drafts: Record<string, Draft>;
  messages: readonly OutgoingMessage[];
  /** Texts that failed after the member had chosen another receiver, by `conversationKey`. */
  unsentTexts: Record<string, string>;
  /**
   * The last failed message from each screen to each receiver. The server may have stored it, so a
   * retry uses the same id.
   */
  failed: Record<string, ChatMessageRecord | undefined>;
};

const outbox = perSession(
  () => new ObservableValue<State>({ drafts: {}, messages: [], unsentTexts: {}, failed: {} }),
);

const updateState = (part: Partial<State>) => outbox().set({ ...outbox().get(), ...part });

const empty: Draft = { regcode: '', text: '' };

const conversationKey = (screen: string, receiver: string) => `${screen}/${receiver}`;

/** If the text field is empty, it shows the text that could not be sent to this receiver. */
function draftAt({ drafts, unsentTexts }: State, screen: string): Draft {
  const { regcode, text } = drafts[screen] ?? empty;
  return { regcode, text: text || (unsentTexts[conversationKey(screen, regcode)] ?? '') };
}

function setDraft(screen: string, part: Partial<Draft>) {
  const { drafts, unsentTexts } = outbox().get();
  const before = drafts[screen] ?? empty;
  const draft = { ...before, ...part };
  const takesOver = part.text !== undefined && before.text === '';
  updateState({
    drafts: { ...drafts, [screen]: draft },
    unsentTexts: takesOver
      ? { ...unsentTexts, [conversationKey(screen, draft.regcode)]: '' }
      : unsentTexts,
  });
}

const isWaiting = ({ isStored }: OutgoingMessage) => !isStored;

/**
 * Sends messages one by one. If one fails, the next ones from the same screen to the same receiver
 * also go back to the text field.
 */
async function deliverAll() {
  const currentOutbox = outbox();
  for (let next = firstWaiting(); next; next = firstWaiting()) {
    const sent = next;
    const failure = await sent.deliver(sent.message).then(
      () => undefined,
      (error: unknown) => ({ error }),
    );
    // Stop after a logout, because the outbox now belongs to the next member.
    if (currentOutbox !== outbox()) return;
    if (failure) {
      const { error } = failure;
      showError(restoreDraft(sent) ? error : withRetryHint(error, sent.receiver));
    } else {
      const { messages } = currentOutbox.get();
      updateState({
        messages: messages.map((each) => (each === sent ? { ...each, isStored: true } : each)),
      });
    }
  }
}

const firstWaiting = () => outbox().get().messages.find(isWaiting);

const joinLines = (...texts: (string | undefined)[]) => texts.filter(Boolean).join('\n');

/**
 * Puts unsent texts back into their text field, before anything typed since. If the screen has
 * another receiver by now, saves them in `unsentTexts` and returns false.
 */
function restoreDraft({ screen, receiver, message }: OutgoingMessage): boolean {
  const state = outbox().get();
  const isBack = (each: OutgoingMessage) =>
    isWaiting(each) && each.screen === screen && each.receiver === receiver;
  const texts = state.messages.filter(isBack).map(({ message }) => message.message);
  const key = conversationKey(screen, receiver);
  updateState({
    messages: state.messages.filter((each) => !isBack(each)),
    failed: { ...state.failed, [key]: message },
  });

  const { regcode, text } = draftAt(state, screen);
  const fits = regcode === receiver || (regcode === '' && text === '');
  if (fits) {
    setDraft(screen, { regcode: receiver });
    setDraft(screen, { text: joinLines(...texts, draftAt(outbox().get(), screen).text) });
  } else
    updateState({
      unsentTexts: { ...state.unsentTexts, [key]: joinLines(state.unsentTexts[key], ...texts) },
    });
  return fits;
}

const withRetryHint = (error: unknown, receiver: string) => ({
  code: (error as ApiError | undefined)?.code,
  message: `${errorText(error)}\n\nYour message to ${receiver} was not sent. Enter the regcode again to restore it.`,
});

/**
 * The messages to send. If the text begins with the one that failed last, that part keeps its old
 * id, and the lines below it become a new message.
 */
function partsOf({ message }: OutgoingMessage, failed?: ChatMessageRecord): ChatMessageRecord[] {
  if (!failed || !`${message.message}\n`.startsWith(`${failed.message}\n`)) return [message];
  const { messageId, message: text } = failed;
  const rest = message.message.slice(text.length).trim();
  const added = { ...message, message: rest, date: message.date + 1 };
  return [{ ...message, messageId, message: text }, ...(rest ? [added] : [])];
}

function send(outgoing: OutgoingMessage) {
  // Ignore a second press that comes before the text field is emptied.
  const typed = draftAt(outbox().get(), outgoing.screen).text;
  if (typed.trim() !== outgoing.message.message) return;
  const isBusy = firstWaiting();
  const { messages, failed } = outbox().get();
  const key = conversationKey(outgoing.screen, outgoing.receiver);
  const parts = partsOf(outgoing, failed[key]).map((message) => ({ ...outgoing, message }));
  updateState({ messages: [...messages, ...parts], failed: { ...failed, [key]: undefined } });
  setDraft(outgoing.screen, { text: '' });
  if (!isBusy) deliverAll();
}

/** `sent` includes messages that are still on their way. */
export function useOutbox(screen: string) {
  const state = useObservableValue(outbox());
  // Leaving the screen clears its draft. Messages that fail later are in the draft on the next
  // visit.
  useEffect(() => () => setDraft(screen, empty), [screen]);
  return {
    draft: draftAt(state, screen),
    setDraft: (part: Partial<Draft>) => setDraft(screen, part),
    send: (outgoing: Omit<OutgoingMessage, 'screen'>) => send({ ...outgoing, screen }),
    sent: state.messages.filter((outgoing) => outgoing.screen === screen),
  };
}
