import { useRef, useState } from 'react';
import { recordsIn } from '@/core/api/recordsIn';
import { showError } from '@/core/errors';
import type { Arguments, RequestDefinition } from '@/core/requests/table';
import { useRequest } from '@/core/requests/useRequest';
import { isNotFound } from './people';

export type PersonSearch<Person> = {
  /** The people found. Undefined before the first reply, after an error and after `clear`. */
  people?: readonly Person[];
  chosen?: Person;
  choose: (person: Person) => void;
  busy: boolean;
};

/**
 * If `definition` is a `query`, only the last search counts, so `find` may be called at each
 * keystroke.
 */
export function usePersonSearch<Body, Reply, Person>(
  definition: RequestDefinition<Body, Reply>,
  peopleIn: (reply: Reply) => readonly Person[] | null | undefined,
) {
  const { attempt } = useRequest(definition);
  const [busy, setBusy] = useState(false);
  const [people, setPeople] = useState<readonly Person[]>();
  const [chosen, setChosen] = useState<Person>();
  const isSearching = useRef(false);

  async function find(...body: Arguments<Body>) {
    isSearching.current = true;
    setBusy(true);
    setChosen(undefined);
    const { reply, error } = await attempt(...body);
    if (!isSearching.current || (!reply && !error)) return;
    setBusy(false);
    // Clear the selection, because an earlier result may have been selected while the request was
    // running.
    setChosen(undefined);
    if (error && !isNotFound(error)) {
      setPeople(undefined);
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
    if (!keepSelection) setChosen(undefined);
  }

  return { people, chosen, choose: (person: Person) => setChosen(person), busy, find, clear };
}
