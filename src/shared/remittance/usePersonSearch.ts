import { useRef, useState } from 'react';
import type { ApiError } from '@/core/api/http';
import { recordsIn } from '@/core/api/recordsIn';
import { isSessionError, showError } from '@/core/errors';
import { useOnFocus } from '@/core/navigation/hooks';
import type { Arguments, RequestDefinition } from '@/core/requests/table';
import { useRequest } from '@/core/requests/useRequest';
import { isNotFound } from './people';

export type PersonSearch<Person> = {
  /** The people found. Undefined before the first reply, after an error and after `clear`. */
  people?: readonly Person[];
  /** Why the last search has failed, unless an alert has shown it. */
  error?: ApiError;
  chosen?: Person;
  choose: (person: Person) => void;
  busy: boolean;
  /** Repeats the last search. */
  refetch: () => void;
};

/**
 * If `definition` is a `query`, only the last search counts, so `find` may be called at each
 * keystroke. Then set `silent`, which shows errors in the list: alerts would interrupt the typing.
 */
export function usePersonSearch<Body, Reply, Person>(
  definition: RequestDefinition<Body, Reply>,
  peopleIn: (reply: Reply) => readonly Person[] | null | undefined,
  { silent = false } = {},
) {
  const { attempt } = useRequest(definition);
  const [busy, setBusy] = useState(false);
  const [people, setPeople] = useState<readonly Person[]>();
  const [silentError, setSilentError] = useState<ApiError>();
  const [chosen, setChosen] = useState<Person>();
  const isSearching = useRef(false);
  const lastBody = useRef<Arguments<Body>>(undefined);

  async function find(...body: Arguments<Body>) {
    lastBody.current = body;
    isSearching.current = true;
    setBusy(true);
    setChosen(undefined);
    const { reply, error } = await attempt(...body);
    if (!isSearching.current || (!reply && !error)) return;
    setBusy(false);
    // Clear the selection, because an earlier result may have been selected while the request was
    // running.
    setChosen(undefined);
    setSilentError(undefined);
    if (error && !isNotFound(error)) {
      setPeople(undefined);
      if (silent && !isSessionError(error.code)) return setSilentError(error);
      return showError(error);
    }
    const found = reply && peopleIn(reply);
    setPeople(recordsIn(found));
  }

  /** `clear` also ignores the reply of a search that is still running. */
  function clear({ keepSelection = false } = {}) {
    isSearching.current = false;
    setBusy(false);
    setPeople(undefined);
    setSilentError(undefined);
    if (!keepSelection) setChosen(undefined);
  }

  const refetch = () => {
    if (lastBody.current) find(...lastBody.current);
  };

  // The member may come back after registering the person who was not found.
  useOnFocus(() => {
    if (silentError || people?.length === 0) refetch();
  });

  const choose = (person: Person) => setChosen(person);
  return { people, error: silentError, chosen, choose, busy, refetch, find, clear };
}
