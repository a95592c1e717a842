/*
 * Draws a titled horizontal strip of cards, together with the heading, star and review pieces that
 * can also be used alone. `CardCarousel` puts its title and links into `SectionHeading`, then
 * either runs each item through the caller's `card` function or, with no items, passes its
 * remaining props to `EmptyState`. Nothing here holds state, so what is shown follows entirely
 * from the props.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { EmptyState, type EmptyStateProps } from '@/components/lists/EmptyState';
import { HorizontalList } from '@/components/lists/HorizontalList';
import { Colors } from '@/core/colors';

/** Texts to the right of a heading. Those with a press handler are links. */
type Links = Record<string, (() => void) | undefined>;

/**
 * Each label serves as its key and its text. An entry with an undefined handler stays visible as
 * plain text without the link role.
 */
export function SectionHeading({ title, links = {} }: { title: string; links?: Links }) {
  return (
    <SideBySide gap={16}>
      <Txt role="heading" size="lead" weight="semibold" color="text12" style={styles.fill}>
        {title}
      </Txt>
      {Object.entries(links).map(([label, onPress]) => (
        <Txt
          key={label}
          role={onPress && 'link'}
          weight="medium"
          color="text13"
          onPress={onPress}
          style={styles.link}
        >
          {label}
        </Txt>
      ))}
    </SideBySide>
  );
}

type Props<Item> = EmptyStateProps & {
  title: string;
  links?: Links;
  items: readonly Item[];
  /**
   * Returns only the inside of a card; the frame, its fixed width and the press handling are added
   * around it.
   */
  card: (item: Item) => ReactNode;
  onPress?: (item: Item) => void;
};

export function CardCarousel<Item>({
  title,
  links,
  items,
  card,
  onPress,
  ...emptyState
}: Props<Item>) {
  return (
    <View style={styles.strip}>
      <SectionHeading title={title} links={links} />
      {items.length > 0 ? (
        <HorizontalList
          items={items}
          style={styles.wide}
          contentContainerStyle={styles.cards}
          renderItem={(item, index) => {
            // Without `onPress` the frame is a plain `View`, so cards that lead nowhere are not
            // announced as buttons. `press` is then undefined, and spreading it adds no props.
            const Frame = onPress ? Pressable : View;
            const press = onPress && ({ role: 'button', onPress: () => onPress(item) } as const);
            return (
              <Frame key={index} {...press} style={styles.card}>
                {card(item)}
              </Frame>
            );
          }}
        />
      ) : (
        <EmptyState {...emptyState} />
      )}
    </View>
  );
}

export const StarRating = ({ text }: { text: string | number }) => (
  <SideBySide gap={4}>
    <Txt size={13} weight="medium" color="text12">
      {text}
    </Txt>
    <Picture name="star_rating" size={16} />
  </SideBySide>
);

type Review = { title?: string; text?: string; by?: string; rating?: string };

/**
 * The quotation marks are drawn even when `text` is missing, whereas an empty title, author or
 * rating leaves out its whole line. A rating of "0" is a non-empty string and is still shown.
 */
export const ReviewCard = ({ title, text = '', by, rating }: Review) => (
  <View style={styles.review}>
    {title ? (
      <Txt weight="bold" color="text12">
        {title}
      </Txt>
    ) : null}
    <Txt size={13} color="text9" style={styles.words}>{`" ${text} "`}</Txt>
    {by ? (
      <Txt size="small" color="text13">
        {by}
      </Txt>
    ) : null}
    {rating ? <StarRating text={rating} /> : null}
  </View>
);

/**
 * `wide` pulls the list 20 outwards on both sides and `cards` pads its content by the same 20. The
 * first card therefore lines up with the heading while scrolled cards can run past the strip's
 * edges; change both numbers together.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  link: { paddingVertical: 6 },
  strip: { gap: 8 },
  wide: { marginHorizontal: -20 },
  cards: { gap: 12, paddingHorizontal: 20 },
  card: { width: 270 },
  review: {
    flexGrow: 1,
    gap: 6,
    padding: 16,
    borderWidth: 1.5,
    borderColor: Colors.border1,
    borderRadius: 20,
  },
  words: { flexGrow: 1 },
});
