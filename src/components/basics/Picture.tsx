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
  /** A `name` is only tinted if `Images.outline` has a picture for it. */
  tint?: string;
  fit?: 'contain' | 'cover' | 'fill';
  /** Without this text, screen readers skip the picture. */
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
