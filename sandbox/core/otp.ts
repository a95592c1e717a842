import { onRollback, refuse } from './refusal.ts';

/** One-time codes. Every text message and e-mail of the sandbox carries the same one. */
export const testOtp = '123456';

type Code = {
  id: string;
  /** Who may use it: an account code, or the number or address that is being proved. */
  owner: string;
  /** What it is good for, and nothing else. */
  purpose: string;
  state: 'sent' | 'accepted' | 'spent';
};

const codes = new Map<string, Code>();

/** Sends a code; the reply carries its id and the time. */
export function sendOtp(owner: string, purpose: string) {
  const id = `OTP${codes.size + 1}`;
  codes.set(id, { id, owner, purpose, state: 'sent' });
  return { id, date: new Date().toISOString() };
}

function move(code: Code, state: Code['state']) {
  const before = code.state;
  code.state = state;
  onRollback(() => {
    code.state = before;
  });
}

/** A resent code keeps its id. */
export function resendOtp(owner: string, id: string) {
  const code = codes.get(id);
  if (code?.owner !== owner || code.state !== 'sent') refuse('Please request a new code.');
  return { id, date: new Date().toISOString() };
}

/**
 * Someone typed a code: it must be right, unused, and sent to this very owner. Where a request names
 * no id, the last code counts; where it names no owner, the id alone.
 */
export function verifyOtp(owner: string | undefined, given: { id?: string; inputCode: string }) {
  const { id, inputCode } = given;
  const code = [...codes.values()].findLast(
    (each) => (id ?? each.id) === each.id && (owner ?? each.owner) === each.owner,
  );
  const isNamed = owner !== undefined || id !== undefined;
  if (!isNamed || code?.state !== 'sent' || inputCode !== testOtp) {
    refuse('Code does not match.');
  }
  move(code, 'accepted');
}

/** An accepted code that waits to be used, the one with this id where the request names it. */
export const findVerifiedOtp = (owner: string, purpose: string, id?: string) =>
  [...codes.values()].find(
    (each) =>
      each.owner === owner &&
      each.purpose === purpose &&
      each.state === 'accepted' &&
      (id === undefined || each.id === id),
  );

/** Uses it up; without one nothing is paid. */
export function consumeOtp(owner: string, purpose: string, id?: string) {
  const code = findVerifiedOtp(owner, purpose, id);
  if (!code) refuse('Please confirm this transaction with a one-time code.');
  move(code, 'spent');
}

/** Takes a typed code and uses it up; one that was sent for something else is no good. */
export function verifyAndConsumeOtp(
  owner: string,
  purpose: string,
  given: { id: string; inputCode: string },
) {
  verifyOtp(owner, given);
  consumeOtp(owner, purpose, given.id);
}
