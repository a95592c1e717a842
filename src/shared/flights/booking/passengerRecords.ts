import type { Values } from '@/components/form/useForm';
import { formatDate } from '@/core/dates';
import { isAmount, sumAmounts } from '@/core/money';
import { toNamedFields, withoutSeparators } from '../delimited';
import {
  type AgeRange,
  commonPassengerFields,
  type PassengerSlot,
  type PassengerType,
} from '../passengers';
import type { Passenger, PricedBooking } from './booking';

type Bag = { id: string; name: string };

const beforePrice = 'kg = P';

/**
 * Reads the server's baggage list: its first text is not an option, the second is free, and the
 * others are "kilograms;price".
 */
const baggageOptions = (list?: string[]): Bag[] =>
  (Array.isArray(list) ? list.map(String) : []).slice(1).flatMap((offer, index) => {
    const [weight, price] = offer.split(';');
    if (index === 0) return { id: '1', name: offer };
    return isAmount(price) ? { id: String(index + 1), name: weight + beforePrice + price } : [];
  });

const priceOf = (index: string | 0, option: string) =>
  Number(index) > 1 ? option.split(beforePrice)[1] : 0;

export const baggageTotal = (passengers: readonly Passenger[]) =>
  sumAmounts(
    ...passengers.flatMap((each) => [
      priceOf(each.indexOnward, each.selectedBaggageOnward),
      priceOf(each.indexReturn, each.selectedBaggageReturn),
    ]),
  );

const bagField = (direction: 'Onward' | 'Return', list: string[] | undefined, isShown: boolean) =>
  ({
    key: `bag${direction}`,
    kind: 'choice',
    label: `${direction} Baggage`,
    placeholder: `Please select ${direction.toLowerCase()} baggage`,
    icon: 'baggage',
    options: baggageOptions(list),
    when: () => isShown,
  }) as const;

const ages: Partial<Record<PassengerType, AgeRange>> = { S: [60, 0], C: [2, 12], I: [0, 2] };

export const firstFields = (type: PassengerType, adultAges: AgeRange) =>
  commonPassengerFields(type, ages[type] ?? adultAges);

export function lastFields(type: PassengerType, { OB, RB, flight_type }: PricedBooking) {
  const when = () => type === 'S';
  return [
    bagField('Onward', OB, type !== 'I'),
    bagField('Return', RB, type !== 'I' && flight_type === '2'),
    { when, key: 'seniorNo', label: 'Senior ID Number', icon: 'code', filter: withoutSeparators },
    // The form asks for this photo, but no request sends it.
    { when, key: 'seniorFile', label: 'Upload Image of Id', kind: 'photo' },
  ] as const;
}

type Texts = 'title' | 'firstName' | 'middleName' | 'lastName' | 'dob' | 'seniorNo';
type EnteredValues = Record<Texts, string> & { bagOnward?: Bag; bagReturn?: Bag } & Values;

export function passengerOf({ heading }: PassengerSlot, entered: Values): Passenger {
  const { title, firstName, middleName, lastName, dob, ...rest } = entered as EnteredValues;
  const { bagOnward, bagReturn, seniorNo, seniorFile, ...more } = rest;
  return {
    firstname: firstName,
    middlename: middleName,
    lastname: lastName,
    title,
    selectedBaggageOnward: bagOnward?.name ?? '',
    indexOnward: bagOnward?.id ?? 0,
    selectedBaggageReturn: bagReturn?.name ?? '',
    indexReturn: bagReturn?.id ?? 0,
    seniorNo,
    date: formatDate(dob, 'DD/MM/YYYY'),
    pass: heading.replace(' Passenger', ''),
    more,
  };
}

const titleCodes: Record<string, number> = { Mr: 1, Ms: 2, Miss: 3, Mstr: 4 };

/** The first fields of every passenger's record in a booking. */
export const personalFields = ({ pass, title, firstname, lastname, date }: Passenger) =>
  toNamedFields({ T: pass[0], TL: titleCodes[title], FN: firstname, LN: lastname, DOB: date });
