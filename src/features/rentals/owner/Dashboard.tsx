import { useSelector } from 'react-redux';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { useQuery } from '@/core/requests/useRequest';
import { selectSessionCredentials } from '@/core/session';
import { CardCarousel, ReviewCard } from '@/shared/stays/CardCarousel';
import { DashboardTiles } from '@/shared/stays/DashboardTiles';
import { PropertyOffer } from '../PropertyPages';
import { requests } from '../requests';
import type { RentalViewProps } from '../viewProps';

export function Dashboard({ showView }: RentalViewProps) {
  const { regcode } = useSelector(selectSessionCredentials);
  const dashboard = useQuery(requests.FetchDashboard, { body: { regcode } });
  const { views, reviews, inqueries, completed, properties, availableRoomsCount } =
    dashboard.reply?.data ?? {};
  const seeAll = () => showView('ownProperties');
  // A count that the reply lacks is 0, but without a reply it is unknown.
  const missing = dashboard.reply ? 0 : '–';

  return (
    <ScreenLayout title="Dashboard" subtitle="Add, view and manage your properties.">
      <DashboardTiles
        row={[
          ['Views', views ?? missing],
          ['Comments', reviews?.count ?? missing],
          ['Inquiries', inqueries ?? missing],
          ['Completed', completed?.count ?? missing],
        ]}
      />
      <DashboardTiles
        row={[
          ['Properties', properties?.count ?? missing, seeAll],
          ['Available', availableRoomsCount ?? missing],
          ['Occupied', 0],
          ['Ratings', 5],
        ]}
      />
      <CardCarousel
        title="My Properties"
        links={
          Number(properties?.count) === 0
            ? { New: () => showView('addProperty') }
            : { 'See all ': seeAll }
        }
        items={recordsIn(properties?.rows)}
        card={(property) => <PropertyOffer property={property} />}
        onPress={(property) => showView('ownProperty', { property })}
        query={dashboard}
        contents="your dashboard"
        empty="No Property Registered"
      />
      {dashboard.reply ? (
        <CardCarousel
          title="Recent Comments"
          items={recordsIn(reviews?.rows)}
          card={(review) => (
            <ReviewCard title={review.review_title} text={review.review_description} />
          )}
          empty="No comments"
        />
      ) : null}
    </ScreenLayout>
  );
}
