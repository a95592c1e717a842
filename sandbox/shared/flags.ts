import { existsSync, readFileSync } from 'node:fs';
import { pictureReply } from '../core/rawReply.ts';
import { webGet } from '../core/routes.ts';

const flagFile = (code: string) =>
  new URL(`../../node_modules/flag-icons/flags/4x3/${code}.svg`, import.meta.url);

function flagOf(country: string) {
  const file = flagFile(country.toLowerCase().replace(/[^a-z]/g, ''));
  return pictureReply(readFileSync(existsSync(file) ? file : flagFile('xx')));
}

export default [
  webGet('/flags/png/:code', { isPublic: true }, ({ params }) => flagOf(params.code)),
  webGet('/flight-flags/:code/shiny/64.png', { isPublic: true }, ({ params }) =>
    // "CT" means any country abroad.
    flagOf(params.code === 'CT' ? 'un' : params.code),
  ),
];
