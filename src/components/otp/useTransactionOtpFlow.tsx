import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { Colors } from '@/core/colors';
import { showError } from '@/core/errors';
import { run } from '@/core/requests/run';
import { Dialog } from '../dialogs/Dialog';
import { type OtpChannel, type OtpRequest, transaction } from './requests';
import { type AcceptedOtp, failureMessage, useOtpEntry } from './useOtpEntry';

const sendBy = { sms: transaction.sendBySms, email: transaction.sendByEmail };
const resendBy = { sms: transaction.resendBySms, email: transaction.resendByEmail };

const noContact = {
  sms: 'Your account has no mobile number on file. Update your profile before paying.',
  email: 'Your account has no email on file. Update your profile before paying.',
};

type PendingConfirmation = { request: OtpRequest; resolve: (accepted?: AcceptedOtp) => void };

/**
 * Confirms a payment with an OTP. `confirm` returns the OTP once the server has accepted it. If it
 * returns nothing, don't pay. The screen must render `dialogs`.
 */
export function useTransactionOtpFlow() {
  const [pending, setPending] = useState<PendingConfirmation>();
  const [sending, setSending] = useState(false);
  const entry = useOtpEntry({
    ending: 'to proceed transaction.',
    verify: (entered) => run(transaction.verify, entered),
    resend: (id, channel) => run(resendBy[channel], { id }),
    isWrong: (failure) => /^code does not match/i.test(failure),
  });

  const latest = useRef<PendingConfirmation>(undefined);
  useEffect(
    () => () => {
      latest.current?.resolve();
      latest.current = undefined;
    },
    [],
  );

  const confirm = (request: OtpRequest) =>
    new Promise<AcceptedOtp | undefined>((resolve) => {
      latest.current = { request, resolve };
      setPending(latest.current);
    });

  async function send(channel: OtpChannel, chosen: PendingConfirmation) {
    // An empty `mobileno` or `email` means that the account has none. Most payments leave out both,
    // which is no error.
    if (chosen.request[channel === 'sms' ? 'mobileno' : 'email'] === '')
      return showError(noContact[channel]);
    setSending(true);
    const outcome = await run(sendBy[channel], chosen.request);
    setSending(false);
    if (chosen !== latest.current) return;
    const failure = failureMessage(outcome, 'Unable to send OTP.');
    if (failure) return showError(failure);
    setPending(undefined);
    entry.startResendCountdown(channel);
    chosen.resolve(await entry.askForOtp(channel, outcome.reply?.data?.id));
  }

  function close() {
    setPending(undefined);
    pending?.resolve();
  }

  const channelDialog = pending ? (
    <Dialog
      message={
        sending
          ? 'Sending OTP. Please wait...'
          : 'Which OTP Security would you like to proceed with?'
      }
      onClose={sending ? undefined : close}
      buttons={
        sending
          ? []
          : [
              { label: 'MOBILE', onPress: () => send('sms', pending) },
              { label: 'EMAIL', onPress: () => send('email', pending) },
            ]
      }
    >
      {sending ? <ActivityIndicator size="large" color={Colors.colorPrimary} /> : null}
    </Dialog>
  ) : null;
  const dialogs = (
    <>
      {channelDialog}
      {entry.dialog}
    </>
  );
  return { confirm, dialogs, channelDialog, entry: entry.entry };
}
