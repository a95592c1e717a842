import { notEmpty, type Rule, sameAs } from '@/components/form/useForm';
import { Validators } from '@/core/validators';

const passwordRule =
  'must be a minimum of 8 characters that contain upper case, lower case, number and special character';

const strongPassword =
  (message: string): Rule<string> =>
  (text) =>
    !Validators.passwordValidation(text) && message;

/** An empty field also shows `message`, unless the field `key` is empty, too. */
export const mustMatch = (key: string, message: string) => ({
  required: false as const,
  rules: [sameAs(key, message), notEmpty],
});

/** The login accepts no spaces, so its password can't contain any. */
export const loginSecret = { kind: 'secret', filter: Validators.noSpace } as const;

type Options = {
  /** Removes characters that are not allowed in the transaction password. */
  filter?: (text: string) => string;
  /** Added to the message that two passwords don't match, such as a full stop. */
  ending?: string;
};

export const passwordFields = ({ filter, ending = '' }: Options = {}) =>
  [
    {
      key: 'loginpass',
      label: 'Login Password',
      ...loginSecret,
      rules: [strongPassword(`${passwordRule}.`)],
    },
    {
      key: 'confloginpass',
      label: 'Confirm Login Password',
      ...loginSecret,
      ...mustMatch('loginpass', `Login password does not match${ending}`),
    },
    {
      key: 'transpass',
      label: 'Transaction Password',
      kind: 'secret',
      filter,
      rules: [strongPassword(passwordRule)],
    },
    {
      key: 'conftranspass',
      label: 'Confirm Transaction Password',
      kind: 'secret',
      filter,
      ...mustMatch('transpass', `Transaction password does not match${ending}`),
    },
  ] as const;
