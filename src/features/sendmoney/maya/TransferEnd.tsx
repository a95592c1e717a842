import { useState } from 'react';
import { useSelector } from 'react-redux';
import { Txt } from '@/components/basics/Txt';
import { Dialog } from '@/components/dialogs/Dialog';
import { OtpDialog } from '@/components/otp/OtpDialog';
import { describeError, showError } from '@/core/errors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { run } from '@/core/requests/run';
import { selectSessionCredentials } from '@/core/session';
import { alert } from '@/platform/alert';
import { useReleaseOtp } from '../useReleaseOtp';
import { describeTransfer, requests } from './requests';
import { isWrongCode, outcomeOf, type TransferOutcome } from './rules';

/**
 * Asks for the OTP if the transfer is on hold, then shows the outcome. Closing either dialog opens
 * the Send Money menu.
 */
export function TransferEnd({ outcome: initialOutcome }: { outcome: TransferOutcome }) {
  const { popTo, isFocused } = useStackNavigation<'SendMoneyNavigator'>();
  const { mobile, email } = useSelector(selectSessionCredentials);
  const [{ onHold, message }, setOutcome] = useState(initialOutcome);
  const releaseOtp = useReleaseOtp(requests.corvaneToMayaResendVerification);
  const close = () => popTo('SendMoney');

  async function release(trackno: string, verificationCode: string) {
    if (!verificationCode) return 'This field is required!';
    const order = { verificationCode, trackno };
    const { reply, error } = await run(requests.corvaneToMayaOTPSubmit, order);
    if (error && isWrongCode(error) && isFocused()) return 'Incorrect code, please try again.';
    const name = describeTransfer(order);
    if (error) showError(isFocused() ? error : describeError(error, name));
    if (!reply) return;
    const outcome = outcomeOf(reply);
    if (!isFocused()) alert('Information', `${name}: ${outcome.message}`);
    else if (outcome.onHold) alert('Information', outcome.message);
    if (!outcome.onHold) setOutcome(outcome);
  }

  if (!onHold) return <Dialog message={message} onClose={close} />;
  return (
    <OtpDialog
      title="OTP Verification"
      message={
        <Txt center>
          This transaction is currently on hold. Verification code has been sent to{' '}
          <Txt weight="semibold">{mobile}</Txt> and <Txt weight="semibold">{email}</Txt> to proceed
          this transaction.
          {'\n\nTracking Number: '}
          <Txt weight="semibold">{onHold}</Txt>
        </Txt>
      }
      texts={{ submit: 'Submit' }}
      onSubmit={(otp) => release(onHold, otp)}
      onResend={() => releaseOtp.resend({ trackno: onHold })}
      resendIn={releaseOtp.resendIn}
      onCancel={close}
    />
  );
}
