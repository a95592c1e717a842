import { useEffect } from 'react';
import { perSession } from '@/core/perSession';

/** For a form that asks more than the password, or has its own message: `{ ...passwordField, required: '…' }`. */
export const passwordField = {
  key: 'transpass',
  label: 'Transaction Password',
  kind: 'secret',
  icon: 'lock',
} as const;

type Held = { transpass: string; empty: () => void };

/** In memory alone, and the logged-in member's own. */
const holder = perSession((): { held?: Held } => ({}));

type PasswordForm = { set: (changes: { transpass: string }) => void };

/**
 * For the screen whose `form` takes the password before another one pays, with `password: 'held'`.
 * It begins with an empty holder, and gives the function that fills it.
 */
export function useHoldPassword(form: PasswordForm) {
  useEffect(() => {
    holder().held = undefined;
  }, []);
  return (transpass: string) => {
    holder().held = { transpass, empty: () => form.set({ transpass: '' }) };
  };
}

/** `forget` leaves a password alone that was typed for another payment meanwhile. */
export function heldPassword() {
  const { held } = holder();
  function forget() {
    held?.empty();
    if (holder().held === held) holder().held = undefined;
  }
  return held && { transpass: held.transpass, forget };
}
