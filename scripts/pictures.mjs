// Draws every picture of the app into src/assets/images and writes the registry beside them.
// Run after: npm install --no-save @iconify-json/ph opentype.js svgo
import fs from 'node:fs';
import { createRequire } from 'node:module';
import opentype from 'opentype.js';
import { optimize } from 'svgo';
import { lines, marks, tiles } from './pictures.table.mjs';

const require = createRequire(import.meta.url);
const { icons, aliases } = require('@iconify-json/ph/icons.json');
const assets = new URL('../src/assets/', import.meta.url);

const INK = '#33312C';
const tones = {
  gold: ['#FFF4CC', '#FFC914'],
  sky: ['#E5F1FF', '#8CC4FF'],
  mint: ['#DEF5EC', '#7ADBB5'],
  coral: ['#FFEAE3', '#FFA98C'],
  lilac: ['#F0E9FD', '#C5A9F7'],
  sand: ['#F3F1EC', '#D9D3C4'],
};

const fontFile = fs.readFileSync(
  require.resolve('@expo-google-fonts/poppins/600SemiBold/Poppins_600SemiBold.ttf'),
);
const font = opentype.parse(new Uint8Array(fontFile).buffer);

function icon(name) {
  const found = icons[name] ?? icons[aliases[name]?.parent];
  if (!found) throw new Error(`There is no icon "${name}"`);
  return found.body;
}

/** An icon in one colour, which the screen can tint. */
const line = (name) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256">${icon(name).replaceAll('currentColor', INK)}</svg>`;

/** An icon with a coloured filling on a soft square. */
function tile(name, tone) {
  const [soft, fill] = tones[tone];
  const body = icon(`${name}-duotone`)
    .replace(/fill="currentColor"([^>]*?) opacity="\.2"/g, `fill="${fill}"$1`)
    .replace(/opacity="\.2"/g, `fill="${fill}"`)
    .replaceAll('currentColor', INK);
  return square(soft, body);
}

const square = (color, body) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-96 -96 448 448"><rect x="-96" y="-96" width="448" height="448" rx="136" fill="${color}"/>${body}</svg>`;

/** A name or its initials on a square of its colour. */
function mark(text, color) {
  const box = font.getPath(text, 0, 0, 100).getBoundingBox();
  const size = Math.min(190, (34000 / (box.x2 - box.x1)) | 0);
  const scale = size / 100;
  const x = 128 - ((box.x1 + box.x2) / 2) * scale;
  const y = 128 - ((box.y1 + box.y2) / 2) * scale;
  return square(color, `<path fill="#fff" d="${font.getPath(text, x, y, size).toPathData(1)}"/>`);
}

const small = (svg) =>
  optimize(svg, { floatPrecision: 1, multipass: true, plugins: ['preset-default'] }).data;

const files = new Map();
const pictures = {};
const oneColour = {};

function add(registry, key, file, svg) {
  if (registry[key]) throw new Error(`The key "${key}" stands in the table twice`);
  files.set(file, svg);
  registry[key] = file;
}

for (const [key, name] of Object.entries(lines)) add(oneColour, key, `line-${name}`, line(name));
for (const [tone, keys] of Object.entries(tiles)) {
  for (const [key, name] of Object.entries(keys))
    add(pictures, key, `${tone}-${name}`, tile(name, tone));
}
for (const [key, [text, color]] of Object.entries(marks)) {
  const file = `mark-${text}`.toLowerCase().replace(/[^a-z0-9]+/g, '-');
  add(pictures, key, file, mark(text, color));
}

fs.rmSync(new URL('images/', assets), { recursive: true, force: true });
fs.mkdirSync(new URL('images/', assets), { recursive: true });
const names = [...files.keys()].sort();
for (const name of names)
  fs.writeFileSync(new URL(`images/${name}.svg`, assets), small(files.get(name)));

const variable = (file) => file.replace(/-+(\w)/g, (_, letter) => letter.toUpperCase());
const table = (registry) =>
  Object.keys(registry)
    .sort()
    .map((key) => `  ${JSON.stringify(key)}: ${variable(registry[key])},\n`)
    .join('');
fs.writeFileSync(
  new URL('images.generated.ts', assets),
  `// Written by scripts/pictures.mjs.
${names.map((name) => `import ${variable(name)} from './images/${name}.svg';\n`).join('')}
export const pictures = {
${table(pictures)}};

export const lines = {
${table(oneColour)}};
`,
);
console.log(`${Object.keys({ ...pictures, ...oneColour }).length} keys, ${names.length} pictures`);
