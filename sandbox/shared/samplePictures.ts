/*
 * Serves drawings from the public pictures folder under simple names, through one route that needs
 * no login.
 */
import { readFileSync } from 'node:fs';
import { pictureReply } from '../core/rawReply.ts';
import { refuse } from '../core/refusal.ts';
import { webGet } from '../core/routes.ts';

export default [
  webGet('/sample-pictures/:name', { isPublic: true }, ({ params: { name } }) => {
    if (!/^((hotel|room)-[1-3]|map|guest)$/.test(name)) refuse('Picture not found.', 404);
    // Two names have their own file; the others combine their last and first characters, so
    // "hotel-2" reads "2h.svg" and "room-1" reads "1r.svg".
    const file = { map: 'test_map', guest: 'test_profile' }[name] ?? `${name.at(-1)}${name[0]}`;
    return pictureReply(
      readFileSync(new URL(`../../public/pictures/${file}.svg`, import.meta.url)),
    );
  }),
];
