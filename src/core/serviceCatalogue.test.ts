import { expect, test } from 'vitest';
import { loggedIn } from '@/routes';
import { serviceFlags } from '../../sandbox/core/serviceFlags';
import { AccessLevel } from './accessLevel';
import { Images } from './images';
import { EWalletServices, everyService, HotelsServices } from './serviceCatalogue';

const names = (services: typeof everyService) => [...new Set(services.map(({ name }) => name))];

test('every tile is open with all flags set', () => {
  const flags = Object.fromEntries(serviceFlags.map((flag) => [flag, true]));
  const asking = everyService.filter((service) => !HotelsServices.includes(service));
  const closed = [...names(asking), ...EWalletServices].filter((name) => !AccessLevel(name, flags));
  expect(closed).toEqual([]);
});

test('every tile has a picture', () => {
  expect(names(everyService.filter(({ icon }) => !Images.find(icon)))).toEqual([]);
});

test('every tile leads to a registered route, or its menu brings the action', () => {
  const opening = everyService.filter(({ screen }) => screen);
  expect(opening.filter(({ navigator = '' }) => !(navigator in loggedIn))).toEqual([]);
  expect(names(everyService.filter(({ screen }) => !screen))).toEqual([
    'Need Help?',
    'Debit/Credit Card',
    'QRPH',
    'Ravenholt Property',
    'Personal Accident',
    'CTPL Insurance',
    'Prepaid Health',
    'Malayan',
    'Booking',
    'Owner',
  ]);
});
