// Form fields of a stay: `useForm([...stayDates, ...guestCounters(0)], defaultGuests)`.
import type { Values } from '@/components/form/useForm';
import { today } from '@/core/dates';

const checkIn = { key: 'checkIn', kind: 'date', icon: 'date', minimumDate: () => today() } as const;

const checkOut = {
  key: 'checkOut',
  kind: 'date',
  icon: 'date',
  minimumDate: (values: Values) => values.checkIn as string,
} as const;

/** Either date may be chosen first, and both may be the same day. */
export const stayDates = [
  {
    ...checkIn,
    label: 'Check-In',
    format: 'YYYY/MM/DD',
    alsoSet: (day: string, values: Values) =>
      (values.checkOut as string) < day ? { checkOut: '' } : {},
  },
  { ...checkOut, label: 'Check-Out', format: 'YYYY/MM/DD' },
] as const;

function afterCheckIn(day: string, values: Values) {
  if (values.checkIn && !day) return 'This field is required.';
  return day <= (values.checkIn as string) && 'Check out day must be ahead from check in date';
}

export const overnightDates = [
  { ...checkIn, label: 'Check In', format: 'YYYY-MM-DD', alsoSet: () => ({ checkOut: '' }) },
  {
    ...checkOut,
    label: 'Check Out',
    format: 'YYYY-MM-DD',
    required: false,
    disabled: (values: Values) => !values.checkIn,
    rules: [afterCheckIn],
  },
] as const;

export const defaultGuests = { room: 1, adult: 1, children: 0 };

/** `minimum` is the lowest number of rooms and of adults; with children, there must be an adult. */
export const guestCounters = (minimum: 0 | 1) =>
  [
    { key: 'room', label: 'Room', kind: 'counter', min: minimum },
    {
      key: 'adult',
      label: 'Adult',
      detail: '12 years old above',
      kind: 'counter',
      min: ({ children }: Values) => (children ? 1 : minimum),
      alsoSet: (count: number, { adult, children }: Values) =>
        count < (adult as number) && children === adult ? { children: count } : {},
    },
    {
      key: 'children',
      label: 'Children',
      detail: '2-11 years old',
      kind: 'counter',
      max: ({ adult }: Values) => (adult ? Number.POSITIVE_INFINITY : 0),
    },
  ] as const;

/** A stay within one day counts as one night. */
export const nightsOf = (stay: { checkIn: string; checkOut: string }) =>
  Math.max((Date.parse(stay.checkOut) - Date.parse(stay.checkIn)) / 86_400_000, 1);
