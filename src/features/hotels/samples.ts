/*
 * Supplies the fixed hotels, rooms, reviews, past searches and form fields that the sample screens
 * draw. Picture addresses are built while the module loads, so the configured base must be set by
 * then. The record types are derived from the arrays, so a change to the data changes the types
 * with it.
 */
import { ApiConfig } from '@/core/api/config';
import type { PictureUrl } from '@/core/images';

const pictureOf = (name: string): PictureUrl => `${ApiConfig.samplePictures}/${name}`;

export const mapPicture = pictureOf('map');
export const guestPicture = pictureOf('guest');

/**
 * Pictures are matched by position: the first hotel gets `hotel-1`, the second `hotel-2`.
 * Inserting or reordering entries therefore moves the pictures to other hotels.
 */
export const hotels = [
  {
    title: 'Riverbend Tower Hotel',
    brieflocation: 'Pasig',
    location: '18 Sapphire Road, Pasig, Philippines 1605',
    rating: 9.2,
  },
  {
    title: 'Southgate Garden Suites',
    brieflocation: 'Alabang',
    location: '7 Acacia Avenue, Muntinlupa, Philippines 1780',
    rating: 8.6,
  },
  {
    title: 'Baywalk Lantern Inn',
    brieflocation: 'Malate',
    location: '240 Remedios Street, Manila, Philippines 1004',
    rating: 7.9,
  },
].map((hotel, index) => ({ ...hotel, imageuri: pictureOf(`hotel-${index + 1}`) }));

/**
 * Rooms are numbered in the same way, from `room-1`. Their rating is text, unlike a hotel's
 * number.
 */
export const rooms = [
  { title: 'Deluxe', price: 4448, rating: '4.0 stars' },
  { title: 'Premier Room', price: 6467, rating: '4.5 stars' },
  { title: 'Corner Suite', price: 7737, rating: '4.2 stars' },
].map((room, index) => ({ ...room, imageuri: pictureOf(`room-${index + 1}`) }));

export type LodgingHotelRecord = (typeof hotels)[number];
export type LodgingRoomRecord = (typeof rooms)[number];

export const reviews = [
  { comment: 'A fair price for so much room. We would stay again.', user: 'Liza', rating: 9.2 },
  { comment: 'The breakfast alone is worth the trip.', user: 'Paolo', rating: 9.9 },
  { comment: 'Pool and gym were clean, and never crowded.', user: 'Carmen', rating: 8.8 },
];

/**
 * Pairs of place and day, in that order; the search page unpacks them by position.
 */
export const lastSearches = [
  ['Vididu', 'July 10, 2022'],
  ['Malabon', 'July 9, 2022'],
  ['Caloocan', 'July 8, 2022'],
];

/**
 * Makes optional text fields whose label is also the key under which the form keeps the value.
 * Labels within one form must therefore differ, and rewording one changes its key.
 */
const texts = (...labels: string[]) =>
  labels.map((label) => ({ key: label, label, required: false, autoCapitalize: 'none' }) as const);

export const contactFields = texts(
  'Full name:',
  'Email:',
  'Contact Number:',
  'Country/Region of Residence',
  'Special Instructions:',
);

/**
 * The choice field has its own key, 'type', apart from its label. `as const` keeps `kind` a
 * literal, so the entry can sit beside the text fields in one list.
 */
export const propertyFields = [
  {
    key: 'type',
    label: 'Select item',
    kind: 'choice',
    search: 'Search...',
    required: false,
    options: ['Hotel', 'Private Property', 'Flights', 'Travel Bundle', 'Activities', 'Events'],
  } as const,
  ...texts('Enter Name', 'Select Location', 'Add Landmarks'),
];

export const roomFields = texts(
  'Enter Room Name',
  'Enter Quantity',
  'Add Details',
  'Enter Price per Night',
  'Additional Services',
  'Service Fee',
);
