import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { Colors } from '@/core/colors';
import { showError } from '@/core/errors';
import { run } from '@/core/requests/run';
import { Dialog } from '../dialogs/Dialog';
import { type OtpChannel, type OtpRequest, transaction } from './requests';
import { type AcceptedOtp, failureOf, useOtpEntry } from './useOtpEntry';

const sendBy = { sms: transaction.sendBySms, email: transaction.sendByEmail };
const resendBy = { sms: transaction.resendBySms, email: transaction.resendByEmail };

const noContact = {
  sms: 'Your account has no mobile number on file. Update your profile before paying.',
  email: 'Your account has no email on file. Update your profile before paying.',
};

type Choice = { order: OtpRequest; answer: (accepted?: AcceptedOtp) => void };

/**
 * Confirms a payment with an OTP. `confirm` returns the accepted OTP, or nothing if the member
 * closed a dialog or left the screen: then nothing may be paid.
 * The screen renders `dialogs`.
 */
export function useTransactionOtpFlow() {
  const [choice, setChoice] = useState<Choice>();
  const [sending, setSending] = useState(false);
  const entry = useOtpEntry({
    ending: 'to proceed transaction.',
    verify: (typed) => run(transaction.verify, typed),
    resend: (id, way) => run(resendBy[way], { id }),
    isWrong: (failure) => /^code does not match/i.test(failure),
  });

  const asked = useRef<Choice>(undefined);
  useEffect(
    () => () => {
      asked.current?.answer();
      asked.current = undefined;
    },
    [],
  );

  const confirm = (order: OtpRequest) =>
    new Promise<AcceptedOtp | undefined>((answer) => {
      asked.current = { order, answer };
      setChoice(asked.current);
    });

  async function send(way: OtpChannel, chosen: Choice) {
    // An empty field means that the account has no such contact. Some orders don't have the field
    // at all.
    if (chosen.order[way === 'sms' ? 'mobileno' : 'email'] === '') return showError(noContact[way]);
    setSending(true);
    const outcome = await run(sendBy[way], chosen.order);
    setSending(false);
    if (chosen !== asked.current) return;
    const failure = failureOf(outcome, 'Unable to send OTP.');
    if (failure) return showError(failure);
    setChoice(undefined);
    entry.startWait(way);
    chosen.answer(await entry.ask(way, outcome.reply?.data?.id));
  }

  function close() {
    setChoice(undefined);
    choice?.answer();
  }

  const question = choice ? (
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
              { label: 'MOBILE', onPress: () => send('sms', choice) },
              { label: 'EMAIL', onPress: () => send('email', choice) },
            ]
      }
    >
      {sending ? <ActivityIndicator size="large" color={Colors.colorPrimary} /> : null}
    </Dialog>
  ) : null;
  const dialogs = (
    <>
      {question}
      {entry.dialog}
    </>
  );
  return { confirm, dialogs, question, entry: entry.entry };
}
