import type { App } from './app';

const sections = ['Velmora', 'Hotels online', 'Partner hotels', 'Partner hotel bookings'] as const;

/** The search has a tile for each section of bookings, with the section's name. */
export async function openFromSearch(app: App, section: (typeof sections)[number]) {
  await app.press('Search services');
  await app.type('Search services', 'hotel');
  await app.see(section);
  await app.press('Hotel', sections.indexOf(section) + 1);
}
