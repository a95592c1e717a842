import { Image, type ImageStyle } from 'expo-image';
import { useState } from 'react';
import type { DimensionValue, StyleProp } from 'react-native';
import { Images, type PictureSource } from '@/core/images';

export type PictureProps = {
  /** A key of the picture registry. */
  name?: string;
  /** In place of a name: an address, or what a lookup gave. */
  source?: string | PictureSource;
  size?: number;
  width?: DimensionValue;
  height?: DimensionValue;
  /** Draws the outline of the picture in this one colour; a picture without outline keeps its own. */
  tint?: string;
  fit?: 'contain' | 'cover' | 'fill';
  /** What a screen reader says; a picture without it is decoration and hidden from it. */
  label?: string;
  style?: StyleProp<ImageStyle>;
};

/** A picture of the registry, or from an address; one that cannot be loaded gives way to the stand-in. */
export function Picture({
  name,
  source,
  size = 24,
  width = size,
  height = size,
  tint,
  ...rest
}: PictureProps) {
  const [broken, setBroken] = useState<string | PictureSource>();
  const outline = tint && name ? Images.outline(name) : source;
  const wanted = outline ?? (name === undefined ? undefined : Images.get(name));
  const decoration = rest.label === undefined;
  return (
    <Image
      source={broken && broken === wanted ? Images.get('unknown') : wanted}
      onError={() => setBroken(wanted)}
      contentFit={rest.fit}
      tintColor={outline ? tint : undefined}
      accessible={!decoration}
      accessibilityLabel={rest.label}
      importantForAccessibility={decoration ? 'no-hide-descendants' : 'yes'}
      accessibilityElementsHidden={decoration}
      style={[{ width, height }, rest.style]}
    />
  );
}
