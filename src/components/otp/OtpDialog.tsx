import { type ReactNode, useState } from 'react';
import { Button, buttonVariants } from '../basics/Button';
import { useOnePress } from '../basics/useOnePress';
import { Dialog } from '../dialogs/Dialog';
import { OtpField } from '../form/OtpField';

const usual = {
  field: 'Code',
  submit: 'Submit Code',
  resend: 'Resend OTP',
  /** Stands after it while a new code may not yet be asked for. */
  wait: (seconds: number) => `(${seconds}s)`,
};

type Props = {
  title: string;
  message: ReactNode;
  words?: Partial<typeof usual>;
  maxLength?: number;
  /** Checks the code as typed, also an empty one, and gives what is wrong with it, for the field. */
  onSubmit: (otp: string) => Promise<string | undefined>;
  /** Gives true when a new code is on its way, and the field then says so. */
  onResend: () => unknown;
  /** Seconds until a new code may be asked for. */
  resendIn: number;
  /** The cross and the back key; without it only "Cancel" leads out. */
  onClose?: () => void;
  /** Draws the button "Cancel". */
  onCancel?: () => void;
};

/** Takes a one-time code; what was typed lives here and ends with the dialog. */
export function OtpDialog(props: Props) {
  const { words, maxLength, onSubmit, onResend, resendIn, onCancel, ...dialog } = props;
  const { field, submit: submitLabel, resend: resendLabel, wait } = { ...usual, ...words };
  const [otp, setOtp] = useState('');
  const [error, setError] = useState<string>();
  const [isResent, setResent] = useState(false);
  const { busy, press } = useOnePress();

  function type(text: string) {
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
        ...(onCancel ? [{ label: 'Cancel', onPress: onCancel }] : []),
      ]}
    >
      {(pressButton) => (
        <>
          <OtpField
            label={field}
            value={otp}
            onChangeText={type}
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
