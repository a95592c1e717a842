import { notEmpty, type Rule, sameAs } from '@/components/form/useForm';
import { Validators } from '@/core/validators';

const strength =
  'must be a minimum of 8 characters that contain upper case, lower case, number and special character';

const strong =
  (message: string): Rule<string> =>
  (text) =>
    !Validators.passwordValidation(text) && message;

/** A secret that is typed again; a difference is said before an empty field is. */
export const mustMatch = (key: string, message: string) => ({
  required: false as const,
  rules: [sameAs(key, message), notEmpty],
});

/** The login takes no blanks, so its password may not have any. */
export const loginSecret = { kind: 'secret', filter: Validators.noSpace } as const;

type Options = {
  /** Cleans the transaction password. */
  filter?: (text: string) => string;
  /** What the texts about a difference end with. */
  ending?: string;
};

/** Login and transaction password of a new account, each typed twice. */
export const passwordFields = ({ filter, ending = '' }: Options = {}) =>
  [
    {
      key: 'loginpass',
      label: 'Login Password',
      ...loginSecret,
      rules: [strong(`${strength}.`)],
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
      rules: [strong(strength)],
    },
    {
      key: 'conftranspass',
      label: 'Confirm Transaction Password',
      kind: 'secret',
      filter,
      ...mustMatch('transpass', `Transaction password does not match${ending}`),
    },
  ] as const;
