/*
 * Shows one picture large and lets the user swap it through a strip of thumbnails laid over it.
 * The only state is the URL pressed last; which picture is large is worked out from it and the
 * props on each render. Without any picture the `missing` text takes its place, and the rating is
 * drawn independently of both.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { HorizontalList } from '@/components/lists/HorizontalList';
import { Colors } from '@/core/colors';
import { isPictureUrl, type PictureNameOrUrl, type PictureUrl } from '@/core/images';

type Props = {
  /**
   * May contain duplicates: the strip removes them through a `Set`, because each URL is also used
   * as a key.
   */
  pictures?: readonly PictureUrl[];
  /** The picture that is large at first; without it, the first of `pictures`. */
  first?: PictureNameOrUrl;
  missing?: string;
  rating?: string | number;
};

/** A large picture, with thumbnails and a rating over it. */
export function PictureBlock({ pictures = [], first, missing = 'No Image', rating }: Props) {
  // Stays undefined until a thumbnail is pressed, so that until then `first` decides.
  const [chosen, setChosen] = useState<PictureUrl>();
  // A choice counts only while it is still among `pictures`, so new props need no reset. With
  // pictures A and B and `first` C, C is large and no thumbnail is checked; pressing B shows B; if
  // `pictures` then becomes just D, C is large again. `shown` is also the key of the large
  // `Picture`, which is therefore mounted anew on each change.
  const shown = chosen && pictures.includes(chosen) ? chosen : (first ?? pictures[0]);
  return (
    <View style={styles.block}>
      {shown ? (
        <Picture
          key={shown}
          {...(isPictureUrl(shown) ? { source: shown } : { name: shown })}
          width="100%"
          height="100%"
          fit="cover"
        />
      ) : (
        <Txt weight="medium" color="text13" center>
          {missing}
        </Txt>
      )}
      {pictures.length > 0 ? (
        <HorizontalList
          items={[...new Set(pictures)]}
          style={styles.strip}
          contentContainerStyle={styles.thumbs}
          renderItem={(url, index) => (
            <Pressable
              key={url}
              role="radio"
              aria-label={`Picture ${index + 1}`}
              aria-checked={url === shown}
              onPress={() => setChosen(url)}
              style={url !== shown && styles.other}
            >
              <Picture source={url} size={40} fit="cover" style={styles.thumb} />
            </Pressable>
          )}
        />
      ) : null}
      {rating === undefined ? null : (
        <View style={styles.rating}>
          <Txt size="small" weight="bold" color="text12">
            {rating}
          </Txt>
          <Picture name="star" size={16} />
        </View>
      )}
    </View>
  );
}

/**
 * Shared by the two overlays: the rating adds `top` and the strip adds `bottom`, which keeps them
 * at opposite corners of the right edge.
 */
const over = { position: 'absolute', right: 10, backgroundColor: Colors.bg16 } as const;

const styles = StyleSheet.create({
  block: {
    justifyContent: 'center',
    overflow: 'hidden',
    height: 200,
    borderRadius: 16,
    backgroundColor: Colors.bg9,
  },
  strip: { ...over, bottom: 10, maxWidth: '70%', borderRadius: 10 },
  thumbs: { gap: 5, padding: 5 },
  thumb: { borderRadius: 6 },
  other: { opacity: 0.5 },
  rating: {
    ...over,
    top: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 14,
  },
});
