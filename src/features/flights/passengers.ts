import countries from '@/assets/countries.json';
import type { ValidatedValues } from '@/components/form/useForm';
import { recordsIn } from '@/core/api/recordsIn';
import { today } from '@/core/dates';
import { isAmount } from '@/core/money';
import {
  type AgeRange,
  commonPassengerFields,
  dayField,
  type PassengerSelection,
  type PassengerSlot,
  type PassengerType,
} from '@/shared/flights/passengers';
import type {
  BaggageGroup,
  PassengerName,
  PassengerRecord,
  RepricedFlights,
  SavedPassengerGroup,
} from './records';

type Kind = {
  pType: PassengerName['pType'];
  ages: AgeRange;
  /** The ID that proves the right to a lower fare. */
  id?: { label: string; requirement: string; type: string };
};

// The provider expects these names with their spelling mistakes.
const kinds: Record<PassengerType, Kind> = {
  S: {
    pType: 'adt',
    ages: [60, 200],
    id: { label: 'Senior ID Number', requirement: 'SENIOR_CITITEN', type: 'SENIOR_CITIZEN_PROOF' },
  },
  P: {
    pType: 'adt',
    ages: [60, 200],
    id: { label: 'PWD ID Number', requirement: 'PWD', type: 'PWD_PROOF' },
  },
  A: { pType: 'adt', ages: [12, 60] },
  C: { pType: 'chd', ages: [2, 12] },
  I: { pType: 'inf', ages: [0, 2] },
};

const passportProof = { requirement: 'PASSPORT_PROOF ', type: 'PASSPORT ' };

type BaggageRecord = NonNullable<PassengerRecord['ssr']>[number];

function baggageField<Key extends string>(
  key: Key,
  direction: string,
  group?: BaggageGroup | null,
) {
  const priced = recordsIn(group?.data).filter(({ amount }) => isAmount(amount));
  const offers = priced.map(({ code, desc, amount }) => ({
    name: `${desc ?? code ?? ''}- Php ${amount}`,
    baggage: { key: group?.key, ssrType: 'baggage', code, desc, amount } as BaggageRecord,
  }));
  return {
    key,
    kind: 'choice',
    label: `${direction} Baggage`,
    placeholder: `Please select ${direction.toLowerCase()} baggage`,
    icon: 'baggage',
    options: [{ name: 'No baggage' }, ...offers] as { name: string; baggage?: BaggageRecord }[],
    when: () => Boolean(group),
  } as const;
}

type Trip = Pick<RepricedFlights, 'activeFlight' | 'repricingResponse'>;

export function passengerFields(type: PassengerType, { activeFlight, repricingResponse }: Trip) {
  const { ages, id } = kinds[type];
  const isAbroad = activeFlight === 'International';
  const hasPassport = isAbroad && type !== 'I';
  const baggage = type === 'I' ? undefined : repricingResponse.baggage;
  const withPassport = { when: () => hasPassport };
  return [
    ...commonPassengerFields(type, type === 'A' && isAbroad ? [ages[0], 0] : ages),
    {
      key: 'country',
      label: 'Country',
      kind: 'choice',
      placeholder: 'Please select country',
      icon: 'nationality',
      options: countries,
      keepsSearch: true,
    },
    baggageField('onwardBag', 'Onward', baggage?.onward?.[0]),
    baggageField('returnBag', 'Return', baggage?.return?.[0]),
    { key: 'idNumber', label: id?.label ?? '', kind: 'number', icon: 'code', when: () => !!id },
    {
      ...withPassport,
      key: 'passportNo',
      label: 'Passport Number',
      icon: 'code',
      autoCapitalize: 'characters',
    },
    {
      ...withPassport,
      ...dayField,
      key: 'expiry',
      label: 'Date of Expiration',
      minimumDate: today(),
    },
    { key: 'proof', label: 'Upload Image of Id', kind: 'photo', when: () => !!id || hasPassport },
  ] as const;
}

export type PassengerValues = ValidatedValues<ReturnType<typeof passengerFields>>;

/** Fields that the form hides are empty, and are left out of the record. */
export function passengerRecord(
  { type, heading }: PassengerSlot,
  values: PassengerValues,
): PassengerRecord {
  const { firstName, middleName, lastName, title, dob, idNumber, passportNo, proof } = values;
  const { pType, id } = kinds[type];
  const nat = values.country.code;
  const ssr = [values.onwardBag, values.returnBag].flatMap((offer) => offer?.baggage ?? []);
  const docs = [
    ...(id ? [{ requirement: id.requirement, type: id.type, number: idNumber }] : []),
    ...(passportNo ? [{ ...passportProof, number: passportNo }] : []),
  ];
  return {
    firstName,
    middleName,
    lastName,
    title,
    pType,
    dob,
    nat,
    ...(ssr.length > 0 && { ssr }),
    ...(docs.length > 0 && { docs }),
    ...(passportNo && { passport: { num: passportNo, doe: values.expiry, nat } }),
    pass: heading,
    ...(proof && { file: proof.uri }),
  };
}

/**
 * Keeps the passengers' names, but no birth dates or ID numbers, because a saved group stays on the
 * phone after a logout.
 */
export function groupOf(name: string, passengers: PassengerRecord[]) {
  const requirement = passengers[0]?.docs?.[0]?.requirement;
  return {
    name,
    data: passengers.map(({ firstName, middleName, lastName, title, pType }) => ({
      firstName,
      middleName,
      lastName,
      title,
      pType,
    })),
    senior: requirement === kinds.S.id?.requirement,
    pwd: requirement === kinds.P.id?.requirement,
  };
}

export function passengerCounts({ data, senior, pwd }: SavedPassengerGroup): PassengerSelection {
  const count = (type: string) => data.filter(({ pType }) => pType === type).length;
  return { adult: count('adt'), children: count('chd'), infant: count('inf'), senior, pwd };
}

/**
 * Fills each form with the next saved passenger of its type, because this search may have other
 * numbers of adults and children than the saved group.
 */
export function savedValues({ type, number }: PassengerSlot, saved: PassengerName[] = []) {
  const sameType = saved.filter(({ pType }) => pType === kinds[type].pType);
  const { firstName, middleName, lastName, title } = sameType[number - 1] ?? {};
  return { firstName, middleName, lastName, title };
}
