import { useEffect } from 'react';
import { perVisit } from '@/core/perVisit';

/** For a form that asks more than the password, or has its own message: `{ ...passwordField, required: '…' }`. */
export const passwordField = {
  key: 'transpass',
  label: 'Transaction Password',
  kind: 'secret',
  icon: 'lock',
} as const;

/** In memory alone, and the logged-in member's own. */
const holder = perVisit((): { held?: { transpass: string } } => ({}));

/**
 * For the screen on which the password is typed before the one that pays, with `password: 'held'`.
 * It begins with an empty holder, and gives the function that fills it.
 */
export function useHoldPassword() {
  useEffect(() => {
    holder().held = undefined;
  }, []);
  return hold;
}

function hold(transpass: string) {
  holder().held = { transpass };
}

/** `forget` leaves a password alone that was typed for another payment meanwhile. */
export function heldPassword() {
  const { held } = holder();
  const forget = () => {
    if (holder().held === held) holder().held = undefined;
  };
  return held && { ...held, forget };
}
