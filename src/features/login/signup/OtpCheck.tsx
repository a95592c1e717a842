/*
 * Verifies an email address or a mobile number by OTP, in three states that follow from the sent
 * code: a send button, a code entry and a confirmation. The parent owns that code record and does
 * the sending and verifying through callbacks. Only the typed text, its error and the running
 * action are kept here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { useCountdown } from '@/components/basics/useCountdown';
import { useOnePress } from '@/components/basics/useOnePress';
import { OtpField } from '@/components/form/OtpField';
import { Colors } from '@/core/colors';
import type { SentCode } from './form';

type Props = {
  /** What is verified, such as "Email address". */
  subject: string;
  /** Set once an OTP was sent to the address or number in the field. */
  sent?: SentCode;
  /**
   * The result isn't used for display; a successful send shows up as a new value of sent.
   */
  onSend: () => unknown;
  /**
   * Gets a code that is never empty. Success shows up as accepted in the sent record.
   */
  onVerify: (code: string) => unknown;
};

export function OtpCheck({ subject, sent, onSend, onVerify }: Props) {
  const { busy, press } = useOnePress();
  // The hook above has to stay ahead of this return, because hooks must run in the same order on
  // each render.
  if (sent?.accepted) {
    return (
      <View style={styles.verified}>
        <Picture name="check" size={16} tint={Colors.green03} />
        <Txt size={13} color="green03">
          {subject} verified
        </Txt>
      </View>
    );
  }
  // The first send and a resend share this action name, so the loader works the same on either
  // button.
  const send = () => press('send', onSend);
  const isSending = busy === 'send';
  if (!sent) return <Button {...buttonStyle} label="Send code" isLoad={isSending} onPress={send} />;
  return (
    <OtpEntry
      key={sent.resendAt}
      resendAt={sent.resendAt}
      isSending={isSending}
      isVerifying={busy === 'verify'}
      onResend={send}
      onVerify={(code) => press('verify', () => onVerify(code))}
    />
  );
}

type EntryProps = {
  resendAt: number;
  isSending: boolean;
  isVerifying: boolean;
  onResend: () => void;
  onVerify: (code: string) => void;
};

/**
 * The parent uses resendAt as the key, so a code with a new resend time mounts a fresh entry: the
 * old text and error are gone and the countdown follows the new time.
 */
function OtpEntry({ resendAt, isSending, isVerifying, onResend, onVerify }: EntryProps) {
  const { left } = useCountdown(resendAt);
  const [code, setCode] = useState('');
  const [error, setError] = useState('');

  function verify() {
    // An empty code sets the message and calls nothing; a filled one clears an earlier message
    // first.
    setError(code ? '' : 'This field is required.');
    if (code) onVerify(code);
  }

  return (
    <View>
      <View style={styles.row}>
        <OtpField
          kind="number"
          label="Code"
          autoFocus
          onSubmit={verify}
          value={code}
          onChangeText={(text) => {
            setCode(text);
            // The message is about the text at the last press, so an edit makes it outdated.
            setError('');
          }}
          error={error}
          style={styles.code}
        />
        <Button label="Verify" isLoad={isVerifying} onPress={verify} style={styles.verify} />
      </View>
      <Button
        {...buttonVariants.plain}
        height={40}
        fontSize={13}
        label={left > 0 ? `Resend code (${left})` : 'Resend code'}
        disabled={left > 0}
        isLoad={isSending}
        onPress={onResend}
      />
    </View>
  );
}

/**
 * Later entries win: compact overrides light where both set a prop, and textColor overrides the
 * two.
 */
const buttonStyle = {
  ...buttonVariants.light,
  ...buttonVariants.compact,
  textColor: Colors.text12,
};

const styles = StyleSheet.create({
  verified: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: -8 },
  row: { flexDirection: 'row', gap: 12 },
  code: { flex: 1, minWidth: 0 },
  verify: { width: '36%' },
});
