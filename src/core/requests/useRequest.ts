import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { showError } from '@/core/errors';
import type { AppState } from '@/core/store/store';
import { useIsMounted } from '@/core/useIsMounted';
import { type Outcome, run } from './run';
import type { Arguments, RequestDefinition, RequestState } from './table';

/**
 * Sends a request from a screen. `send` shows an error itself and then returns undefined; `attempt`
 * returns the error to the caller.
 */
export function useRequest<Body, Reply>(definition: RequestDefinition<Body, Reply>) {
  const [busy, setBusy] = useState(false);
  const calls = useRef({ made: 0, open: 0 });
  const isMounted = useIsMounted();
  const isQuestion = definition.kind === 'query' || definition.kind === 'check';

  async function attempt(...body: Arguments<Body>): Promise<Outcome<Reply>> {
    const own = calls.current;
    const turn = own.made + 1;
    own.made = turn;
    own.open += 1;
    setBusy(true);
    const outcome = await run(definition, ...body);
    own.open -= 1;
    const isLast = turn === own.made;
    if (isQuestion ? isLast : own.open === 0) setBusy(false);
    return isQuestion && !(isLast && isMounted()) ? {} : outcome;
  }

  async function send(...body: Arguments<Body>): Promise<Reply | undefined> {
    const { reply, error } = await attempt(...body);
    if (error) showError(error);
    return reply;
  }

  return { busy, send, attempt };
}

/** What a list needs to know about the query that loads it. */
export type QueryState = {
  busy?: boolean;
  error?: unknown;
  /** The member has not seen the error. */
  silent?: boolean;
  refetch?: () => void;
};

type QueryOptions = {
  /** Shows no alert after a failure; a `List` shows the error itself. */
  silent?: boolean;
  refetchOnFocus?: boolean;
};

type Question<Body> = [Body] extends [undefined]
  ? [options?: QueryOptions]
  : [options: QueryOptions & { body: Body | undefined }];

/**
 * Fetches data when the screen opens, when `body` changes and on `refetch`; not while `body` is
 * undefined. The last reply stays while `busy`, and after a failure if `body` is still the same.
 */
export function useQuery<Body, Reply>(
  definition: RequestDefinition<Body, Reply>,
  ...[given]: Question<NoInfer<Body>>
) {
  const options: QueryOptions & { body?: Body } = given ?? {};
  const { body, silent, refetchOnFocus } = options;
  const isDue = body !== undefined || !('body' in options);
  const [round, setRound] = useState(0);
  const subject = JSON.stringify([definition.slice, definition.name, body]);
  const question = isDue ? `${subject} ${round}` : undefined;
  const [last, setLast] = useState<{
    subject: string;
    question: string;
    outcome: Outcome<Reply>;
  }>();
  const { attempt } = useRequest(definition);

  const put = useEffectEvent(async (question: string) => {
    const outcome = await attempt(...([body] as Arguments<Body>));
    const { reply, error } = outcome;
    if (!reply && !error) return;
    // If only a refetch has failed, keep the data that is shown.
    const shown = last?.subject === subject ? last.outcome.reply : undefined;
    setLast({ subject, question, outcome: error ? { reply: shown, error } : outcome });
    if (error && !silent) showError(error);
  });
  useEffect(() => {
    if (question) put(question);
  }, [question]);

  const screen = useContext(NavigationContext);
  useEffect(() => {
    if (!refetchOnFocus || !screen) return;
    // A screen also gains focus when it opens, which must not fetch twice.
    let wasLeft = false;
    const stops = [
      screen.addListener('blur', () => {
        wasLeft = true;
      }),
      screen.addListener('focus', () => wasLeft && setRound((count) => count + 1)),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [refetchOnFocus, screen]);

  const busy = isDue && last?.question !== question;
  const { reply, error } = (isDue && last?.outcome) || {};
  return {
    reply,
    error: busy ? undefined : error,
    busy,
    silent,
    refetch: () => setRound((count) => count + 1),
  };
}

/** A request's state in the store, for screens that did not send it themselves. */
export function useRequestState<Body, Reply>(definition: RequestDefinition<Body, Reply>) {
  const state = useSelector(
    (store: AppState) => store[definition.slice][definition.key],
  ) as RequestState;
  const hasReply = Object.keys(state.data ?? {}).length > 0;
  return { ...state, reply: hasReply ? definition.send.read(state.data) : undefined };
}
