import { ApiConfig } from './api/config';

export type Country = {
  name: string;
  /** The flag as a character. */
  flag: string;
  /** Dialling code with its plus sign. */
  prefix: string;
  /** Two letters. */
  code: string;
};

export const flagAddress = (code: string): string => `${ApiConfig.flags}/png/${code}`;
