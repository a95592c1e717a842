import type { App } from './app';

const sections = ['Velmora', 'Hotels online', 'Partner hotels', 'Partner hotel bookings'] as const;

/**
 * Opens one of the hotel features from the search, where each has a tile named "Hotel" in a section
 * of its own.
 */
export async function openFromSearch(app: App, section: (typeof sections)[number]) {
  await app.press('Search services');
  await app.type('Search services', 'hotel');
  await app.see(section);
  await app.press('Hotel', sections.indexOf(section) + 1);
}
