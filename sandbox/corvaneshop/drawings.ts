/*
 * Draws product pictures as SVG text. `drawProduct` picks a shape by name, fills it with the
 * product's colour and lays a white label with a word over it. SVG paints in document order, so
 * the order in which parts are joined decides what covers what.
 */
import { rect } from '../core/shapes.ts';

const path = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;

const dark = '#33312c';
/**
 * Black at about 13% opacity, which darkens any colour beneath it.
 */
const shade = '#0002';

/** Drawings of packages, 120 by 120, with room for a label in the middle. */
const packages = {
  bottle: (colour: string) =>
    rect(51, 12, 18, 14, dark, 3) +
    path('M53 26h14q0 7 8 10t8 12v50q0 6-6 6H43q-6 0-6-6V48q0-9 8-12t8-10', colour),
  jar: (colour: string) => rect(30, 40, 60, 64, colour, 10) + rect(33, 26, 54, 16, dark, 4),
  // The side is painted in the box's colour and then again in `shade`, so it looks darker than the
  // front.
  box: (colour: string) =>
    rect(32, 28, 56, 76, colour, 2) +
    path('M32 29l9-10h56l-9 10zM88 28l9-9v75l-9 10z', colour) +
    path('M88 28l9-9v75l-9 10z', shade),
  // The second bar is a translucent white one, six units higher, which lightens the top.
  bar: (colour: string) => rect(16, 46, 88, 58, colour, 20) + rect(16, 40, 88, 56, '#fff5', 20),
  pouch: (colour: string) =>
    path('M33 18h54l-2 14q8 40 6 66 0 6-6 6H35q-6 0-6-6-2-26 6-66z', colour) +
    rect(34, 24, 52, 4, shade, 0),
  tube: (colour: string) =>
    rect(46, 90, 28, 14, dark, 3) +
    path('M33 16h54l-7 75H40z', colour) +
    rect(33, 16, 54, 5, shade, 0),
};

/**
 * Derived from the drawings, so a new shape is accepted as soon as it is added there.
 */
type Package = keyof typeof packages;

/**
 * `word` goes into the markup as it is, so it must not contain `&` or `<`.
 */
export const drawProduct = (shape: Package, colour: string, word: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 120"><ellipse cx="60" cy="105" rx="38" ry="4" fill="${shade}"/>${packages[shape](colour)}${rect(41, 52, 38, 34, '#fff', 4)}${path('M53 70q-1-14 15-14 0 15-15 14', colour)}<text x="60" y="81" font-family="sans-serif" font-weight="bold" font-size="7" text-anchor="middle" fill="${dark}">${word}</text></svg>`;
