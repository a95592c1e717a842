/*
 * Checks the rental fields that depend on the member or on the fixed list of amenities; a failed
 * check throws its reason as text.
 */
import { text, type Validator } from '../core/validators.ts';

export const ownRegcode: Validator<string> = (value, member) => {
  if (!member || value !== member.regcode) throw "must be the member's own";
  return member.regcode;
};

/**
 * The order of these entries is part of the format that amenities checks.
 */
export const amenityNames = {
  parking: 'Parking',
  wifi: 'Wifi',
  tv: 'TV',
  heater: 'Heater/Aircon',
  breakfast: 'Breakfast',
  mountain: 'Mountain Scenary',
};

export const amenities: Validator<string> = (value) => {
  const none = JSON.stringify(
    Object.entries(amenityNames).map(([icon, name]) => ({ name, value: false, icon })),
  );
  // With all flags set to false, the text must equal the all-false list, so the flags may differ
  // but not the names, order or spacing.
  if (text(value).replaceAll(':true', ':false') !== none) throw 'must list all six in their order';
  return text(value);
};
