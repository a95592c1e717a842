// Draws all pictures into public/pictures, and lists them in src/assets/images.generated.ts. Run
// `npm run pictures` after changing scripts/pictures.
import fs from 'node:fs';
import { Resvg } from '@resvg/resvg-js';
import { optimize } from 'svgo';
import { disc, filled, line, mark, plate, sign, tile } from './pictures/draw.mjs';
import { appIcon, scenes } from './pictures/scenes.mjs';
import {
  airlines,
  discs,
  filledIcons,
  lineIcons,
  marks,
  plates,
  signs,
  tiles,
} from './pictures/table.mjs';

const assets = new URL('../src/assets/', import.meta.url);
const folder = new URL('../public/pictures/', import.meta.url);

const pictures = new Map();
/** Outlines in one colour, which a screen can tint. */
const lines = new Map();

/**
 * Keys must be unique within one map, but a key may be in both maps. The name matters later, when
 * the file is named, and is the key itself unless the caller gives another.
 */
function add(keys, key, svg, name = key) {
  if (keys.has(key)) throw new Error(`Two pictures have the key "${key}"`);
  keys.set(key, { svg, name });
}

for (const [key, icon] of Object.entries(lineIcons)) add(lines, key, line(icon), icon);

/**
 * The tables are grouped by tone, then map a key to an icon. Naming a drawing after icon, kind and
 * tone, such as "bell-tile-gold", suits a file that several keys may share.
 */
const addByTone = (table, draw, kind) => {
  for (const [tone, keys] of Object.entries(table)) {
    for (const [key, icon] of Object.entries(keys)) {
      add(pictures, key, draw(icon, tone), `${icon}-${kind}-${tone}`);
    }
  }
};
const addAll = (table, draw) => {
  for (const [key, args] of Object.entries(table)) add(pictures, key, draw(...args));
};
addByTone(tiles, tile, 'tile');
addByTone(filledIcons, filled, 'filled');
addAll(signs, sign);
addAll(discs, disc);
addAll(marks, mark);
addAll(plates, plate);
for (const [code, color] of Object.entries(airlines)) {
  add(pictures, `airline_${code}`, plate(code, color));
}
for (const [key, svg] of Object.entries(scenes)) add(pictures, key, svg);

/**
 * One decimal place keeps the files small; the drawings are hundreds of units wide, so the
 * rounding is hard to see.
 */
const minify = (svg) => optimize(svg, { floatPrecision: 1, multipass: true }).data;

// Equal drawings share one file, named after the first key or icon that needs it. File names have
// only a-z, 0-9 and "_", because Android removes all other characters.
fs.rmSync(folder, { recursive: true, force: true });
fs.mkdirSync(folder, { recursive: true });
const files = new Map();
const fileNames = new Set();
// Drawings are compared by their full text before minifying. For example, "corvane", "corvanelogo"
// and "corvane_logo_malayan" have the same text and so get one file. Outlines come first, so a
// file they share with a picture is named after the icon.
for (const drawing of [...lines.values(), ...pictures.values()]) {
  if (!files.has(drawing.svg)) {
    let file = drawing.name.toLowerCase().replace(/[^a-z0-9]+/g, '_');
    // Different names can become equal once other characters turn into "_". The loop then adds
    // "_2", and "_2_2" for a third one.
    while (fileNames.has(file)) file += '_2';
    fileNames.add(file);
    files.set(drawing.svg, file);
    fs.writeFileSync(new URL(`${file}.svg`, folder), minify(drawing.svg));
  }
  // The entries function below reads this field, so the index modules can't be written before this
  // loop ends.
  drawing.file = files.get(drawing.svg);
}

/**
 * With a string as its pattern, replace changes the first ">" alone, which ends the opening svg
 * tag, so the title becomes the first child.
 */
const withTitle = minify(scenes.kzr).replace('>', '><title>Corvane</title>');
fs.writeFileSync(new URL('../public/icon.svg', import.meta.url), withTitle);
const icon = new Resvg(appIcon, { fitTo: { mode: 'width', value: 512 } }).render();
fs.writeFileSync(new URL('icon.png', assets), icon.asPng());

/**
 * The underscore makes a valid identifier of a file name that starts with a digit, such as "1h".
 */
const variable = (file) => `_${file}`;
/**
 * Sorting makes the output independent of the order in the tables. A key such as "1h" isn't an
 * identifier, so it is written in quotes.
 */
const entries = (keys, value) =>
  [...keys]
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .map(
      ([key, { file }]) => `  ${/^[A-Za-z_]\w*$/.test(key) ? key : `'${key}'`}: ${value(file)},\n`,
    )
    .join('');
fs.writeFileSync(
  new URL('images.generated.ts', assets),
  `// Written by scripts/pictures.mjs.
${[...fileNames]
  .sort()
  .map((file) => `import ${variable(file)} from '../../public/pictures/${file}.svg';\n`)
  .join('')}
export const pictures = {
${entries(pictures, variable)}};

export const lines = {
${entries(lines, variable)}};
`,
);
const quoted = (file) => `'${file}'`;
// The escaped backticks and "\${file}" reach the written module as a template of its own, while
// the unescaped parts are filled in now.
fs.writeFileSync(
  new URL('images.generated.web.ts', assets),
  `// Written by scripts/pictures.mjs.
// A page finds its pictures by address: a module for each would make its start slower.
const at = (files: Record<string, string>) =>
  Object.fromEntries(
    Object.entries(files).map(([key, file]) => [key, { uri: \`/pictures/\${file}.svg\` }]),
  );

export const pictures = at({
${entries(pictures, quoted)}});

export const lines = at({
${entries(lines, quoted)}});
`,
);
// The set counts a key that is in both maps once.
console.log(`${new Set([...pictures.keys(), ...lines.keys()]).size} keys, ${fileNames.size} files`);
