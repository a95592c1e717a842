import { SoonPage } from '@/features/sendmoney/forex/SoonPage';
import { defineStack } from './stack';

/** Holds a feature's place until it is built. */
export const comingSoon = <Name extends string>(name: Name, title: string) =>
  defineStack([{ name, title, screen: SoonPage }]);
