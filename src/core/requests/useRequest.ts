import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { showError, showQueryError } from '@/core/errors';
import type { AppState } from '@/core/store/store';
import { useIsMounted } from '@/core/useIsMounted';
import { type Outcome, run } from './run';
import type { Arguments, RequestDefinition, RequestState } from './table';

/**
 * `send` shows an error itself and then returns undefined; `attempt` returns the error to the
 * caller.
 */
export function useRequest<Body, Reply>(definition: RequestDefinition<Body, Reply>) {
  const [busy, setBusy] = useState(false);
  const calls = useRef({ sent: 0, running: 0 });
  const isMounted = useIsMounted();
  const onlyLastCounts = definition.kind === 'query' || definition.kind === 'check';

  async function attempt(...body: Arguments<Body>): Promise<Outcome<Reply>> {
    const counts = calls.current;
    const callNumber = counts.sent + 1;
    counts.sent = callNumber;
    counts.running += 1;
    setBusy(true);
    const outcome = await run(definition, ...body);
    counts.running -= 1;
    const isLast = callNumber === counts.sent;
    if (onlyLastCounts ? isLast : counts.running === 0) setBusy(false);
    return onlyLastCounts && !(isLast && isMounted()) ? {} : outcome;
  }

  async function send(...body: Arguments<Body>): Promise<Reply | undefined> {
    const { reply, error } = await attempt(...body);
    if (error) (definition.kind === 'query' ? showQueryError : showError)(error);
    return reply;
  }

  return { busy, send, attempt };
}

/** What a list needs to know about the query that loads it. */
export type QueryState = {
  busy?: boolean;
  error?: unknown;
  /** No alert has shown the error, so the list must show its text. */
  silent?: boolean;
  refetch?: () => void;
};

type QueryOptions = {
  /** Shows no alert after a failure; a `List` shows the error itself. */
  silent?: boolean;
  refetchOnFocus?: boolean;
};

type QueryArguments<Body> = [Body] extends [undefined]
  ? [options?: QueryOptions]
  : [options: QueryOptions & { body: Body | undefined }];

/**
 * Fetches data when the screen opens, when `body` changes and on `refetch`; not while `body` is
 * undefined. The last reply stays while `busy`, and after a failure if `body` is still the same.
 */
export function useQuery<Body, Reply>(
  definition: RequestDefinition<Body, Reply>,
  ...[argument]: QueryArguments<NoInfer<Body>>
) {
  const options: QueryOptions & { body?: Body } = argument ?? {};
  const { body, silent, refetchOnFocus } = options;
  const isEnabled = body !== undefined || !('body' in options);
  const [refetchCount, setRefetchCount] = useState(0);
  const queryKey = JSON.stringify([definition.slice, definition.name, body]);
  const fetchKey = isEnabled ? `${queryKey} ${refetchCount}` : undefined;
  const [last, setLast] = useState<{
    queryKey: string;
    fetchKey: string;
    outcome: Outcome<Reply>;
  }>();
  const { attempt } = useRequest(definition);

  const fetchAndStore = useEffectEvent(async (fetchKey: string) => {
    const outcome = await attempt(...([body] as Arguments<Body>));
    const { reply, error } = outcome;
    if (!reply && !error) return;
    // If only a refetch has failed, keep the data that is shown.
    const shown = last?.queryKey === queryKey ? last.outcome.reply : undefined;
    setLast({ queryKey, fetchKey, outcome: error ? { reply: shown, error } : outcome });
    if (error && !silent) showQueryError(error);
  });
  useEffect(() => {
    if (fetchKey) fetchAndStore(fetchKey);
  }, [fetchKey]);

  const navigation = useContext(NavigationContext);
  useEffect(() => {
    if (!refetchOnFocus || !navigation) return;
    // A screen also gains focus when it opens, which must not fetch twice.
    let wasLeft = false;
    const unsubscribes = [
      navigation.addListener('blur', () => {
        wasLeft = true;
      }),
      navigation.addListener('focus', () => wasLeft && setRefetchCount((count) => count + 1)),
    ];
    return () => {
      for (const unsubscribe of unsubscribes) unsubscribe();
    };
  }, [refetchOnFocus, navigation]);

  const busy = isEnabled && last?.fetchKey !== fetchKey;
  const { reply, error } = (isEnabled && last?.outcome) || {};
  return {
    reply,
    error: busy ? undefined : error,
    busy,
    silent,
    refetch: () => setRefetchCount((count) => count + 1),
  };
}

/** A request's state in the store, whichever screen has sent the request. */
export function useRequestState<Body, Reply>(definition: RequestDefinition<Body, Reply>) {
  const state = useSelector(
    (store: AppState) => store[definition.slice][definition.key],
  ) as RequestState;
  const hasReply = Object.keys(state.data ?? {}).length > 0;
  return { ...state, reply: hasReply ? definition.send.read(state.data) : undefined };
}
