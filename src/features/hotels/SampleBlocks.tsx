/*
 * Holds the building blocks that the sample lodging screens share: cards, text blocks, and layouts
 * for a list, a detail page and a form. The layouts take their varying parts as props and add the
 * fixed ones, such as the filter bar or the reviews. `SampleList` and `SampleForm` also connect
 * data to behaviour, turning items into pressable cards and a record of actions into footer
 * buttons.
 */
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { CountBadge } from '@/components/basics/CountBadge';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import { type FieldList, useForm } from '@/components/form/useForm';
import { List } from '@/components/lists/List';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { LeaveButton } from '@/components/payment/Checkout';
import { Colors } from '@/core/colors';
import type { PictureName } from '@/core/images';
import { useStackNavigation } from '@/core/navigation/hooks';
import { CardCarousel, ReviewCard, SectionHeading } from '@/shared/stays/CardCarousel';
import { Offer } from '@/shared/stays/Offer';
import { StayCard } from '@/shared/stays/StayCard';
import { type LodgingHotelRecord, mapPicture, reviews } from './samples';

/**
 * Takes both kinds of sample rating: 9.2 for a hotel and "4.0 stars" for a room. The review count
 * is fixed text.
 */
export const ratingText = (rating: string | number) => `Rating: ${rating}  3,982 reviews`;

export const hotelCard = (hotel: LodgingHotelRecord) => (
  <Offer
    picture={hotel.imageuri}
    name={hotel.title}
    place={hotel.brieflocation}
    detail={ratingText(hotel.rating)}
  />
);

/**
 * Callers choose the heading and the links, while the reviews are the same wherever this is used.
 */
export const Reviews = (heading: { title: string; links?: Record<string, undefined> }) => (
  <CardCarousel
    {...heading}
    items={reviews}
    card={({ comment, user, rating }) => (
      <ReviewCard text={comment} by={` -  ${user}`} rating={`Rating: ${rating}`} />
    )}
  />
);

/**
 * Each line is its own React key, so the lines passed in must differ from one another. An empty or
 * missing title leaves out the heading.
 */
export const Lines = ({ title, lines }: { title?: string; lines: string[] }) => (
  <View style={styles.lines}>
    {title ? <SectionHeading title={title} /> : null}
    {lines.map((line) => (
      <Txt key={line}>{line}</Txt>
    ))}
  </View>
);

export const Bar = ({ words }: { words: string[] }) => (
  <View style={styles.bar}>
    {words.map((word) => (
      <Txt key={word} weight="medium" color="text9">
        {word}
      </Txt>
    ))}
  </View>
);

export const MapPicture = ({ height }: { height: number }) => (
  <Picture source={mapPicture} width="100%" height={height} fit="cover" style={styles.map} />
);

/**
 * The badge hangs 14 beyond the icon's right edge, and the right margin of 26 keeps that overhang
 * clear of what follows.
 */
export const Corner = ({ icon }: { icon: PictureName }) => (
  <View style={styles.corner}>
    <Picture name={icon} size={26} tint={Colors.text11} />
    <CountBadge count={2} style={styles.badge} />
  </View>
);

/**
 * `Item` ties the three together: `card` and `onPress` receive exactly what `items` holds, so a
 * caller needs no casts.
 */
type ListProps<Item> = {
  head?: ReactNode;
  items: Item[];
  card: (item: Item) => ReactElement;
  onPress?: (item: Item) => void;
};

/**
 * `items` and `onPress` travel to `List` untouched in `list`. `header` and `renderRow` are written
 * after that spread, so they would win over props of the same name.
 */
export function SampleList<Item>({ head, card, ...list }: ListProps<Item>) {
  const header = (
    <View style={styles.head}>
      {head}
      <Bar words={['Filters', 'Price', 'Sort']} />
    </View>
  );
  // The layout's own scrolling is switched off here, which leaves scrolling to `List`; `head` and
  // the bar go in as its header.
  return (
    <ScreenLayout scroll={false}>
      <List {...list} header={header} renderRow={(item) => <StayCard>{card(item)}</StayCard>} />
    </ScreenLayout>
  );
}

type PageProps = { head: ReactNode; button: ReactNode; children: ReactNode };

export function SamplePage({ head, button, children }: PageProps) {
  const { goBack } = useStackNavigation();
  return (
    <ScreenLayout footer={button}>
      {head}
      <Reviews title="What travelers say" />
      {children}
      <SectionHeading title="Have a question?" />
      <LeaveButton label="Contact Property" onPress={goBack} />
    </ScreenLayout>
  );
}

type FormProps = {
  title?: string;
  fields: FieldList;
  above?: ReactNode;
  below?: ReactNode;
  /**
   * Maps a button's label to its handler. The order of the keys is the order of the buttons.
   */
  actions: Record<string, (() => void) | undefined>;
};

/** The second button is red, because it makes the property or room unavailable. */
export function SampleForm({ title, fields, above, below, actions }: FormProps) {
  const form = useForm(fields);
  // Position decides the colour: index 0 keeps the button's standard colours and later ones turn
  // red. For index 0 the condition gives false, and spreading false adds no props. A form with a
  // single action therefore has no red button.
  const footer = Object.entries(actions).map(([label, onPress], index) => (
    <Button
      key={label}
      {...buttonVariants.compact}
      {...(index > 0 && { backgroundColor: Colors.blush, textColor: Colors.red1 })}
      label={label}
      onPress={onPress}
    />
  ));
  return (
    <ScreenLayout title={title} footer={footer}>
      {above}
      <Form form={form} />
      {below}
    </ScreenLayout>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 4 },
  head: { gap: 12, paddingBottom: 16 },
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-around',
    padding: 12,
    borderRadius: 14,
    backgroundColor: Colors.bg9,
  },
  map: { borderRadius: 16 },
  corner: { marginRight: 26 },
  badge: { top: -10, right: -14 },
});
