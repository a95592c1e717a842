import { useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import type { ApiError } from '@/core/api/http';
import { showError } from '@/core/errors';
import type { Outcome } from '@/core/requests/run';
import { selectSessionCredentials } from '@/core/session';
import { useIsMounted } from '@/core/useIsMounted';
import { alert } from '@/platform/alert';
import { useCountdown } from '../basics/useCountdown';
import { OtpDialog } from './OtpDialog';
import type { OtpChannel } from './requests';

export type AcceptedOtp = { code: string; id: string };

/** The message of a failed request, or `undefined` after a success. */
export const failureMessage = ({ reply, error }: Outcome<unknown>, fallback: string) =>
  reply ? undefined : error?.message || fallback;

type Options = {
  /** The end of the dialog's message, such as "to continue the transaction." */
  ending: string;
  verify: (entered: { id: string; inputCode: string }) => Promise<Outcome<unknown>>;
  resend: (id: string, channel: OtpChannel) => Promise<Outcome<unknown>>;
  /**
   * Whether a failed `verify` means a wrong OTP, which marks the field. Other errors are shown as
   * an alert.
   */
  isWrong: (failure: string, error?: ApiError) => boolean;
};

const secondsToResend = 60;

/**
 * Asks for an OTP that was sent. `askForOtp` returns the OTP once the server has accepted it, or
 * nothing if the dialog closes before that.
 */
export function useOtpEntry({ ending, verify, resend, isWrong }: Options) {
  const { mobile, email } = useSelector(selectSessionCredentials);
  const countdowns = { sms: useCountdown(), email: useCountdown() };
  const [sent, setSent] = useState<{ channel: OtpChannel; id?: string }>();
  const resolveEntry = useRef<(accepted?: AcceptedOtp) => void>(undefined);
  const isMounted = useIsMounted();

  function finish(accepted?: AcceptedOtp) {
    setSent(undefined);
    resolveEntry.current?.(accepted);
    resolveEntry.current = undefined;
  }

  useEffect(
    () => () => {
      resolveEntry.current?.();
      resolveEntry.current = undefined;
    },
    [],
  );

  async function askForOtp(channel: OtpChannel, id: string | undefined) {
    if (!isMounted()) return;
    setSent({ channel, id });
    return new Promise<AcceptedOtp | undefined>((resolve) => {
      resolveEntry.current = resolve;
    });
  }

  async function submit(inputCode: string): Promise<string | undefined> {
    const currentEntry = resolveEntry.current;
    const id = sent?.id;
    if (inputCode === '') return 'Enter a OTP Code';
    if (inputCode.trim() === '') {
      alert('Error', 'Enter OTP code.');
    } else if (!id) {
      alert('Error', 'OTP session expired. Please request a new code.');
      finish();
    } else {
      const outcome = await verify({ id, inputCode });
      const failure = failureMessage(outcome, 'Invalid OTP code.');
      if (currentEntry !== resolveEntry.current) return;
      if (!failure) finish({ code: inputCode, id });
      else if (isWrong(failure, outcome.error)) return 'Code does not match';
      else showError(failure);
    }
  }

  async function sendAgain(channel: OtpChannel) {
    const currentEntry = resolveEntry.current;
    countdowns[channel].start(secondsToResend);
    const failure = failureMessage(await resend(sent?.id ?? '', channel), 'Unable to send OTP.');
    if (currentEntry !== resolveEntry.current) return;
    if (failure) showError(failure);
    return !failure;
  }

  const startResendCountdown = (channel: OtpChannel) => countdowns[channel].start(secondsToResend);
  if (!sent) return { askForOtp, startResendCountdown };
  const entry = {
    title: sent.channel === 'sms' ? 'Mobile Validation' : 'Email Validation',
    message: `Please enter the OTP Code that we sent to ${sent.channel === 'sms' ? mobile : email} ${ending}`,
    channel: sent.channel,
    resendIn: countdowns[sent.channel].left,
    onResend: () => sendAgain(sent.channel),
    onSubmit: submit,
    onClose: () => finish(),
  };
  return { askForOtp, startResendCountdown, entry, dialog: <OtpDialog {...entry} /> };
}
