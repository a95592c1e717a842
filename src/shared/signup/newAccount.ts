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

/** Initial values for another dealer account of the logged-in member. */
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
  /** A server check that must succeed before the next step opens. */
  serverCheck?: (account: NewDealer) => Promise<Outcome<unknown>>;
  showFailure?: (error: ApiError) => void;
};

export const readOnly = (key: string, label: string) =>
  ({ key, label, disabled: true, required: false }) as const;

export const withFields = <Step extends NewAccountStep>(
  step: Step,
  changes: Record<string, Partial<FieldSpec>>,
) => ({
  ...step,
  fields: step.fields.map((field) => ({ ...field, ...changes[field.key] }) as FieldSpec),
});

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
    serverCheck: ({ username }) => run(requests.newRegUsernameValidation, { username }),
    showFailure: showUsernameError,
  },
  code: {
    ...registrationCodeStep,
    serverCheck: ({ registrationcode: regcode, regpin: pin, trackingno: trackno }) =>
      run(requests.VerifyRegCode, { regcode, pin, trackno }),
  },
  passwords: { fields: passwordFields() },
  place: {
    ...networkStep,
    // The server checks the sponsor, not the direct referral, despite the name `directReferral`.
    serverCheck: ({ registrationcode: regcode, sponsor: directReferral, placement, position }) =>
      run(requests.VerifyNetwork, { regcode, directReferral, placement, position }),
  },
  question: securityQuestionStep,
} as const satisfies Record<string, NewAccountStep & { title?: unknown }>;

/**
 * Returns a function that runs the step's server check and returns whether the next step may open.
 * It ignores the reply if the member has left the step.
 */
export function useStepCheck({ serverCheck, showFailure = showError }: NewAccountStep) {
  const isMounted = useIsMounted();
  return async (account: NewDealer) => {
    if (!serverCheck) return true;
    const { reply, error } = await serverCheck(account);
    if (error && isMounted()) showFailure(error);
    return Boolean(reply) && isMounted();
  };
}

/**
 * `register` returns whether the account was created. `isLoad` is true while any registration is
 * running, even one whose screen the member has left.
 */
export function useRegistration() {
  const { send } = useRequest(requests.DealerRegistrationSubmit);
  const { isLoad } = useRequestState(requests.DealerRegistrationSubmit);
  return {
    isLoad,
    register: async (account: NewDealer) => Boolean(await send(dealerBody(account))),
  };
}
