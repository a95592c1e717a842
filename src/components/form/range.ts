export type Scale = { sliderWidth: number; min: number; max: number; step: number };

/**
 * Where a slider's two thumbs are, in points from the left end, and which of them is drawn on top
 * when they overlap.
 */
export type Thumbs = { left: number; right: number; top: Side };

export type Side = 'left' | 'right';

/** The value of the last whole step that a thumb has passed. */
export const valueAt = (position: number, { sliderWidth, min, max, step }: Scale) =>
  min + Math.floor(position / (sliderWidth / ((max - min) / step))) * step;

/** Moves a thumb, which stops at its end of the track and at the other thumb. */
export function moveThumb(thumbs: Thumbs, side: Side, target: number, width: number): Thumbs {
  const [least, most] = side === 'left' ? [0, thumbs.right] : [thumbs.left, width];
  const meets = side === 'left' ? target >= most : target <= least;
  return {
    ...thumbs,
    [side]: Math.min(Math.max(target, least), most),
    top: meets ? side : thumbs.top,
  };
}
