import { useState } from 'react';
import { Colors } from '@/core/colors';
import { Button } from '../Button';
import { CodeField } from '../CodeField';
import { Dialog } from '../Dialog';

type Props = {
  title: string;
  message: string;
  /** Checks the code and gives what is wrong with it, for the field. */
  onSubmit: (code: string) => Promise<string | undefined>;
  onResend: () => void;
  /** Seconds until a new code may be asked for. */
  resendIn: number;
  onClose: () => void;
};

/** Takes a one-time code; what was typed lives here and ends with the dialog. */
export function CodeDialog({ title, message, onSubmit, onResend, resendIn, onClose }: Props) {
  const [code, setCode] = useState('');
  const [error, setError] = useState<string>();

  async function submit() {
    setError(undefined);
    setError(code === '' ? 'Enter a OTP Code' : await onSubmit(code));
  }

  return (
    <Dialog
      title={title}
      message={message}
      onClose={onClose}
      buttons={[{ label: 'Submit Code', onPress: submit }]}
    >
      <CodeField label="Code" value={code} onChangeText={setCode} error={error} />
      <Button
        label={resendIn > 0 ? `Resend OTP (${resendIn}s)` : 'Resend OTP'}
        disabled={resendIn > 0}
        onPress={onResend}
        fill={Colors.transparent}
        ink={Colors.text11}
        height={40}
        fontSize={14}
      />
    </Dialog>
  );
}
