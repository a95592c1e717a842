import { expect, test } from 'vitest';
import { moveThumb, valueAt } from './range';

test.each([
  [0, 0],
  [149, 4900],
  [150, 5000],
  [300, 10_000],
])('a thumb at %d means the value %d', (position, value) => {
  expect(valueAt(position, { sliderWidth: 300, min: 0, max: 10_000, step: 100 })).toBe(value);
});

test.each([
  ['left', 120, { left: 120, right: 200, top: 'right' }],
  ['left', -30, { left: 0, right: 200, top: 'right' }],
  ['left', 250, { left: 200, right: 200, top: 'left' }],
  ['right', 350, { left: 100, right: 300, top: 'right' }],
  ['right', 50, { left: 100, right: 100, top: 'right' }],
] as const)('the %s thumb dragged to %d', (side, target, thumbs) => {
  expect(moveThumb({ left: 100, right: 200, top: 'right' }, side, target, 300)).toEqual(thumbs);
});
