import { onRollback, refuse } from './refusal.ts';

/** The sandbox sends no SMS or e-mail: every OTP is this one. */
export const testOtp = '123456';

type Otp = {
  id: string;
  /** An account code, or the phone number or e-mail address that is being verified. */
  owner: string;
  /** An OTP can't be used for another purpose. */
  purpose: string;
  state: 'sent' | 'accepted' | 'spent';
};

const otps = new Map<string, Otp>();

function setState(otp: Otp, state: Otp['state']) {
  const before = otp.state;
  otp.state = state;
  onRollback(() => {
    otp.state = before;
  });
}

/**
 * A new OTP replaces the owner's earlier ones for the same purpose, except those already verified.
 */
export function sendOtp(owner: string, purpose: string) {
  for (const otp of otps.values()) {
    const isReplaced = otp.owner === owner && otp.purpose === purpose && otp.state === 'sent';
    if (isReplaced) setState(otp, 'spent');
  }
  const id = `OTP${otps.size + 1}`;
  otps.set(id, { id, owner, purpose, state: 'sent' });
  return { id, date: new Date().toISOString() };
}

/** A resent OTP keeps its id. */
export function resendOtp(owner: string, id: string) {
  const otp = otps.get(id);
  if (otp?.owner !== owner || otp.state !== 'sent') refuse('Please request a new code.');
  return { id, date: new Date().toISOString() };
}

/**
 * The OTP must be right, not verified yet, and sent to this owner. A request without an id means
 * the owner's last OTP; without an owner, the id alone decides.
 */
export function verifyOtp(owner: string | undefined, given: { id?: string; inputCode: string }) {
  const { id, inputCode } = given;
  const otp = [...otps.values()].findLast(
    (each) => (id ?? each.id) === each.id && (owner ?? each.owner) === each.owner,
  );
  const isNamed = owner !== undefined || id !== undefined;
  if (!isNamed || otp?.state !== 'sent' || inputCode !== testOtp) {
    refuse('Code does not match.');
  }
  setState(otp, 'accepted');
}

export const findVerifiedOtp = (owner: string, purpose: string, id?: string) =>
  [...otps.values()].find(
    (each) =>
      each.owner === owner &&
      each.purpose === purpose &&
      each.state === 'accepted' &&
      (id === undefined || each.id === id),
  );

export function consumeOtp(owner: string, purpose: string, id?: string) {
  const otp = findVerifiedOtp(owner, purpose, id);
  if (!otp) refuse(`Please confirm this transaction with an OTP. Its type must be "${purpose}".`);
  setState(otp, 'spent');
}

export function verifyAndConsumeOtp(
  owner: string,
  purpose: string,
  given: { id: string; inputCode: string },
) {
  verifyOtp(owner, given);
  consumeOtp(owner, purpose, given.id);
}
