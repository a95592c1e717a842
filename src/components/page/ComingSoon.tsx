import { SoonPage } from './SoonPage';
import { defineStack } from './stack';

/** Holds a feature's place until it is built. */
export const comingSoon = (name: string, title: string) =>
  defineStack([{ name, title, screen: SoonPage }]);
