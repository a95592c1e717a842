/*
 * Draws a house as an SVG string on a 400 by 320 canvas, centred on x 200 and standing on y 270.
 * Shapes are painted in array order, so the sky comes first and the windows, door and trees lie
 * over the wall.
 */
import { disc, rect } from '../core/shapes.ts';

const skies = {
  day: { sky: '#bfe3f7', sun: '#fff3b0', hills: '#9fd0b4', glass: '#5d8fb5' },
  dusk: { sky: '#f9c9a3', sun: '#fff0d6', hills: '#c9a08f', glass: '#ffe08a' },
};

const tree = (x: number) =>
  rect(x - 3, 240, 6, 32, '#7a5a3c') +
  disc(x, 228, 22, '#3f8f5f') +
  disc(x + 9, 220, 13, '#55a673');

export function drawHouse(
  floors: number,
  windowsAcross: number,
  wall: string,
  time: keyof typeof skies,
) {
  const { sky, sun, hills, glass } = skies[time];
  // Windows are 16 wide on a 26 grid. Seven floors of four windows give a width of 114 and a
  // height of 218, so the wall starts at x 143, y 52.
  const [width, height] = [windowsAcross * 26 + 10, floors * 26 + 36];
  const [x, y] = [200 - width / 2, 270 - height];
  // The index runs row by row: with four across, index 5 is the second window of the second row.
  const windows = Array.from({ length: floors * windowsAcross }, (_, index) =>
    rect(
      x + 10 + (index % windowsAcross) * 26,
      y + 10 + Math.floor(index / windowsAcross) * 26,
      16,
      16,
      glass,
    ),
  );
  // The sloped roof spans 40 + (width - 52) + 40, which is width + 28, so it overhangs the wall by
  // 14 on each side.
  const roof =
    floors > 3
      ? rect(x - 4, y - 6, width + 8, 8, '#4b5563')
      : `<path d="M${x - 14} ${y + 2}l40-44h${width - 52}l40 44z" fill="#a8503a"/>`;
  return [
    '<svg xmlns="http://www.w3.org/2000/svg" width="400" height="320" viewBox="0 0 400 320">',
    rect(0, 0, 400, 320, sky),
    disc(310, 84, 28, sun),
    `<path d="M0 215q70-70 160-15t240-25v100H0z" fill="${hills}"/>`,
    rect(0, 266, 400, 54, '#7dbb7f'),
    '<path d="M188 270h24l22 50h-68z" fill="#e6dcc8"/>',
    rect(x, y, width, height, wall),
    rect(x + width - 7, y, 7, height, '#0001'),
    roof,
    ...windows,
    rect(189, 244, 22, 26, '#5b4636'),
    tree(x - 30),
    tree(x + width + 30),
    '</svg>',
  ].join('');
}
