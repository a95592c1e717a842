/*
 * Draws a picture in the browser in one of two ways: as an img element or, given a tint and
 * something to cut it out with, as a box filled with the tint behind a CSS mask.
 */
import { useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import { Images, type PictureSource } from '@/core/images';
import type { PictureProps } from './Picture';

/**
 * Reduces a source to its address, so that `broken` and `wanted` compare as strings, not as
 * objects.
 */
const address = (source?: string | PictureSource) =>
  typeof source === 'object' ? source.uri : source?.toString();

/** The browser draws SVG by itself, and a mask tints it more sharply and cheaply than a filter. */
export function Picture({
  name,
  source,
  size = 24,
  width = size,
  height = size,
  tint,
  ...rest
}: PictureProps) {
  const [broken, setBroken] = useState<string>();
  const fit = rest.fit ?? 'contain';
  const outline = tint && name ? Images.outline(name) : source;
  const wanted = address(outline ?? (name === undefined ? undefined : Images.get(name)));
  // A named picture without an outline leaves this falsy and is drawn as an img in its own
  // colours.
  const isMask = tint && outline;
  // `broken` holds the address that failed, not a flag, so a different picture is tried without a
  // reset.
  const shown = broken && broken === wanted ? address(Images.get('unknown')) : wanted;
  const mask = {
    backgroundColor: tint,
    maskImage: `url("${shown}")`,
    maskSize: fit === 'fill' ? '100% 100%' : fit,
    maskPosition: 'center',
    maskRepeat: 'no-repeat',
  };
  return (
    <View
      role={rest.label === undefined ? 'presentation' : 'img'}
      aria-hidden={rest.label === undefined}
      aria-label={rest.label}
      style={[
        { width, height, overflow: 'hidden' },
        isMask && shown ? (mask as ViewStyle) : null,
        rest.style as ViewStyle,
      ]}
    >
      {shown && !isMask && (
        <img
          src={shown}
          alt=""
          draggable={false}
          onError={() => setBroken(wanted)}
          style={{ width: '100%', height: '100%', objectFit: fit }}
        />
      )}
    </View>
  );
}
