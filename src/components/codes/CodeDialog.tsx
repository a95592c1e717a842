import { useState } from 'react';
import { Button, buttons } from '../Button';
import { CodeField } from '../CodeField';
import { Dialog } from '../Dialog';
import { useOnePress } from '../useOnePress';

const usual = {
  field: 'Code',
  submit: 'Submit Code',
  resend: 'Resend OTP',
  /** Stands after it while a new code may not yet be asked for. */
  wait: (seconds: number) => `(${seconds}s)`,
};

type Props = {
  title: string;
  message: string;
  words?: Partial<typeof usual>;
  maxLength?: number;
  /** Checks the code as typed, also an empty one, and gives what is wrong with it, for the field. */
  onSubmit: (code: string) => Promise<string | undefined>;
  onResend: () => unknown;
  /** Seconds until a new code may be asked for. */
  resendIn: number;
  onClose: () => void;
};

/** Takes a one-time code; what was typed lives here and ends with the dialog. */
export function CodeDialog({ words, maxLength, onSubmit, onResend, resendIn, ...dialog }: Props) {
  const { field, submit: submitLabel, resend, wait } = { ...usual, ...words };
  const [code, setCode] = useState('');
  const [error, setError] = useState<string>();
  const { busy, press } = useOnePress();

  function type(text: string) {
    setCode(text);
    setError(undefined);
  }

  async function submit() {
    setError(await onSubmit(code));
  }

  return (
    <Dialog {...dialog} buttons={[{ label: submitLabel, onPress: submit, main: true }]}>
      <CodeField
        label={field}
        value={code}
        onChangeText={type}
        maxLength={maxLength}
        error={error}
      />
      <Button
        {...buttons.plain}
        label={resendIn > 0 ? `${resend} ${wait(resendIn)}` : resend}
        disabled={resendIn > 0}
        isLoad={busy !== undefined}
        onPress={() => press(resend, onResend)}
        height={40}
        fontSize={14}
      />
    </Dialog>
  );
}
