import { useEffect } from 'react';
import { perSession } from '@/core/perSession';

/** For another error message, use `{ ...passwordField, required: '…' }`. */
export const passwordField = {
  key: 'transpass',
  label: 'Transaction Password',
  kind: 'secret',
  icon: 'lock',
} as const;

type Held = { transpass: string; empty: () => void };

/**
 * The password from an earlier screen, for the screen that pays. It is kept in memory only, and
 * cleared at the logout and when the payment was accepted or has an unknown outcome.
 */
const holder = perSession((): { held?: Held } => ({}));

type PasswordForm = { set: (changes: { transpass: string }) => void };

/**
 * For the screen whose `form` asks for the password, if a later screen pays with
 * `password: 'held'`. Clears any earlier password, and returns the function that stores the new
 * one.
 */
export function useHoldPassword(form: PasswordForm) {
  useEffect(() => {
    holder().held = undefined;
  }, []);
  return (transpass: string) => {
    holder().held = { transpass, empty: () => form.set({ transpass: '' }) };
  };
}

/**
 * The password from an earlier screen. `forget` clears it, but not a newer one for another payment.
 */
export function heldPassword() {
  const { held } = holder();
  function forget() {
    held?.empty();
    if (holder().held === held) holder().held = undefined;
  }
  return held && { transpass: held.transpass, forget };
}
