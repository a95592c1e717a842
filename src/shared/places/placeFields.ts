// The fields for region, province, town and barangay. Each offers the places within the one before.
import {
  getBarangayByMun,
  getCityMunByProvince,
  getProvincesByRegion,
  type Province,
  type Town,
} from './places';
import { type Region, regions } from './regions';

/**
 * The choices made so far. Each later field reads the one before it from here, and a missing value
 * means that nothing is chosen yet.
 */
export type AddressValues = { region?: Region; province?: Province; city?: Town };

/** A new choice also clears the smaller places: a new region clears province, town and barangay. */
const placeField = <Key extends keyof AddressValues>(key: Key, label: string, smaller: string[]) =>
  ({
    kind: 'choice',
    key,
    label,
    // For the province this gives city and barangay, both undefined. The list must name every
    // smaller field, or an old choice would remain under a new parent.
    alsoSet: () => Object.fromEntries(smaller.map((each) => [each, undefined])),
  }) as const;

export const regionField = {
  ...placeField('region', 'Region', ['province', 'city', 'barangay']),
  options: regions,
} as const;

export const provinceField = {
  ...placeField('province', 'Province', ['city', 'barangay']),
  // Without a region the id is undefined, which matches no province, so the list is empty as well
  // as disabled.
  options: ({ region }: AddressValues) => getProvincesByRegion(region?.id),
  disabled: ({ region }: AddressValues) => !region,
} as const;

export const cityField = {
  ...placeField('city', 'City', ['barangay']),
  options: ({ province }: AddressValues) => getCityMunByProvince(province?.id),
  disabled: ({ province }: AddressValues) => !province,
} as const;

export const barangayField = {
  kind: 'choice',
  key: 'barangay',
  label: 'Barangay',
  options: ({ city }: AddressValues) => getBarangayByMun(city?.id),
  disabled: ({ city }: AddressValues) => !city,
} as const;

export const placeFields = [regionField, provinceField, cityField, barangayField] as const;

/**
 * Runs from the smallest place to the largest, the reverse of placeFields. All four must be
 * chosen, because a missing one throws when its name is read.
 */
export const placeNames = (place: Record<keyof AddressValues | 'barangay', { name: string }>) =>
  [place.barangay, place.city, place.province, place.region].map(({ name }) => name);
