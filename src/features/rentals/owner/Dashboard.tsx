import { useSelector } from 'react-redux';
import { Sheet } from '@/components/page/Sheet';
import { recordsIn } from '@/core/api/recordsIn';
import { useQuery } from '@/core/requests/useRequest';
import { selectSessionCredentials } from '@/core/session';
import { Figures } from '@/shared/stays/Figures';
import { ReviewCard, Strip } from '@/shared/stays/Strip';
import type { Hub } from '../hub';
import { PropertyOffer } from '../PropertyPages';
import { requests } from '../requests';

export function Dashboard({ go }: Hub) {
  const { regcode } = useSelector(selectSessionCredentials);
  const { reply, busy } = useQuery(requests.FetchDashboard, { body: { regcode } });
  const { views, reviews, inqueries, completed, properties, availableRoomsCount } =
    reply?.data ?? {};
  const seeAll = () => go('ownProperties');

  return (
    <Sheet title="Dashboard" subtitle="Add, view and manage your properties." busy={busy}>
      <Figures
        row={[
          ['Views', views],
          ['Comments', reviews?.count],
          ['Inquiries', inqueries],
          ['Completed', completed?.count],
        ]}
      />
      <Figures
        row={[
          ['Properties', properties?.count, seeAll],
          ['Available', availableRoomsCount],
          ['Occupied', 0],
          ['Ratings', 5],
        ]}
      />
      <Strip
        title="My Properties"
        links={properties?.count === 0 ? { New: () => go('addProperty') } : { 'See all ': seeAll }}
        items={recordsIn(properties?.rows)}
        card={(property) => <PropertyOffer property={property} />}
        onPress={(property) => go('ownProperty', { property })}
        loading={busy}
        empty={reply && 'No Property Registered'}
      />
      <Strip
        title="Recent Comments"
        items={recordsIn(reviews?.rows)}
        card={(review) => (
          <ReviewCard title={review.review_title} text={review.review_description} />
        )}
        loading={busy}
        empty={reply && 'No comments'}
      />
    </Sheet>
  );
}
