// The larger pictures: the logo, illustrations, backgrounds, frames and sample photos.
import { figure, glyph, INK, svg, tones, words } from './draw.mjs';

const GOLD = '#FFD548';
const DARK_GOLD = '#FFC914';
const GREEN = '#27AE60';
const RED = '#EB5757';
const AMBER = '#F2994A';
const BLUE = '#277DF1';

/** Large icons need thin outlines. */
const fine = (name, fill) => figure(name, fill, `${name}-light`);
/**
 * Shrinks or enlarges a 256 wide icon to `size`, with its top left corner at x and y: size 64
 * gives a scale of 0.25.
 */
const put = (x, y, size, body) =>
  `<g transform="translate(${x} ${y}) scale(${size / 256})">${body}</g>`;
/**
 * The text in `more` follows the last attribute directly, so it must start with a space. The same
 * holds for the three helpers below.
 */
const circle = (x, y, r, fill, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"${more}/>`;
const box = (x, y, width, height, r, fill, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${r}" fill="${fill}"${more}/>`;
const path = (d, fill, more = '') => `<path d="${d}" fill="${fill}"${more}/>`;
const stroke = (d, color, width, more = '') =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${more}/>`;
/** Lets a screen stretch a picture to another shape. */
const STRETCH = ' preserveAspectRatio="none"';

// The logo: a C around a coin.

const sign = stroke('M262 124A98 98 0 1 0 262 276', GOLD, 56) + circle(282, 200, 30, '#fff');
/**
 * The sign is drawn over the square, and appIcon reuses it without the rounded corners.
 */
const emblem = box(0, 0, 400, 400, 120, INK) + sign;
/** The app icon has no rounded corners, because the phone cuts it into its own shape. */
export const appIcon = svg('0 0 400 400', box(0, 0, 400, 400, 0, INK) + sign);
const wordmark = (x, y, width, height) => words('Corvane', x, y, width, height, INK);
/**
 * The word may fill 1000 units around x 960, from 460 to 1460. That leaves a gap of at least 60
 * after the emblem, which ends at 400.
 */
const beside = svg('0 0 1480 400', emblem + wordmark(960, 200, 1000, 250));
/**
 * At scale .875 the emblem is 350 wide, and moving it by 225 centres it in 800. The word's area
 * starts at y 400, which is 50 below the emblem.
 */
const below = svg(
  '0 0 800 560',
  `<g transform="translate(225)scale(.875)">${emblem}</g>${wordmark(400, 475, 700, 150)}`,
);

// Illustrations: one object on a soft shape, often with a badge such as a tick.

const blob =
  'M201 38c62-4 128 29 152 86s4 130-37 174-111 57-167 42S45 268 38 207 64 92 104 64s62-24 97-26z';
/**
 * Each badge has an icon for its middle and a colour for its disc. Bold icons stay readable at the
 * small size that spot gives them.
 */
const badges = {
  done: ['check-bold', GREEN],
  wrong: ['x-bold', RED],
  warn: ['exclamation-mark-bold', AMBER],
  wait: ['dots-three-bold', BLUE],
  add: ['plus-bold', BLUE],
  ask: ['question-mark-bold', BLUE],
};

/**
 * With `onGold`, the ground is half-transparent white and the small ornaments are white, so they
 * stand out on a gold screen. The main icon keeps the tone's strong fill in both cases.
 */
function spot(name, { badge, tone = 'gold', onGold = false } = {}) {
  const [soft, fill] = tones[tone];
  const ground = onGold ? path(blob, '#fff', ' opacity=".5"') : path(blob, soft);
  const accent = onGold ? '#fff' : fill;
  const around = [
    put(44, 70, 48, glyph('sparkle-fill', accent)),
    put(318, 44, 34, glyph('sparkle-fill', accent)),
    circle(358, 246, 8, accent),
    circle(40, 262, 6, accent),
    circle(112, 30, 6, accent),
  ].join('');
  // Without a badge, or with a name that isn't in the table, mark is undefined and the seal stays
  // empty.
  const [mark, color] = badges[badge] ?? [];
  // The white disc of radius 54 under the coloured one of 44 leaves a ring of 10, which separates
  // the badge from the icon behind it. The 56 wide glyph starts at 258 and 254, so its centre is
  // 286 282, like that of the discs.
  const seal = mark
    ? circle(286, 282, 54, '#fff') +
      circle(286, 282, 44, color) +
      put(258, 254, 56, glyph(mark, '#fff'))
    : '';
  // Later parts cover earlier ones, so the seal must come last. The main icon is 244 wide and
  // starts at 78, which centres it across the 400 wide picture.
  return svg('0 0 400 400', ground + around + put(78, 72, 244, fine(name, fill)) + seal);
}

/**
 * Three layers from back to front, each starting lower at the left edge. The curves span exactly
 * 412, the width of the pictures that use them, and the sides run far below the view, so no lower
 * edge shows.
 */
const hills = (y, d1, d2, d3) =>
  path(`M0 ${y + 40}c70-50 150-30 220-8s130 10 192-26v400H0z`, d1) +
  path(`M0 ${y + 78}c90-38 170 4 250 8s110-22 162-42v360H0z`, d2) +
  path(`M0 ${y + 92}c60 24 150 26 232 8s130-10 180 14v300H0z`, d3);

/**
 * Each row is x, height and width. Nothing stands between 144 and 236, which leaves a gap in the
 * middle of the skyline.
 */
const towers = [
  [18, 46, 22],
  [44, 62, 18],
  [66, 38, 26],
  [96, 70, 20],
  [120, 52, 24],
  [236, 44, 26],
  [266, 66, 20],
  [290, 50, 22],
  [316, 74, 18],
  [338, 42, 28],
  [370, 58, 22],
];
/**
 * Towers rise from `ground` but also reach 40 below it. In bg_login that takes them to 136, past
 * the lower edge at 130, so no gap can open between them and the hills painted over them.
 */
const skyline = (ground, color) =>
  towers
    .map(([x, height, width]) => box(x, ground - height, width, height + 40, 4, color))
    .join('');

/**
 * Circles around one centre go from the largest to the smallest, because each is painted over the
 * one before. Pictures without STRETCH keep their proportions when a screen gives them another
 * shape.
 */
const backgrounds = {
  bg_login: svg(
    '0 0 412 130',
    skyline(96, '#FFF1C2') + hills(38, '#FFE38A', GOLD, DARK_GOLD),
    STRETCH,
  ),
  bgsuccess: svg(
    '0 0 412 892',
    box(0, 0, 412, 892, 0, GOLD) +
      circle(206, 422, 470, '#FFDA5C') +
      circle(206, 422, 330, '#FFDF73') +
      circle(206, 422, 190, '#FFE58E') +
      hills(730, '#FFD13A', '#FFCB24', DARK_GOLD),
  ),
  background: svg(
    '0 0 412 892',
    box(0, 0, 412, 892, 0, '#fff') +
      circle(400, 20, 190, '#FFF9E3') +
      circle(400, 20, 120, '#FFF1C2') +
      hills(760, '#FFF9E3', '#FFF1C2', '#FFE38A'),
    STRETCH,
  ),
  kycbg: svg(
    '0 0 412 240',
    box(0, 0, 412, 240, 0, GOLD) +
      circle(380, 20, 170, '#FFDF73') +
      circle(380, 20, 100, '#FFE58E') +
      circle(10, 250, 110, DARK_GOLD),
    STRETCH,
  ),
  mask: svg(
    '0 0 412 100',
    box(0, 0, 412, 100, 0, GOLD) + circle(390, 0, 110, '#FFDF73') + circle(390, 0, 64, '#FFE58E'),
    STRETCH,
  ),
  bg_receipt: svg(
    '0 0 412 892',
    box(0, 0, 412, 892, 0, '#F5F5F5') +
      path('M0 0h412v250c-120 50-290 50-412 0z', GOLD) +
      circle(360, 40, 130, '#FFDF73', ' opacity=".7"'),
  ),
  rectangle: svg('0 0 320 48', box(0, 0, 320, 48, 12, '#FFF9E3'), STRETCH),
  rectangle_radius: svg(
    '0 0 320 64',
    box(1, 1, 318, 62, 14, '#FFF9E3', ` stroke="${DARK_GOLD}" stroke-dasharray="6 5"`),
    STRETCH,
  ),
  footer_logo: svg(
    '0 0 360 60',
    path('M0 18c70-26 130 12 200 4S310 0 360 12v48H0z', GOLD) + wordmark(180, 42, 90, 18),
  ),
};

/**
 * Runs along the top, down half the height, then back to the left in `count` curves. For 340 by 44
 * with 17 teeth, each is 20 wide. A quadratic curve reaches half of its control point's depth of
 * 22, so the tips are at 33 and stay inside the picture.
 */
const teeth = (width, height, count) => {
  const step = width / count;
  return `M0 0H${width}V${height / 2}${`q${-step / 2} ${height / 2} ${-step} 0`.repeat(count)}z`;
};
/**
 * The corners have a radius of 20. At the height `notch`, a half circle of radius 13 is cut into
 * each side, so `notch` must stay more than 33 away from the top and the bottom.
 */
const ticket = (width, height, notch) =>
  `M20 0H${width - 20}a20 20 0 0 1 20 20V${notch - 13}a13 13 0 0 0 0 26V${height - 20}a20 20 0 0 1-20 20H20a20 20 0 0 1-20-20V${notch + 13}a13 13 0 0 0 0-26V20A20 20 0 0 1 20 0z`;
/**
 * The turn is around 165 300, the centre of both the sheet and the picture. Turned by 4 degrees,
 * the sheet reaches about 158 to each side, still within the 165 available.
 */
const sheet = (turn, fill) =>
  svg('0 0 330 600', box(26, 30, 278, 540, 26, fill, ` transform="rotate(${turn} 165 300)"`));
/** Darkens the camera's picture around `window`, the area for an ID, a QR code or a face. */
function cameraFrame(window, corners) {
  // The window's path is joined to the full rectangle, and the evenodd rule leaves the area inside
  // both unpainted, whichever way the window is drawn. The window must therefore be a closed path
  // that starts with its own M.
  return svg(
    '0 0 412 640',
    path(`M0 0h412v640H0z${window}`, '#000', ' fill-rule="evenodd" opacity=".55"') +
      stroke(corners, GOLD, 5),
    STRETCH,
  );
}

/**
 * In completeframe the dotted line lies at 435, the height of the notches, and stops 13 short of
 * each. A dash of length 1 looks like a dot because stroke has round ends. While camerabg marks
 * the four corners of its window, selfie passes one ellipse twice, so its whole edge is drawn.
 * That ellipse is two half arcs, because a single arc can't end where it starts.
 */
const frames = {
  completeframe: svg(
    '0 0 350 687',
    path(ticket(350, 687, 435), '#fff') +
      stroke('M26 435H324', '#E9E9E9', 2, ' stroke-dasharray="1 8"'),
    STRETCH,
  ),
  rectangle_one: sheet(0, '#fff'),
  rectangle_two: sheet(-4, '#FFF1C2'),
  rectangle_three: sheet(4, '#FFF9E3'),
  bg_bottom: svg('0 0 340 44', path(teeth(340, 44, 17), '#fff'), STRETCH),
  receipt_bottom_malayan: svg('0 0 340 40', path(teeth(340, 40, 17), '#fff'), STRETCH),
  camerabg: cameraFrame(
    'M46 206a16 16 0 0 0-16 16v196a16 16 0 0 0 16 16h320a16 16 0 0 0 16-16V222a16 16 0 0 0-16-16z',
    'M30 256V222a16 16 0 0 1 16-16h34M332 206h34a16 16 0 0 1 16 16v34M382 384v34a16 16 0 0 1-16 16h-34M80 434H46a16 16 0 0 1-16-16v-34',
  ),
  selfie: cameraFrame(
    'M206 70a136 180 0 1 0 0 360 136 180 0 1 0 0-360z',
    'M206 70a136 180 0 1 0 0 360 136 180 0 1 0 0-360z',
  ),
  connecting_lines_left: svg(
    '0 0 64 8',
    stroke('M3 4h58', '#C9C9C9', 2, ' stroke-dasharray="1 6"'),
  ),
  dashboard: svg(
    '0 0 160 120',
    box(0, 0, 160, 120, 18, '#FFF9E3') +
      stroke('M0 104l34-18 30 10 36-34 26 10 34-30', '#FFE38A', 5),
    STRETCH,
  ),
};

/**
 * Everything is placed from the centre, so the same drawing suits 350 by 300 and 372 by 250. The
 * border is 4 inside the edge, which keeps its full width visible. The plus is 26 wide and starts
 * at 37 and 23 from the centre, so its middle is at 50 and 36, like that of its discs.
 */
const dropArea = (width, height) =>
  svg(
    `0 0 ${width} ${height}`,
    box(
      4,
      4,
      width - 8,
      height - 8,
      20,
      '#FFFBEC',
      ` stroke="${DARK_GOLD}" stroke-width="2" stroke-dasharray="9 8"`,
    ) +
      put(width / 2 - 55, height / 2 - 60, 110, fine('image', DARK_GOLD)) +
      circle(width / 2 + 50, height / 2 + 36, 24, '#fff') +
      circle(width / 2 + 50, height / 2 + 36, 19, BLUE) +
      put(width / 2 + 37, height / 2 + 23, 26, glyph('plus-bold', '#fff')),
  );

/**
 * The two curved roads are drawn twice, 15 wide and then 9 wide in a lighter colour, which leaves
 * an edge of 3 on both sides. They start and end outside the picture, so their round ends don't
 * show.
 */
const streets =
  box(0, 0, 412, 892, 0, '#EFECE4') +
  path('M250 0c-20 120 60 200 40 330s-90 160-60 300 100 160 90 262h92V0z', '#BFE0F5') +
  path('M30 90h140v120H30zM40 560h130v150H40z', '#CDEBCB') +
  stroke(
    'M-10 60L300 20M-10 250l300-40M-10 430l260-30M-10 540l240-10M-10 760l330-40M200-10l-20 910M20-10l-10 910M100 230L90 900',
    '#fff',
    9,
  ) +
  stroke('M-10 340C100 330 200 350 422 300M110-10C90 200 150 500 120 900', '#FFE38A', 15) +
  stroke('M-10 340C100 330 200 350 422 300M110-10C90 200 150 500 120 900', '#FFF4CC', 9);
/**
 * The point x y falls halfway across the icon and nine tenths of the way down, so the pin stands
 * on the place instead of covering it with its centre.
 */
const pin = (x, y, size) => put(x - size / 2, y - size * 0.9, size, glyph('map-pin-fill', RED));
/**
 * The view starts at y 300, so the banner shows the strip of the map from 300 to 400, and all
 * positions here are map coordinates. The white box and its icon are both centred on 53 350,
 * halfway down the strip.
 */
const banner = (name) =>
  svg(
    '0 300 412 100',
    streets +
      box(20, 317, 66, 66, 20, '#fff') +
      put(30, 327, 46, fine(name, DARK_GOLD)) +
      pin(206, 372, 52),
  );

/**
 * Each row is a tone, a large icon and a small one. The position decides the key, the first row
 * being "1h", so a row inserted in the middle would change the pictures of all keys after it. Icon
 * names have no style ending, because fine and figure add "-light" and "-duotone", and both forms
 * must exist.
 */
const places = [
  ['sky', 'building-office', 'tree-palm'],
  ['gold', 'buildings', 'tree'],
  ['coral', 'island', 'sailboat'],
  ['mint', 'building-apartment', 'tree-palm'],
  ['lilac', 'city', 'tree-evergreen'],
  ['sky', 'house-line', 'tree-palm'],
  ['gold', 'building', 'swimming-pool'],
  ['mint', 'tent', 'tree-evergreen'],
  ['coral', 'building-office', 'umbrella'],
  ['lilac', 'buildings', 'tree-palm'],
  ['sky', 'lighthouse', 'boat'],
  ['gold', 'house', 'tree'],
];
/**
 * The ground starts at 206 and is painted before the icons, whose areas end at 232 and 222, so
 * they stand on it instead of floating above. The hill behind has the same fill at 45 percent,
 * which makes it look farther away.
 */
const hotel = ([tone, house, side]) => {
  const [soft, fill] = tones[tone];
  return svg(
    '0 0 400 240',
    box(0, 0, 400, 240, 0, soft) +
      circle(322, 62, 30, '#fff') +
      path('M0 178c90-40 180-30 250-8s110 4 150-14v84H0z', fill, ' opacity=".45"') +
      box(0, 206, 400, 34, 0, fill) +
      put(96, 42, 190, fine(house, fill)) +
      put(268, 116, 106, fine(side, fill)),
  );
};
/**
 * The list is used twice for the room pictures, so "7r" is the same drawing as "1r", and the two
 * share one file.
 */
const furniture = [
  ['gold', 'bed', 'lamp'],
  ['sky', 'bed', 'armchair'],
  ['mint', 'couch', 'lamp-pendant'],
  ['coral', 'bed', 'potted-plant'],
  ['lilac', 'bathtub', 'towel'],
  ['sand', 'bed', 'television-simple'],
];
/**
 * The window's bars cross at 82 69, the middle of its 84 by 70 pane, and have the colour of the
 * wall. The floor starts at 196, and the furniture is painted over it.
 */
const room = ([tone, main, side]) => {
  const [soft, fill] = tones[tone];
  return svg(
    '0 0 400 240',
    box(0, 0, 400, 240, 0, soft) +
      box(0, 196, 400, 44, 0, fill) +
      box(40, 34, 84, 70, 10, '#fff') +
      stroke('M82 34v70M40 69h84', soft, 4) +
      put(112, 58, 184, fine(main, fill)) +
      put(282, 102, 100, fine(side, fill)),
  );
};
/**
 * Counting starts at 1, and the letter keeps the sets apart: the first hotel is "1h" and the first
 * room "1r".
 */
const numbered = (letter, drawings) =>
  Object.fromEntries(drawings.map((drawing, index) => [`${index + 1}${letter}`, drawing]));

/**
 * The gradient runs from the top left to the bottom right corner. Its id can be the same on each
 * card because every card is an SVG document of its own. The ink colours both the name and the
 * heart, so it must contrast with both ends of the gradient.
 */
const healthCard = (name, from, to, ink) =>
  svg(
    '0 0 320 200',
    `<linearGradient id="a" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>` +
      box(0, 0, 320, 200, 22, 'url(#a)') +
      circle(290, 20, 120, '#fff', ' opacity=".14"') +
      box(26, 30, 44, 34, 8, '#fff', ' opacity=".75"') +
      put(244, 24, 52, glyph('heartbeat-fill', ink)) +
      words(name, 160, 156, 160, 28, ink),
  );

/**
 * Painted from back to front: disc, shoulders, neck, head, hair. The head hides the top of the
 * neck. The lower edge of the shoulders is an arc with the disc's radius of 100, so it follows the
 * rim.
 */
const rider =
  circle(100, 100, 100, '#E5F1FF') +
  path('M30 170c8-38 38-52 70-52s62 14 70 52a100 100 0 0 1-140 0z', DARK_GOLD) +
  box(84, 100, 32, 34, 14, '#E0A77E') +
  circle(100, 78, 34, '#F0BE96') +
  path('M62 76c-4-34 18-50 40-50s40 18 36 48c-8-14-20-20-34-20s-32 6-42 22z', INK);

/**
 * The clip rounds the corners of the stripes and the triangle together, which are drawn square.
 * The four strokes cross at 11.5 20, the centre of the circle, and so give eight rays.
 */
const flag = `<clipPath id="a"><rect width="60" height="40" rx="6"/></clipPath><g clip-path="url(#a)">${box(0, 0, 60, 20, 0, '#1F4FA8')}${box(0, 20, 60, 20, 0, '#D5303E')}${path('M0 0l34 20L0 40z', '#fff')}${circle(11.5, 20, 4.4, DARK_GOLD)}${stroke('M11.500 12.500v15M4 20h15M6.200 14.700l10.600 10.600M16.800 14.700L6.200 25.300', DARK_GOLD, 1.4)}</g>`;

/**
 * Each key here becomes a picture key, and pictures.mjs stops if another of its picture tables has
 * the same one. Inside this object there is no such check: a repeated key, even from a spread,
 * silently replaces the earlier drawing. The "kzr" drawing also becomes the site's icon.svg, so it
 * can't be removed or renamed here alone.
 */
export const scenes = {
  kzr: svg('0 0 400 400', emblem),
  corvane: beside,
  corvanelogo: beside,
  corvane_logo_malayan: beside,
  corvanev2: below,

  done: spot('receipt', { badge: 'done' }),
  success_icon_malayan: spot('shield-check', { badge: 'done', tone: 'mint' }),
  success_domestic: spot('airplane-tilt', { badge: 'done', tone: 'sky' }),
  cashincompleted: spot('wallet', { badge: 'done' }),
  allset: spot('confetti', { badge: 'done' }),
  rejected: spot('receipt', { badge: 'wrong', tone: 'coral' }),
  cancelled: spot('receipt-x', { tone: 'coral' }),
  pendingImage: spot('hourglass-medium', { badge: 'wait' }),
  processing: spot('identification-card', { badge: 'wait' }),
  id_approved: spot('identification-card', { badge: 'done' }),
  id_rejected: spot('identification-card', { badge: 'wrong', tone: 'coral' }),
  alerticon: spot('wallet', { badge: 'warn', tone: 'coral' }),
  reminder: spot('bell-ringing'),
  comingsoon: spot('rocket-launch', { tone: 'sky' }),
  empty: spot('tray', { tone: 'sand' }),
  forgot: spot('lock-key', { badge: 'ask' }),
  redlock: spot('lock-key', { badge: 'warn', tone: 'coral' }),
  verify_email: spot('envelope-simple-open', { badge: 'done' }),
  verify_mobile: spot('device-mobile', { badge: 'done' }),
  newmessage: spot('chats-circle', { tone: 'sky' }),
  addnet: spot('user-plus', { tone: 'lilac' }),
  id: spot('identification-card'),
  scanme: spot('scan-smiley'),
  fillup: spot('note-pencil'),
  searchrider: spot('moped', { onGold: true }),
  accset1: spot('gear-six', { onGold: true }),
  changeemail: spot('envelope-simple', { onGold: true }),
  changetranspass: spot('lock-key', { onGold: true }),

  ...backgrounds,
  ...frames,
  newupload: dropArea(350, 300),
  upload: dropArea(372, 250),

  test_map: svg('0 0 412 892', streets),
  maplocation: banner('navigation-arrow'),
  searchimage: banner('map-trifold'),
  searchneaby: banner('storefront'),

  ...numbered('h', places.map(hotel)),
  hotel_img: hotel(['sand', 'building-apartment', 'tree-palm']),
  ...numbered('r', [...furniture, ...furniture].map(room)),
  maxi_titanium: healthCard('Titanium', '#6B7280', '#374151', '#fff'),
  maxi_platinum: healthCard('Platinum', '#DDE3EA', '#A9B4C2', INK),
  prima_silver: healthCard('Silver', '#E8E8E8', '#B9B9B9', INK),
  prima_gold: healthCard('Gold', '#FFE38A', '#E5AE1C', INK),
  e_ready_platinum: healthCard('Platinum', '#CFE8F5', '#8CB8D6', INK),
  e_ready_titanium: healthCard('Titanium', '#5B7C99', '#2C4963', '#fff'),

  test_profile: svg('0 0 200 200', rider),
  philippines: svg('0 0 60 40', flag),
  soldout: svg(
    '0 0 200 200',
    `<g transform="rotate(-18 100 100)">${box(16, 74, 168, 52, 12, RED)}${words('SOLD OUT', 100, 100, 136, 26, '#fff')}</g>`,
  ),
  samplesign: svg(
    '0 0 300 120',
    stroke(
      'M24 84c22-46 44-66 54-58s-18 62-30 66 14-34 40-38-2 34 16 32 18-38 30-36-10 36 6 34 26-40 36-36-12 34 4 34 28-30 40-30 2 20 16 18 26-10 40-14',
      INK,
      3.5,
    ),
    STRETCH,
  ),
};
