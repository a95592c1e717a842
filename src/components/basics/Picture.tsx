import { Image, type ImageStyle } from 'expo-image';
import type { DimensionValue, StyleProp } from 'react-native';
import type { PictureName, PictureSource } from '@/core/images';
import { usePicture } from './usePicture';

export type PictureProps = {
  name?: PictureName;
  /** Replaces `name`: a URL, or a picture from `Images` or `ServiceIcons`. */
  source?: string | PictureSource;
  fallback?: PictureName;
  size?: number;
  width?: DimensionValue;
  height?: DimensionValue;
  /** Draws the picture in this one colour. A `name` that has no outline keeps its own colours. */
  tint?: string;
  fit?: 'contain' | 'cover' | 'fill';
  /** The text for screen readers, which skip pictures without a label as decoration. */
  label?: string;
  style?: StyleProp<ImageStyle>;
};

export function Picture(props: PictureProps) {
  const { size = 24, width = size, height = size, fit = 'contain', label, style } = props;
  const { source, tint, onError } = usePicture(props);
  const isDecoration = label === undefined;
  return (
    <Image
      source={source}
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
