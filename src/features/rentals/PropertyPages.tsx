// Parts that the pages of guests and owners share.
import { type ComponentProps, type ReactElement, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { SideBySide } from '@/components/basics/SideBySide';
import { ChoiceField } from '@/components/form/ChoiceField';
import { DetailRows, type Row } from '@/components/lists/DetailRows';
import { List } from '@/components/lists/List';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { formatPhp } from '@/core/money';
import { type QueryState, useQuery } from '@/core/requests/useRequest';
import { parsePoint, regionAround } from '@/platform/maps/map';
import { PlaceMap } from '@/shared/places/PlaceMap';
import { CardCarousel, ReviewCard, SectionHeading } from '@/shared/stays/CardCarousel';
import { Offer } from '@/shared/stays/Offer';
import { StayCard } from '@/shared/stays/StayCard';
import type { RentalProperty, RentalReview, RentalRoom } from './records';
import { requests } from './requests';
import { propertyTypes, stayPrice } from './rules';

export const PropertyOffer = ({ property }: { property: RentalProperty }) => (
  <Offer
    picture={property.property_image}
    badge={property.property_type}
    name={property.property_name}
    place={property.property_location}
  />
);

type RoomProps = {
  room: RentalRoom;
  /** The number of nights. Without it, the page shows the owner's price for one night. */
  nights?: number;
};

export const RoomOffer = ({
  room,
  nights,
  ...offerProps
}: RoomProps & ComponentProps<typeof Offer>) => (
  <Offer
    picture={room.room_image}
    name={room.room_name}
    price={formatPhp(nights ? stayPrice([room], nights) : room.room_price)}
    note={nights ? `Price for ${nights} night(s)` : undefined}
    {...offerProps}
  />
);

export const Review = ({
  review,
  showsAuthor,
}: {
  review: RentalReview;
  showsAuthor?: boolean;
}) => (
  <ReviewCard
    title={review.review_title}
    text={review.review_description}
    by={showsAuthor && review.client_regcode ? `- ${review.client_regcode}` : undefined}
    rating={`Ratings: ${review.review_stars ?? 0}`}
  />
);

type FilteredProps<Item> = {
  title?: string;
  items?: Item[];
  query?: QueryState;
  /** The filter's options after "All". `kindOf` returns an item's option. */
  kinds: readonly string[];
  kindOf: (item: Item) => string | undefined;
  /** Returns the text for an empty list of this kind; '' means all. */
  empty: (kind: string) => string;
  renderRow: (item: Item) => ReactElement;
  onPress: (item: Item) => void;
};

export function FilteredList<Item>({
  title,
  items,
  kinds,
  kindOf,
  empty,
  ...list
}: FilteredProps<Item>) {
  const [filter, setFilter] = useState('All');
  const kind = filter === 'All' ? '' : filter;
  return (
    <ScreenLayout scroll={false}>
      <SideBySide>
        <View style={styles.half}>{title ? <SectionHeading title={title} /> : null}</View>
        <ChoiceField
          label="Filter"
          options={['All', ...kinds]}
          value={filter}
          onChange={setFilter}
          style={styles.half}
        />
      </SideBySide>
      <List
        {...list}
        items={recordsIn(items).filter((item) => !kind || kindOf(item) === kind)}
        empty={empty(kind)}
      />
    </ScreenLayout>
  );
}

export const PropertyList = (
  props: Omit<FilteredProps<RentalProperty>, 'kinds' | 'kindOf' | 'renderRow'>,
) => (
  <FilteredList
    {...props}
    kinds={propertyTypes}
    kindOf={(property) => property.property_type}
    renderRow={(property) => (
      <StayCard>
        <PropertyOffer property={property} />
      </StayCard>
    )}
  />
);

type PropertyProps = {
  property: RentalProperty;
  title: string;
  owner: Row;
  /** The sections about rooms and reviews. */
  children: ReactNode;
  below?: ReactNode;
  footer?: ReactNode;
};

export const PropertyPage = ({
  property,
  title,
  owner,
  children,
  below,
  footer,
}: PropertyProps) => (
  <ScreenLayout footer={footer}>
    <Offer
      picture={property.property_image}
      height={220}
      name={property.property_name}
      place={property.property_location}
    />
    <Section title={title} rows={[['Property Type', property.property_type], owner]} />
    {children}
    <Section
      title="Location & Landmarks"
      rows={[
        ['Location', property.property_location],
        ['Landmarks', property.property_landmark],
      ]}
    />
    {below}
  </ScreenLayout>
);

type RoomPageProps = RoomProps & { title?: string; rows: Row[]; footer?: ReactNode };

export function RoomPage({ room, nights, title, rows, footer }: RoomPageProps) {
  const reviews = useQuery(requests.fetchRoomsReviews, {
    body: { rooms_id: room.id },
    silent: true,
  });
  return (
    <ScreenLayout footer={footer}>
      <RoomOffer room={room} nights={nights} height={220} />
      <Section title={title} rows={rows} />
      <CardCarousel
        title="Reviews"
        items={recordsIn(reviews.reply?.data)}
        card={(review) => <Review review={review} showsAuthor={nights !== undefined} />}
        query={reviews}
        empty="No Reviews"
      />
    </ScreenLayout>
  );
}

const Section = ({ title, rows }: { title?: string; rows: Row[] }) => (
  <View>
    {title ? <SectionHeading title={title} /> : null}
    <DetailRows rows={rows} />
  </View>
);

export const pin = <Picture name="mappin" size={40} label="Pin" />;

export function PropertyMap({ property }: { property: RentalProperty }) {
  const point = parsePoint(property);
  if (!point) return null;
  return (
    <PlaceMap
      region={regionAround(point, 0.00922, 0.0221)}
      markers={[{ key: 'property', point, element: pin }]}
      height={200}
      style={mapFrame}
    />
  );
}

export const mapFrame = { borderRadius: 16 };

const styles = StyleSheet.create({ half: { flex: 1 } });
