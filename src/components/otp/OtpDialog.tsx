import { type ReactNode, useState } from 'react';
import { Button, buttonVariants } from '../basics/Button';
import { useOnePress } from '../basics/useOnePress';
import { Dialog } from '../dialogs/Dialog';
import { OtpField } from '../form/OtpField';

const defaultTexts = {
  field: 'Code',
  submit: 'Submit Code',
  resend: 'Resend OTP',
  /** Shown after the text `resend` until a new OTP can be requested. */
  wait: (seconds: number) => `(${seconds}s)`,
};

type Props = {
  title: string;
  message: ReactNode;
  texts?: Partial<typeof defaultTexts>;
  maxLength?: number;
  /** Verifies the OTP as typed, even an empty one, and returns an error message for the field. */
  onSubmit: (otp: string) => Promise<string | undefined>;
  /** Returns true if a new OTP was sent; the field then shows "Code sent!". */
  onResend: () => unknown;
  /** Seconds until a new OTP can be requested. */
  resendIn: number;
  /**
   * Called by the close icon, the back key and Escape. Without `onClose`, there is no close icon,
   * and these keys do nothing.
   */
  onClose?: () => void;
  /** Adds the button "Cancel". */
  onCancel?: () => void;
};

export function OtpDialog(props: Props) {
  const { texts, maxLength, onSubmit, onResend, resendIn, onCancel, ...dialog } = props;
  const { field, submit: submitLabel, resend: resendLabel, wait } = { ...defaultTexts, ...texts };
  const [otp, setOtp] = useState('');
  const [error, setError] = useState<string>();
  const [isResent, setResent] = useState(false);
  const { busy, press } = useOnePress();

  function changeOtp(text: string) {
    setOtp(text);
    setError(undefined);
  }

  async function submit() {
    setResent(false);
    setError(await onSubmit(otp));
  }

  async function resend() {
    setResent((await onResend()) === true);
  }

  return (
    <Dialog
      {...dialog}
      buttons={[
        { label: submitLabel, onPress: submit, primary: true },
        ...(onCancel ? [{ label: 'Cancel', onPress: onCancel, alwaysEnabled: true }] : []),
      ]}
    >
      {(pressButton) => (
        <>
          <OtpField
            label={field}
            value={otp}
            onChangeText={changeOtp}
            maxLength={maxLength}
            onSubmit={() => pressButton(submitLabel)}
            error={error}
            sent={isResent && resendIn > 0}
          />
          <Button
            {...buttonVariants.plain}
            label={resendIn > 0 ? `${resendLabel} ${wait(resendIn)}` : resendLabel}
            disabled={resendIn > 0}
            isLoad={busy !== undefined}
            onPress={() => press(resendLabel, resend)}
            height={40}
            fontSize={14}
          />
        </>
      )}
    </Dialog>
  );
}
