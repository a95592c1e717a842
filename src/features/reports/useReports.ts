import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { showError } from '@/core/errors';
import { finishedPaymentCount } from '@/core/requests/pendingPayments';
import { useRequest } from '@/core/requests/useRequest';
import { getState } from '@/core/store/store';
import { requests, selectReports } from './requests';

const limit = 20;

/** Loads the first page of transactions, and the next one whenever the list nears its end. */
export function useReports() {
  const { data: rows, maxCount, isLoad, isLoadMore, error } = useSelector(selectReports);
  const first = useRequest(requests.getReports);
  const next = useRequest(requests.getMoreReports);
  const [rowsAtEnd, setRowsAtEnd] = useState(0);
  const asked = useRef(-1);
  const isShown = useIsFocused();

  function load() {
    asked.current = finishedPaymentCount();
    return first.send({ skip: 0, limit });
  }

  async function loadMore() {
    const { error } = await next.attempt({ skip: rows.length, limit });
    // Ignore the error of a page that a refresh has discarded.
    if (error && error === selectReports(getState()).error) showError(error);
  }

  // Load once, and again after each payment.
  const open = useEffectEvent(() => void (finishedPaymentCount() > asked.current && load()));
  useEffect(() => {
    if (isShown) open();
  }, [isShown]);

  const failed = Object.keys(error).length > 0;
  const isDue = rows.length > 0 && rows.length === rowsAtEnd && rows.length < maxCount;
  const isNext = isDue && !isLoad && !isLoadMore && !failed;
  const follow = useEffectEvent(loadMore);
  useEffect(() => {
    if (isNext) follow();
  }, [isNext]);

  return {
    rows,
    isLoad,
    isLoadMore,
    failed,
    load,
    loadMore,
    nearEnd: () => setRowsAtEnd(rows.length),
  };
}
