/*
 * Unpacks the bundled place data once, when the module loads, and answers lookups by parent code,
 * zip code or town name from memory.
 */
import places from '@/assets/places.json';

export type Province = { id: string; name: string; region_code: string };
export type Town = { id: string; name: string; province_code: string; zip: string };
type Barangay = { name: string; city_code: string };

/**
 * The region is the first two characters of the id, so '0128' belongs to region '01'.
 */
export const provinces: Province[] = places.provinces.map(([id, name]) => ({
  id,
  name,
  region_code: id.slice(0, 2),
}));

/**
 * Barangay names by town id, kept as one string per town with '|' between names and split only on
 * request. Building city_mun fills this map.
 */
const barangays = new Map<string, string>();

export const city_mun: Town[] = places.towns.map(([id, name, province_code, zip, names]) => {
  barangays.set(id, names);
  return { id, name, province_code, zip };
});

export const getProvincesByRegion = (code?: string) =>
  provinces.filter(({ region_code }) => region_code === code);

export const getCityMunByProvince = (code?: string) =>
  city_mun.filter(({ province_code }) => province_code === code);

/**
 * An unknown or missing code gives an empty list.
 */
export const getBarangayByMun = (code = ''): Barangay[] =>
  (barangays.get(code)?.split('|') ?? []).map((name) => ({ name, city_code: code }));

/** Some towns have no zip code of their own. */
const townsWithZip = city_mun.filter(({ zip }) => zip !== '');

export const ZipCodeLookup = {
  find(zip: string) {
    const names = townsWithZip.filter((town) => town.zip === zip).map(({ name }) => name);
    return names.length > 0 ? names : null;
  },
  /** Many towns share a name, and then the lowest zip code is returned. */
  reverse(name: string) {
    // The name must match exactly, including its case. A name without any zip code gives null.
    const zips = townsWithZip.filter((town) => town.name === name).map(({ zip }) => zip);
    return zips.sort()[0] ?? null;
  },
};
