import { ApiConfig } from './api/config';

export type Country = {
  name: string;
  /** The flag as an emoji. */
  flag: string;
  /** Dialling code with its plus sign. */
  prefix: string;
  /** The two-letter country code. */
  code: string;
};

export const flagUrl = (code: string): string => `${ApiConfig.flags}/png/${code}`;
