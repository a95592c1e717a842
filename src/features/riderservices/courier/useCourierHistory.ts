import { useEffect, useEffectEvent, useState } from 'react';
import type { ApiError } from '@/core/api/http';
import { recordsIn } from '@/core/api/recordsIn';
import { usePoll } from '@/core/requests/usePoll';
import { useRequestState } from '@/core/requests/useRequest';
import { type CourierTransactionRecord, requests } from '../requests';

type Options = {
  /** The list is fetched again and again until this returns true. */
  until?: (records: CourierTransactionRecord[]) => boolean;
  /** Called if the first fetch fails; later failures are silent. */
  onError?: (error: ApiError) => void;
};

/** `every` is in milliseconds; `records` is undefined until a fetch has succeeded. */
export function useCourierHistory(every: number, { until, onError }: Options) {
  const poll = usePoll(requests.TransactionHistory);
  const { reply } = useRequestState(requests.TransactionHistory);
  const [isLoaded, setLoaded] = useState(false);

  const startPolling = useEffectEvent(() => {
    let isFirst = true;
    poll({
      every,
      isDone({ reply, error }) {
        if (error && isFirst) onError?.(error);
        isFirst = false;
        setLoaded(true);
        return Array.isArray(reply?.T_DATA) && Boolean(until?.(reply.T_DATA.filter(Boolean)));
      },
    });
  });
  useEffect(() => startPolling(), []);

  return { records: reply && recordsIn(reply.T_DATA), isLoaded };
}
