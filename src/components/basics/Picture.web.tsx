import { View, type ViewStyle } from 'react-native';
import type { PictureProps } from './Picture';
import { usePicture } from './usePicture';

/** In browsers, `expo-image` tints with a filter: a mask is sharper and cheaper. */
export function Picture(props: PictureProps) {
  const { size = 24, width = size, height = size, fit = 'contain', label, style } = props;
  const { source, tint, onError } = usePicture(props);
  const url = typeof source === 'object' ? source.uri : source?.toString();
  const mask = {
    backgroundColor: tint,
    maskImage: `url("${url}")`,
    maskSize: fit === 'fill' ? '100% 100%' : fit,
    maskPosition: 'center',
    maskRepeat: 'no-repeat',
  };
  return (
    <View
      role={label === undefined ? 'presentation' : 'img'}
      aria-hidden={label === undefined}
      aria-label={label}
      style={[
        { width, height, overflow: 'hidden' },
        tint && url ? (mask as ViewStyle) : null,
        style as ViewStyle,
      ]}
    >
      {url && !tint && (
        <img
          src={url}
          alt=""
          draggable={false}
          onError={onError}
          style={{ width: '100%', height: '100%', objectFit: fit }}
        />
      )}
    </View>
  );
}
