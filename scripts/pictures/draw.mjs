/*
 * Turns icons and letters into SVG text. The icon set and the font are read once, when the module
 * loads. Fragments come from glyph and figure, which draw in a 256 by 256 space, and from words,
 * which places its path around a given point; a caller has to put them inside svg. The short
 * functions at the end do this and return complete pictures.
 */
import fs from 'node:fs';
import { createRequire } from 'node:module';
import opentype from 'opentype.js';
import svgpath from 'svgpath';

const require = createRequire(import.meta.url);
const { icons } = require('@iconify-json/ph/icons.json');

export const INK = '#33312C';
/** Each colour family's light background and strong fill. */
export const tones = {
  gold: ['#FFF4CC', '#FFC914'],
  sky: ['#E5F1FF', '#8CC4FF'],
  mint: ['#DEF5EC', '#7ADBB5'],
  coral: ['#FFEAE3', '#FFA98C'],
  lilac: ['#F0E9FD', '#C5A9F7'],
  sand: ['#F3F1EC', '#D9D3C4'],
};

const poppins = require.resolve('@expo-google-fonts/poppins/600SemiBold/Poppins_600SemiBold.ttf');
/**
 * A small Node buffer can be a slice of a larger shared one. Copying it into a new array gives a
 * buffer with the font's bytes and nothing else.
 */
const font = opentype.parse(new Uint8Array(fs.readFileSync(poppins)).buffer);

export const svg = (box, body, more = '') =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${box}"${more}>${body}</svg>`;

function icon(name) {
  if (!icons[name])
    throw new Error(`node_modules/@iconify-json/ph/icons.json has no icon "${name}"`);
  return icons[name].body;
}

/** An icon in one colour, 256 by 256. */
export function glyph(name, color = INK) {
  // An angle may follow the name: "arrow-up@90" is turned by 90 degrees around the icon's centre,
  // 128 128.
  const [iconName, angle] = name.split('@');
  const body = icon(iconName).replaceAll('currentColor', color);
  return angle ? `<g transform="rotate(${angle} 128 128)">${body}</g>` : body;
}

/** A white icon with dark outlines, and its shaded parts in the colour `fill`, 256 by 256. */
export function figure(name, fill, outline = name) {
  // Each subpath is filled as a path of its own, so the inner edge of an outline can't cut a hole
  // in the white. Coordinates must be absolute before the split, because a relative start would
  // depend on the subpath before it.
  const drawn = icon(outline);
  const inside = [...drawn.matchAll(/ d="([^"]+)"/g)]
    .flatMap(([, d]) => svgpath(d).abs().toString().split(/(?=M)/))
    .map((d) => `<path d="${d}"/>`)
    .join('');
  // The duotone form marks its shaded parts with opacity .2. Removing their opacity and fill lets
  // the group's colour show at full strength.
  const filling = icon(`${name}-duotone`)
    .match(/<[^<>]*opacity="\.2"[^<>]*>/g)
    .join('')
    .replace(/ (opacity|fill)="[^"]*"/g, '');
  return `<g fill="#fff">${inside}</g><g fill="${fill}">${filling}</g>${drawn.replaceAll('currentColor', INK)}`;
}

/** Text as a path, centred on a point and scaled to fit the width and height. */
export function words(text, x, y, width, height, color) {
  const at = (size, dx = 0, dy = 0) => font.getPath(text, dx, dy, size);
  const unit = at(100).getBoundingBox();
  // Text that measures 500 by 70 at size 100 and must fit 160 by 44 gets the smaller of 0.32 and
  // 0.63, so its size is 32.
  const size = 100 * Math.min(width / (unit.x2 - unit.x1), height / (unit.y2 - unit.y1));
  const box = at(size).getBoundingBox();
  // Centres the drawn outline rather than the baseline, so letters without descenders still sit in
  // the middle.
  const path = at(size, x - (box.x1 + box.x2) / 2, y - (box.y1 + box.y2) / 2);
  const d = path.commands.map(
    ({ type, ...points }) =>
      type +
      Object.values(points)
        .map((n) => n.toFixed(2))
        .join(' '),
  );
  return `<path fill="${color}" d="${d.join('')}"/>`;
}

/**
 * The 400 wide square leaves a margin of 72 on each side of a 256 wide icon.
 */
const square = (color, body) =>
  svg(
    '-72 -72 400 400',
    `<rect x="-72" y="-72" width="400" height="400" rx="120" fill="${color}"/>${body}`,
  );

export const line = (name) => svg('0 0 256 256', glyph(name));
export const sign = (name, color) => svg('0 0 256 256', glyph(name, color));
export const filled = (name, tone) => svg('0 0 256 256', figure(name, tones[tone][1]));
export const tile = (name, tone) => square(tones[tone][0], figure(name, tones[tone][1]));
/**
 * Short texts get a narrower but taller limit: one letter may be 165 high, two or more 130, and
 * three or more may be 270 wide.
 */
export const mark = (text, color) =>
  square(
    color,
    words(text, 128, 128, text.length > 2 ? 270 : 220, text.length > 1 ? 130 : 165, '#fff'),
  );
/**
 * Without an ink the icon gets glyph's default colour, because undefined triggers the default.
 */
export const disc = (name, color, ink) =>
  svg('-72 -72 400 400', `<circle cx="128" cy="128" r="200" fill="${color}"/>${glyph(name, ink)}`);
export const plate = (text, color) =>
  svg(
    '0 0 200 100',
    `<rect width="200" height="100" rx="24" fill="${color}"/>${words(text, 100, 50, 160, 44, '#fff')}`,
  );
