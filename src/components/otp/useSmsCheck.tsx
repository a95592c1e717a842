import { useState } from 'react';
import { useSelector } from 'react-redux';
import { isRefusal, showError } from '@/core/errors';
import { run } from '@/core/requests/run';
import { selectSessionCredentials } from '@/core/session';
import { useIsMounted } from '@/core/useIsMounted';
import { sms } from './requests';
import { failureMessage, useOtpEntry } from './useOtpEntry';

/**
 * For some transfers, cash-ins and cash-outs. `verifyIfNeeded` asks for an OTP by SMS only if the
 * server requires one, `verifyAlways` every time. Both return whether the member may go on, and
 * false once the screen is closed. The screen must render `dialog`.
 */
export function useSmsCheck() {
  const mobileNumber = useSelector(selectSessionCredentials).mobile;
  const [busy, setBusy] = useState(false);
  const isMounted = useIsMounted();
  const { askForOtp, dialog } = useOtpEntry({
    ending: 'to continue the transaction.',
    verify: (entered) => run(sms.verify, { ...entered, mobileNumber }),
    resend: (id) => run(sms.resend, { id, mobileNumber }),
    // Here, 401 means a wrong OTP, not an ended session.
    isWrong: (_, error) => !error || error.code === 401 || isRefusal(error),
  });

  async function confirmBySms() {
    const outcome = await run(sms.send, { mobileNumber });
    if (!isMounted()) return false;
    const failure = failureMessage(outcome, 'Unable to send OTP.');
    if (!failure) return Boolean(await askForOtp('sms', outcome.reply?.data?.id));
    showError(failure);
    return false;
  }

  async function check() {
    const outcome = await run(sms.isNeeded);
    if (!isMounted()) return false;
    if (outcome.error?.code === 401) return confirmBySms();
    const failure = failureMessage(
      outcome,
      'We could not verify this transaction. Please try again.',
    );
    if (failure) showError(outcome.error ?? failure);
    return !failure;
  }

  async function whileBusy(verify: () => Promise<boolean>): Promise<boolean> {
    setBusy(true);
    const result = await verify();
    setBusy(false);
    return result;
  }

  return {
    verifyIfNeeded: () => whileBusy(check),
    verifyAlways: () => whileBusy(confirmBySms),
    busy,
    dialog,
  };
}
