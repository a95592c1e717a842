import { pictureReply } from '../core/rawReply.ts';
import { webGet } from '../core/routes.ts';
import { disc } from '../core/shapes.ts';

const horizontalStripes = (...colours: string[]) =>
  colours
    .map((colour, index) => {
      const height = 40 / colours.length;
      return `<rect y="${index * height}" width="60" height="${height}" fill="${colour}"/>`;
    })
    .join('');

const verticalStripes = (...colours: string[]) =>
  `<g transform="rotate(-90) translate(-40 0) scale(.667 1.5)">${horizontalStripes(...colours)}</g>`;

const stripes = (count: number) =>
  horizontalStripes(
    ...Array.from({ length: count }, (_, index) => (index % 2 ? '#fff' : '#c8102e')),
  );

/** The flags are simplified, because the app shows them at most 28 points wide. */
const flags: Record<string, string> = {
  ph: `${horizontalStripes('#0038a8', '#ce1126')}<path d="M0 0l34.6 20L0 40z" fill="#fff"/>${disc(11, 20, 5, '#fcd116')}`,
  sg: `${horizontalStripes('#ef3340', '#fff')}${disc(13, 10, 7, '#fff')}${disc(16, 10, 7, '#ef3340')}`,
  ae: `${horizontalStripes('#00843d', '#fff', '#000')}<path d="M0 0h15v40H0z" fill="#c8102e"/>`,
  qa: '<path d="M0 0h60v40H0z" fill="#8a1538"/><path d="M0 0h18l6 4-6 4 6 4-6 4 6 4-6 4 6 4-6 4 6 4-6 4H0z" fill="#fff"/>',
  hk: `${horizontalStripes('#de2910')}${[0, 72, 144, 216, 288].map((angle) => `<ellipse cx="30" cy="12.500" rx="4" ry="7" fill="#fff" transform="rotate(${angle} 30 20)"/>`).join('')}`,
  my: `${stripes(14)}<path d="M0 0h30v23H0z" fill="#010066"/>${disc(12, 11, 7, '#fc0')}${disc(14, 11, 6, '#010066')}${disc(21, 11, 4, '#fc0')}`,
  us: `${stripes(13)}<path d="M0 0h26v21.500H0z" fill="#3c3b6e"/>`,
  jp: `${horizontalStripes('#fff')}${disc(30, 20, 12, '#bc002d')}`,
  id: horizontalStripes('#ce1126', '#fff'),
  de: horizontalStripes('#000', '#d00', '#ffce00'),
  fr: verticalStripes('#002395', '#fff', '#ed2939'),
  it: verticalStripes('#009246', '#fff', '#ce2b37'),
};

const unknown = (code: string) =>
  `${horizontalStripes('#e5e7ec')}<text x="30" y="28" font-family="sans-serif" font-size="22" text-anchor="middle" fill="#5b6170">${code.replace(/\W/g, '').slice(0, 3).toUpperCase()}</text>`;

/** The flag for "any country abroad". */
const world = `${horizontalStripes('#2f80ed')}<g fill="none" stroke="#fff" stroke-width="1.5"><circle cx="30" cy="20" r="13"/><ellipse cx="30" cy="20" rx="6" ry="13"/><path d="M18 15.500h24M18 24.500h24"/></g>`;

const flagPicture = (shapes: string) =>
  pictureReply(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 60 40">${shapes}</svg>`);

const flagOf = (code: string) => flagPicture(flags[code.toLowerCase()] ?? unknown(code));

export default [
  webGet('/flags/png/:code', { isPublic: true }, ({ params }) => flagOf(params.code)),
  webGet('/flight-flags/:code/shiny/64.png', { isPublic: true }, ({ params: { code } }) =>
    code === 'CT' ? flagPicture(world) : flagOf(code),
  ),
];
