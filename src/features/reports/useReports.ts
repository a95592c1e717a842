import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { showError } from '@/core/errors';
import { finishedPaymentCount } from '@/core/requests/pendingPayments';
import { useRequest } from '@/core/requests/useRequest';
import { getState } from '@/core/store/store';
import { requests, selectReports } from './requests';

const limit = 20;

/**
 * Loads the first page of transactions, and the next one whenever the list nears its end, unless
 * the last request failed.
 */
export function useReports() {
  const { data: rows, maxCount, isLoad, isLoadMore, error } = useSelector(selectReports);
  const firstPage = useRequest(requests.getReports);
  const nextPage = useRequest(requests.getMoreReports);
  const [rowsAtEnd, setRowsAtEnd] = useState(0);
  const paymentsAtLoad = useRef(-1);
  const isShown = useIsFocused();

  function load() {
    paymentsAtLoad.current = finishedPaymentCount();
    return firstPage.send({ skip: 0, limit });
  }

  async function loadMore() {
    const { error } = await nextPage.attempt({ skip: rows.length, limit });
    // Ignore the error of a page that a refresh has discarded.
    if (error && error === selectReports(getState()).error) showError(error);
  }

  // Load when the screen is first shown, and when it is shown again after a payment.
  const loadIfOutdated = useEffectEvent(
    () => void (finishedPaymentCount() > paymentsAtLoad.current && load()),
  );
  useEffect(() => {
    if (isShown) loadIfOutdated();
  }, [isShown]);

  const failed = Object.keys(error).length > 0;
  const needsMore = rows.length > 0 && rows.length === rowsAtEnd && rows.length < maxCount;
  const isNext = needsMore && !isLoad && !isLoadMore && !failed;
  const loadNext = useEffectEvent(loadMore);
  useEffect(() => {
    if (isNext) loadNext();
  }, [isNext]);

  return {
    rows,
    isLoad,
    isLoadMore,
    failed,
    canLoadMore: failed && rows.length < maxCount,
    load,
    loadMore,
    nearEnd: () => setRowsAtEnd(rows.length),
  };
}
