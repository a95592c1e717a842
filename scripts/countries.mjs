// Writes src/assets/countries.json: name, flag, dialling code and two-letter code of each country.
// Before you run it: npm install --no-save countries-list
import fs from 'node:fs';
import { countries } from 'countries-list';

/** Dialling codes for countries where the package lists another code first. */
const phones = { VA: 39, XK: 383 };
const flag = (code) =>
  String.fromCodePoint(...[...code].map((letter) => 0x1f1e6 - 65 + letter.charCodeAt(0)));

const rows = Object.entries(countries)
  .map(([code, { name, phone }]) => ({
    name,
    flag: flag(code),
    prefix: `+${phones[code] ?? phone[0]}`,
    code,
  }))
  .sort((a, b) => a.name.localeCompare(b.name, 'en'));

fs.writeFileSync(
  new URL('../src/assets/countries.json', import.meta.url),
  `[\n${rows.map((row) => JSON.stringify(row)).join(',\n')}\n]\n`,
);
console.log(`${rows.length} countries`);
