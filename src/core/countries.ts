import list from '@/assets/countries.json';
import { settings } from './settings.generated';

export type Country = {
  name: string;
  /** The flag as a character. */
  flag: string;
  /** Dialling code with its plus sign. */
  prefix: string;
  /** Two letters. */
  code: string;
};

export const flagAddress = (code: string): string => `${settings.flags}/png/${code}`;

export const countries: readonly Country[] = list;
