import { Image, type ImageStyle } from 'expo-image';
import type { DimensionValue, StyleProp } from 'react-native';
import type { PictureName, PictureSource } from '@/core/images';
import { usePicture } from './usePicture';

export type PictureProps = {
  /** A key of the picture registry. */
  name?: PictureName;
  /** In place of a name: an address, or what a lookup gave. */
  source?: string | PictureSource;
  /** The key of the picture that shows when the address gives none. */
  fallback?: PictureName;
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

/** A picture of the registry, or from an address; one that cannot be loaded is replaced by the fallback. */
export function Picture(props: PictureProps) {
  const { size = 24, width = size, height = size, fit = 'contain', label, style } = props;
  const { shown, tint, onError } = usePicture(props);
  const isDecoration = label === undefined;
  return (
    <Image
      source={shown}
      onError={onError}
      contentFit={fit}
      tintColor={tint}
      accessible={!isDecoration}
      accessibilityLabel={label}
      importantForAccessibility={isDecoration ? 'no-hide-descendants' : 'yes'}
      style={[{ width, height }, style]}
    />
  );
}
