import { useState } from 'react';
import { Txt } from '@/components/basics/Txt';
import { useForm } from '@/components/form/useForm';
import { errorText, isRefusal, showError } from '@/core/errors';
import type { Arguments, RequestDefinition } from '@/core/requests/table';
import { useRequest } from '@/core/requests/useRequest';
import { Validators } from '@/core/validators';
import { SearchRow } from './SearchRow';

/** The reply and the number that was searched for, even if the field has changed since. */
type Found<Reply> = { number: string; reply: Reply };

type Props<Body, Reply> = {
  label?: string;
  request: RequestDefinition<Body, Reply>;
  body: (number: string) => NoInfer<Body>;
  /** If set, refusals are shown in an alert, like other errors, instead of below the field. */
  errorsAsAlert?: boolean;
  /** Clears the field's error on a change, and not only at the next search. */
  clearErrors?: 'own';
  /** `found` is undefined if nothing was found or the request failed. */
  onFound: (found: Found<NoInfer<Reply>> | undefined) => void;
};

export function RemittanceLookup<Body, Reply>(props: Props<Body, Reply>) {
  const {
    label = 'Reference Number',
    request: definition,
    body,
    errorsAsAlert,
    clearErrors,
    onFound,
  } = props;
  const form = useForm([
    { key: 'refNo', label, icon: 'hashtag', filter: Validators.numberWithLetters, clearErrors },
  ]);
  const { attempt } = useRequest(definition);
  const [message, setMessage] = useState<string>();

  async function search(number: string) {
    setMessage(undefined);
    const { reply, error } = await attempt(...([body(number)] as Arguments<Body>));
    if (!reply && !error) return;
    onFound(reply ? { number, reply } : undefined);
    if (!error) return;
    if (isRefusal(error) && !errorsAsAlert) setMessage(errorText(error));
    else showError(error);
  }

  return (
    <>
      <SearchRow form={form} onSearch={({ refNo }) => search(refNo)} />
      {message ? (
        <Txt role="alert" size={13} color="red1" center>
          {message}
        </Txt>
      ) : null}
    </>
  );
}
