import { useEffect } from 'react';
import { Txt } from '@/components/basics/Txt';
import { DetailRows } from '@/components/lists/DetailRows';
import { EmptyState } from '@/components/lists/EmptyState';
import { Page } from '@/components/page/Page';
import { showError } from '@/core/errors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import { Card } from '../Card';
import { requests } from '../requests';
import { responseData } from './rules';

type Details = { name?: string; title: string; action: string };

export function NetworkInfo({ details }: { details?: Details }) {
  const { title = 'Network', action = '' } = details ?? {};
  const { goBack } = useStackNavigation();
  const { reply, error, busy, refetch } = useQuery(requests.FetchDashboardData, {
    body: details && { action },
    silent: true,
  });
  const failure = error?.message === 'No existing data' ? undefined : error;
  useEffect(() => {
    if (failure) showError(failure);
  }, [failure]);

  const rows = responseData(action, reply);
  return (
    <Page
      onBack={goBack}
      top={
        <Txt role="heading" size="lead" weight="medium" center>
          {title}
        </Txt>
      }
    >
      {rows.length > 0 ? (
        <Card>
          <DetailRows rows={rows} />
        </Card>
      ) : (
        <EmptyState
          query={{ busy, error: failure, refetch }}
          contents="the record"
          empty="NO RECORD EXIST"
        />
      )}
    </Page>
  );
}
