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
export const failureOf = ({ reply, error }: Outcome<unknown>, fallback: string) =>
  reply ? undefined : error?.message || fallback;

type Options = {
  /** End of the sentence that says where the OTP was sent. */
  ending: string;
  verify: (typed: { id: string; inputCode: string }) => Promise<Outcome<unknown>>;
  resend: (id: string, way: OtpChannel) => Promise<Outcome<unknown>>;
  /** Whether a failed `verify` means a wrong OTP, which marks the field. Other errors are shown as an alert. */
  isWrong: (failure: string, error?: ApiError) => boolean;
};

const waitToResend = 60;

/**
 * Asks for an OTP that was sent. `ask` returns the OTP once the server has accepted it, or nothing
 * if the member closed the dialog or left.
 */
export function useOtpEntry({ ending, verify, resend, isWrong }: Options) {
  const { mobile, email } = useSelector(selectSessionCredentials);
  const countdowns = { sms: useCountdown(), email: useCountdown() };
  const [sent, setSent] = useState<{ way: OtpChannel; id?: string }>();
  const answer = useRef<(accepted?: AcceptedOtp) => void>(undefined);
  const isMounted = useIsMounted();

  function finish(accepted?: AcceptedOtp) {
    setSent(undefined);
    answer.current?.(accepted);
    answer.current = undefined;
  }

  useEffect(
    () => () => {
      answer.current?.();
      answer.current = undefined;
    },
    [],
  );

  async function ask(way: OtpChannel, id: string | undefined) {
    if (!isMounted()) return;
    setSent({ way, id });
    return new Promise<AcceptedOtp | undefined>((resolve) => {
      answer.current = resolve;
    });
  }

  async function submit(inputCode: string): Promise<string | undefined> {
    const asked = answer.current;
    const id = sent?.id;
    if (inputCode === '') return 'Enter a OTP Code';
    if (inputCode.trim() === '') {
      alert('Error', 'Enter OTP code.');
    } else if (!id) {
      alert('Error', 'OTP session expired. Please request a new code.');
      finish();
    } else {
      const outcome = await verify({ id, inputCode });
      const failure = failureOf(outcome, 'Invalid OTP code.');
      if (asked !== answer.current) return;
      if (!failure) finish({ code: inputCode, id });
      else if (isWrong(failure, outcome.error)) return 'Code does not match';
      else showError(failure);
    }
  }

  async function sendAgain(way: OtpChannel) {
    countdowns[way].start(waitToResend);
    const failure = failureOf(await resend(sent?.id ?? '', way), 'Unable to send OTP.');
    if (failure) showError(failure);
    return !failure;
  }

  const startWait = (way: OtpChannel) => countdowns[way].start(waitToResend);
  if (!sent) return { ask, startWait };
  const entry = {
    title: sent.way === 'sms' ? 'Mobile Validation' : 'Email Validation',
    message: `Please enter the OTP Code that we sent to ${sent.way === 'sms' ? mobile : email} ${ending}`,
    way: sent.way,
    resendIn: countdowns[sent.way].left,
    onResend: () => sendAgain(sent.way),
    onSubmit: submit,
    onClose: () => finish(),
  };
  return { ask, startWait, entry, dialog: <OtpDialog {...entry} /> };
}
