import type { Point } from '@/platform/maps/map';
import type { CourierStop } from '../gateway';

/** A stop with an `address` always has a `point`, too. */
export type Stop = {
  key: number;
  address: string;
  point?: Point;
  name: string;
  phone: string;
  instructions: string;
  landmark: string;
};

let lastKey = 0;

export function newStop(): Stop {
  lastKey += 1;
  return { key: lastKey, address: '', name: '', phone: '', instructions: '', landmark: '' };
}

export const courierStop = (stop: Stop): CourierStop => ({
  address: stop.address,
  coordinates: { lat: String(stop.point?.latitude), lng: String(stop.point?.longitude) },
  contact_person: { name: stop.name, phone: stop.phone },
  remarks: [stop.instructions.trim(), stop.landmark.trim()].filter(Boolean).join('; '),
});

/** Only the first failed check is shown. "(N)" becomes the number of the drop-off. */
const checks: [
  isValid: (stop: Stop) => unknown,
  pickup: string,
  dropOff: string,
  title?: string,
][] = [
  [
    ({ address }) => address,
    "Please input valid pick up address'",
    'Please input a valid Drop Off Address (N)',
    'Notice',
  ],
  [({ name }) => name, 'Please a input valid name', 'Please input a valid Drop Off name (N)'],
  [
    ({ name }) => /^[A-Za-z\d\s]+$/.test(name),
    'Please input a valid name',
    'Please input a valid Drop Off name (N)',
  ],
  [
    ({ phone }) => phone,
    'Please input a valid phone number',
    'Please input a valid Drop Off contact number (N)',
  ],
  [
    ({ phone }) => phone.startsWith('09'),
    ' Pickup contact number should start with "09"',
    ' Dropoff contact number (N) must start with 09',
  ],
  [
    ({ phone }) => /^\d{11}$/.test(phone),
    'Pickup Contact number should be a valid 11-digit number',
    'Dropoff (N) Contact number should be a valid 11-digit number',
  ],
];

export function stopError(stops: Stop[]): [title: string, message: string] | undefined {
  for (const [index, stop] of stops.entries()) {
    const failed = checks.find(([isValid]) => !isValid(stop));
    if (!failed) continue;
    const [, pickup, dropOff, title = 'Error'] = failed;
    return index === 0 ? ['Error', pickup] : [title, dropOff.replace('(N)', `(${index})`)];
  }
}
