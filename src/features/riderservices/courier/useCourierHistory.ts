import { useEffect, useEffectEvent, useState } from 'react';
import type { ApiError } from '@/core/api/http';
import { usePoll } from '@/core/requests/usePoll';
import { useRequestState } from '@/core/requests/useRequest';
import { type CourierTransactionRecord, requests } from '../requests';

type Options = {
  /** Says of a list that no later one is needed. */
  until?: (records: CourierTransactionRecord[]) => boolean;
  /** Hears of a failure of the first read; later ones are silent. */
  onError?: (error: ApiError) => void;
};

/** The member's bookings, read anew every so many milliseconds; none until a read has succeeded. */
export function useCourierHistory(every: number, { until, onError }: Options) {
  const poll = usePoll(requests.TransactionHistory);
  const { reply } = useRequestState(requests.TransactionHistory);
  const [isAnswered, setAnswered] = useState(false);

  const follow = useEffectEvent(() => {
    let isFirst = true;
    poll({
      every,
      isDone({ reply, error }) {
        if (error && isFirst) onError?.(error);
        isFirst = false;
        setAnswered(true);
        return Array.isArray(reply?.T_DATA) && Boolean(until?.(reply.T_DATA.filter(Boolean)));
      },
    });
  });
  useEffect(() => follow(), []);

  return { records: reply?.T_DATA, isAnswered };
}
