import { useState } from 'react';
import { Txt } from '@/components/basics/Txt';
import { useForm } from '@/components/form/useForm';
import { errorText, isRefusal, showError } from '@/core/errors';
import type { Arguments, Request } from '@/core/requests/table';
import { useRequest } from '@/core/requests/useRequest';
import { Validators } from '@/core/validators';
import { SearchRow } from './SearchRow';

/** The reply with the number that was looked up, whatever stands in the field by now. */
type Found<Reply> = { number: string; reply: Reply };

type Props<Body, Reply> = {
  label?: string;
  row: Request<Body, Reply>;
  body: (number: string) => NoInfer<Body>;
  /** A refusal comes as an alert like any other failure, not in the line under the field. */
  alerts?: boolean;
  /** After each search; with nothing when it failed. */
  onFound: (found: Found<NoInfer<Reply>> | undefined) => void;
};

/** Finds a remittance by its number. */
export function LookupRow<Body, Reply>(props: Props<Body, Reply>) {
  const { label = 'Reference Number', row, body, alerts, onFound } = props;
  const form = useForm([
    { key: 'refNo', label, icon: 'hashtag', filter: Validators.numberWithLetters },
  ]);
  const { attempt } = useRequest(row);
  const [message, setMessage] = useState<string>();

  async function search(number: string) {
    setMessage(undefined);
    const { reply, error } = await attempt(...([body(number)] as Arguments<Body>));
    if (!reply && !error) return;
    onFound(reply ? { number, reply } : undefined);
    if (!error) return;
    if (isRefusal(error) && !alerts) setMessage(errorText(error));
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
