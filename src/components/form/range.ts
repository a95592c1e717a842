export type Scale = { sliderWidth: number; min: number; max: number; step: number };

/** In points along the track; `top` is the thumb that covers the other where they meet. */
export type Thumbs = { left: number; right: number; top: Side };

export type Side = 'left' | 'right';

/** The last whole step that a thumb has passed. */
export const valueAt = (position: number, { sliderWidth, min, max, step }: Scale) =>
  min + Math.floor(position / (sliderWidth / ((max - min) / step))) * step;

/** A thumb stops at its end of the track, and on top of the other one. */
export function moveThumb(thumbs: Thumbs, side: Side, target: number, width: number): Thumbs {
  const [least, most] = side === 'left' ? [0, thumbs.right] : [thumbs.left, width];
  const meets = side === 'left' ? target >= most : target <= least;
  return {
    ...thumbs,
    [side]: Math.min(Math.max(target, least), most),
    top: meets ? side : thumbs.top,
  };
}
