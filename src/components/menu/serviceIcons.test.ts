import { expect, test } from 'vitest';
import { Images, type PictureName } from '@/core/images';
import { AirlineLogos, ServiceIcons } from './serviceIcons';

const { AllService, CashInIcon, NetworkIcon, OperatorIcon, PayBillsIcon, ServiceIcon, TabIcon } =
  ServiceIcons;

test.each<[string, unknown, PictureName | undefined]>([
  ['a listed name', ServiceIcon('Buy Load'), 'mobile'],
  ['an unlisted name takes its own default', ServiceIcon('Karaoke'), 'allservice'],
  ['another default', OperatorIcon(''), 'bills'],
  ['case counts', CashInIcon('Cash in'), 'cashin'],
  ['the other case', CashInIcon('Cash In'), 'remittance'],
  ['no default', PayBillsIcon('Electric'), undefined],
  ['a name that every object has', NetworkIcon('constructor'), undefined],
  ['the open tab', TabIcon('HomeActive'), 'navhomeActive'],
  ['a key', AllService('cashin'), 'cashin'],
  ['no reference', AllService(''), undefined],
  ['an airline without a logo', AirlineLogos('XX'), undefined],
])('%s', (_, found, key) => {
  expect(found).toEqual(key && Images.get(key));
});

test('a URL is used as it is', () => {
  expect(AllService('https://example.org/a.png')).toEqual({ uri: 'https://example.org/a.png' });
  expect(AllService('file:///a.png')).toEqual({ uri: 'file:///a.png' });
});

test.each([
  ['hotels by position', Array.from({ length: 12 }, (_, index) => `${index + 1}h`)],
  ['rooms by position', Array.from({ length: 12 }, (_, index) => `${index + 1}r`)],
  ['couriers of the delivery record', ['lalamove', 'borzo']],
  ['airlines', ['PR', '5J', 'DG', 'Z2', 'SQ', 'CX'].map((code) => `airline_${code}`)],
])('generated keys have pictures: %s', (_, keys) => {
  expect(keys.filter((key) => !Images.find(key))).toEqual([]);
});
