import { useSelector } from 'react-redux';
import type { FieldSpec } from '@/components/form/useForm';
import type { ApiError } from '@/core/api/http';
import { showError } from '@/core/errors';
import { type Outcome, run } from '@/core/requests/run';
import { useRequest, useRequestState } from '@/core/requests/useRequest';
import { selectSession } from '@/core/session';
import { useIsMounted } from '@/core/useIsMounted';
import { dealerBody, type NewDealer } from './dealerBody';
import { passwordFields } from './passwordFields';
import { requests } from './requests';
import { networkStep, registrationCodeStep, securityQuestionStep } from './sharedSteps';
import { showUsernameError } from './showUsernameError';

/** A further dealer account of the logged-in member, before anything is typed. */
export function useBlankAccount(): NewDealer {
  const session = useSelector(selectSession);
  return {
    fname: session.FIRSTNAME ?? '',
    mname: session.MIDDLENAME ?? '',
    lname: session.LASTNAME ?? '',
    mobileno: session.MOBILE ?? '',
    email: session.EMAIL ?? '',
    username: '',
    registrationcode: '',
    regpin: '',
    trackingno: '',
    loginpass: '',
    transpass: '',
    directreferral: '',
    sponsor: '',
    placement: '',
    position: '',
    answer: '',
  };
}

export type NewAccountStep = {
  fields: readonly FieldSpec[];
  /** What the server must accept before the next step opens. */
  ask?: (account: NewDealer) => Promise<Outcome<unknown>>;
  showFailure?: (error: ApiError) => void;
};

export const readOnly = (key: string, label: string) =>
  ({ key, label, disabled: true, required: false }) as const;

/** The same step with some of its fields changed, by their keys. */
export const withFields = <Step extends NewAccountStep>(
  step: Step,
  changes: Record<string, Partial<FieldSpec>>,
) => ({
  ...step,
  fields: step.fields.map((field) => ({ ...field, ...changes[field.key] }) as FieldSpec),
});

/** Its five forms, in their order. */
export const newAccountSteps = {
  user: {
    fields: [
      readOnly('fname', 'First Name'),
      readOnly('mname', 'Middle Name'),
      readOnly('lname', 'Last Name'),
      readOnly('mobileno', 'Mobile Number'),
      readOnly('email', 'Email'),
      { key: 'username', label: 'Username', autoCapitalize: 'none' },
    ],
    ask: ({ username }) => run(requests.newRegUsernameValidation, { username }),
    showFailure: showUsernameError,
  },
  code: {
    ...registrationCodeStep,
    ask: ({ registrationcode: regcode, regpin: pin, trackingno: trackno }) =>
      run(requests.VerifyRegCode, { regcode, pin, trackno }),
  },
  passwords: { fields: passwordFields() },
  place: {
    ...networkStep,
    // The check knows one referral alone, and that is the sponsor.
    ask: ({ registrationcode: regcode, sponsor: directReferral, placement, position }) =>
      run(requests.VerifyNetwork, { regcode, directReferral, placement, position }),
  },
  question: securityQuestionStep,
} as const satisfies Record<string, NewAccountStep & { title?: unknown }>;

/** Tells whether a step may be left for the next. The answer to one that was left changes nothing. */
export function useStepCheck({ ask, showFailure = showError }: NewAccountStep) {
  const isMounted = useIsMounted();
  return async (account: NewDealer) => {
    if (!ask) return true;
    const { reply, error } = await ask(account);
    if (error && isMounted()) showFailure(error);
    return Boolean(reply) && isMounted();
  };
}

/** `register` tells whether the account was made; `isLoad` also holds for one that was left under way. */
export function useRegistration() {
  const { send } = useRequest(requests.DealerRegistrationSubmit);
  const { isLoad } = useRequestState(requests.DealerRegistrationSubmit);
  return {
    isLoad,
    register: async (account: NewDealer) => Boolean(await send(dealerBody(account))),
  };
}
