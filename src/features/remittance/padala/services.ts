import type { FormState } from '@/components/form/useForm';
import { reading } from '@/core/requests/holding';
import type { Request } from '@/core/requests/table';
import { Validators } from '@/core/validators';
import { birthDateField } from '@/shared/remittance/people';
import { requests } from '../requests';
import { type Claim, iRemitClaim, padalaClaim, underAge } from './rules';

type Lookup = { reference_no: string; transpass: string };

/** The same request, whose reply reads as a claim. */
const asClaim = <Found>(
  row: Request<Lookup, Found>,
  claimOf: (found: Found) => Claim,
): Request<Lookup, Claim> => ({
  ...row,
  news: undefined,
  send: reading(row.send, claimOf),
});

/** Two services over one set of screens. */
export const services = {
  padala: {
    name: 'Corvane Padala',
    title: 'CorvanePay Padala',
    logo: 'kzr',
    summaryTitle: 'Transaction Summary!',
    filter: Validators.numberWithLetters,
    lookup: asClaim(requests.searchReferenceNumber, padalaClaim),
    payout: requests.payoutCorvanePadalaConfirm,
    routes: {
      first: 'CorvanePayPadalaPayout',
      summary: 'CorvanePayPadalaSummary',
      newId: 'CorvanePayPadalaUploadID',
      receipt: 'CorvanePayPadalaSuccess',
    },
  },
  iRemit: {
    name: 'IRemit',
    title: 'IRemit Padala',
    logo: 'iremit',
    summaryTitle: 'Transaction Summary',
    filter: Validators.numberOnly,
    lookup: asClaim(requests.IRemitCheckReference, iRemitClaim),
    payout: requests.IRemitSubmit,
    routes: {
      first: 'IRemit',
      summary: 'IRemitSubmit',
      newId: 'IRemitUploadID',
      receipt: 'IRemitSuccess',
    },
  },
} as const;

export type Service = keyof typeof services;

/** Corvane Padala pays out to adults only. */
export const birthField = (service: Service) =>
  ({
    ...birthDateField,
    label: 'Beneficiary Birthdate',
    rules: service === 'padala' ? [underAge] : [],
  }) as const;

/** The form's messages with that of the age, which does not wait for a check. */
export const errorsWithAge = (
  service: Service,
  birthdate: string,
  errors: FormState['errors'],
): FormState['errors'] => ({
  ...errors,
  birthdate: (service === 'padala' && underAge(birthdate)) || errors.birthdate,
});
