import { onRollback, refuse } from './refusal.ts';

/** Every SMS and e-mail of the sandbox contains this OTP. */
export const testOtp = '123456';

type Code = {
  id: string;
  /** An account code, or the phone number or e-mail address that is being verified. */
  owner: string;
  /** What the OTP was sent for. It is refused for anything else. */
  purpose: string;
  state: 'sent' | 'accepted' | 'spent';
};

const codes = new Map<string, Code>();

function move(code: Code, state: Code['state']) {
  const before = code.state;
  code.state = state;
  onRollback(() => {
    code.state = before;
  });
}

/** A new OTP replaces the earlier ones for the same purpose. */
export function sendOtp(owner: string, purpose: string) {
  for (const code of codes.values()) {
    const isReplaced = code.owner === owner && code.purpose === purpose && code.state === 'sent';
    if (isReplaced) move(code, 'spent');
  }
  const id = `OTP${codes.size + 1}`;
  codes.set(id, { id, owner, purpose, state: 'sent' });
  return { id, date: new Date().toISOString() };
}

/** A resent OTP keeps its id. */
export function resendOtp(owner: string, id: string) {
  const code = codes.get(id);
  if (code?.owner !== owner || code.state !== 'sent') refuse('Please request a new code.');
  return { id, date: new Date().toISOString() };
}

/**
 * The OTP must be right, unused and sent to this owner. A request without an id means the owner's
 * last OTP; without an owner, the id alone decides.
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

/** Finds an OTP that is verified but not used yet, by its id if the request has one. */
export const findVerifiedOtp = (owner: string, purpose: string, id?: string) =>
  [...codes.values()].find(
    (each) =>
      each.owner === owner &&
      each.purpose === purpose &&
      each.state === 'accepted' &&
      (id === undefined || each.id === id),
  );

/** Refuses the request if there is no verified OTP to use up. */
export function consumeOtp(owner: string, purpose: string, id?: string) {
  const code = findVerifiedOtp(owner, purpose, id);
  if (!code) refuse('Please confirm this transaction with an OTP.');
  move(code, 'spent');
}

/** Refuses an OTP that was sent for another purpose. */
export function verifyAndConsumeOtp(
  owner: string,
  purpose: string,
  given: { id: string; inputCode: string },
) {
  verifyOtp(owner, given);
  consumeOtp(owner, purpose, given.id);
}
