import { useRef, useState } from 'react';
import { recordsIn } from '@/core/api/recordsIn';
import { showError } from '@/core/errors';
import type { Arguments, RequestDefinition } from '@/core/requests/table';
import { useRequest } from '@/core/requests/useRequest';
import { isNotFound } from './people';

export type PersonSearch<Person> = {
  /** Nothing before the first answer, and after a failure. */
  people?: readonly Person[];
  chosen?: Person;
  choose: (person: Person) => void;
  busy: boolean;
};

/**
 * The people that a `query` finds, and the one who is chosen among them; `PersonPicker` draws both.
 * `find` may be called at each keystroke: the last search counts, and each clears the choice.
 */
export function usePersonSearch<Body, Reply, Person>(
  definition: RequestDefinition<Body, Reply>,
  peopleIn: (reply: Reply) => readonly Person[] | null | undefined,
) {
  const { attempt } = useRequest(definition);
  const [busy, setBusy] = useState(false);
  const [people, setPeople] = useState<readonly Person[]>();
  const [chosen, setChosen] = useState<Person>();
  const isWanted = useRef(false);

  async function find(...body: Arguments<Body>) {
    isWanted.current = true;
    setBusy(true);
    setChosen(undefined);
    const { reply, error } = await attempt(...body);
    if (!isWanted.current || (!reply && !error)) return;
    setBusy(false);
    // The earlier rows could be pressed while the answer was on its way.
    setChosen(undefined);
    if (error && !isNotFound(error)) {
      setPeople(undefined);
      return showError(error);
    }
    const found = reply && peopleIn(reply);
    setPeople(recordsIn(found));
  }

  /** The list goes, also one that is still on its way. */
  function clear({ keepsChoice = false } = {}) {
    isWanted.current = false;
    setBusy(false);
    setPeople(undefined);
    if (!keepsChoice) setChosen(undefined);
  }

  return { people, chosen, choose: (person: Person) => setChosen(person), busy, find, clear };
}
