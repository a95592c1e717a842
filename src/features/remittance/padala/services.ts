import type { FormSettings, FormState } from '@/components/form/useForm';
import type { ReceiptRecord } from '@/components/payment/Receipt';
import type { RequestDefinition } from '@/core/requests/table';
import { mapReply } from '@/core/requests/wrapSender';
import { Validators } from '@/core/validators';
import { birthDateField } from '@/shared/remittance/people';
import { requests } from '../requests';
import { type Claim, type Id, iRemitClaim, padalaClaim, underAge } from './rules';

type Lookup = { reference_no: string; transpass: string };

const asClaim = <Found>(
  definition: RequestDefinition<Lookup, Found>,
  claimOf: (found: Found) => Claim,
): RequestDefinition<Lookup, Claim> => ({
  ...definition,
  successMessage: undefined,
  send: mapReply(definition.send, claimOf),
});

type ServiceConfig = {
  /**
   * Whether the summary lists the beneficiary's IDs as soon as the birth date is entered there. If
   * not, the agent presses "Refresh ID List".
   */
  autoLoadsIds: boolean;
  secondId: (id?: Id) => Id | undefined;
  /** Which errors a change clears in the forms. */
  clearErrors: FormSettings<unknown>['clearErrors'];
  receiptNumber: (claim: Claim, TN?: Id) => Pick<ReceiptRecord, 'number' | 'numberLabel'>;
  /** The transaction for which a new ID is registered. */
  idPurpose: (claim: Claim) => { transtype: string; trackno?: Id };
};

/** What differs between Corvane Padala and iRemit, which use the same screens. */
export const services = {
  padala: {
    name: 'Corvane Padala',
    title: 'CorvanePay Padala',
    logo: 'kzr',
    summaryTitle: 'Transaction Summary!',
    filter: Validators.numberWithLetters,
    lookup: asClaim(requests.searchReferenceNumber, padalaClaim),
    payout: requests.payoutCorvanePadalaConfirm,
    autoLoadsIds: true,
    secondId: () => 'test',
    clearErrors: 'own',
    receiptNumber: (_, TN = '') => ({ number: TN }),
    idPurpose: () => ({ transtype: 'Corvane Padala' }),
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
    autoLoadsIds: false,
    secondId: (id) => id,
    clearErrors: 'none',
    receiptNumber: ({ number }) => ({ numberLabel: 'Reference No.', number }),
    idPurpose: ({ number }) => ({ transtype: 'IREMIT', trackno: number }),
    routes: {
      first: 'IRemit',
      summary: 'IRemitSubmit',
      newId: 'IRemitUploadID',
      receipt: 'IRemitSuccess',
    },
  },
} as const satisfies Record<string, ServiceConfig & Record<string, unknown>>;

export type Service = keyof typeof services;

export const birthField = (service: Service) =>
  ({
    ...birthDateField,
    label: 'Beneficiary Birthdate',
    rules: service === 'padala' ? [underAge] : [],
  }) as const;

/** For Corvane Padala, shows at once that a beneficiary is too young, even before a submit. */
export const errorsWithAge = (
  service: Service,
  birthdate: string,
  errors: FormState['errors'],
): FormState['errors'] => ({
  ...errors,
  birthdate: (service === 'padala' && underAge(birthdate)) || errors.birthdate,
});
