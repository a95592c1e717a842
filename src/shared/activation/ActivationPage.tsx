import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { useCountdown } from '@/components/basics/useCountdown';
import { useOnePress } from '@/components/basics/useOnePress';
import { TextField } from '@/components/form/TextField';
import { Page } from '@/components/page/Page';
import { Colors } from '@/core/colors';
import { errorText } from '@/core/errors';
import type { PictureName } from '@/core/images';
import type { RequestDefinition } from '@/core/requests/table';
import { useRequest, useRequestState } from '@/core/requests/useRequest';
import type { OtpRecipient, OtpVerification, SentOtp } from './requests';

type Props = {
  /** Ends the sentence "Great! Kindly verify your …". */
  subject: string;
  picture: PictureName;
  startLabel: string;
  to: OtpRecipient;
  /** Shows the e-mail address or mobile number to verify. */
  target: ReactNode;
  send: RequestDefinition<OtpRecipient, { data: SentOtp }>;
  check: RequestDefinition<OtpVerification, unknown>;
  /** Only for a page that doesn't read the verification's result from the Redux store. */
  onVerified?: () => void;
  onLeave: () => void;
};

/** Verifies an e-mail address or mobile number: first an explanation, then the OTP. */
export function ActivationPage(props: Props) {
  const { subject, picture, startLabel, onLeave } = props;
  const [entering, setEntering] = useState(false);
  if (entering) return <OtpPage {...props} onBack={() => setEntering(false)} />;
  return (
    <Page onBack={onLeave}>
      <Heading lines={['Great! Kindly verify your', subject]} size={24} />
      <Picture name={picture} size={260} style={styles.picture} />
      <Button label={startLabel} onPress={() => setEntering(true)} />
    </Page>
  );
}

type OtpPageProps = Props & { onBack: () => void };

function OtpPage({ to, target, onBack, onVerified, ...requests }: OtpPageProps) {
  const send = useRequest(requests.send);
  const check = useRequest(requests.check);
  // The store keeps the OTP's id, so that members can leave, read their mail and come back.
  const { isLoad: isSending, reply } = useRequestState(requests.send);
  const sent = reply?.data;
  const countdown = useCountdown();
  const { busy, press } = useOnePress();
  const [code, setCode] = useState('');
  const [error, setError] = useState<string>();

  const startCountdown = useEffectEvent(() => countdown.start(60));
  useEffect(() => {
    if (sent?.id) startCountdown();
  }, [sent?.id]);

  async function verify() {
    if (!sent) return;
    setError(undefined);
    const { reply, error } = await check.attempt({ ...to, id: sent.id, inputCode: code });
    if (error) setError(errorText(error));
    if (reply) onVerified?.();
  }

  const submit = () => press('verify', verify);
  const sendLabel = sent ? 'Resend OTP' : 'Send OTP';
  return (
    <Page onBack={onBack} hillsHeight={0.3}>
      <Heading lines={['Welcome! Activate', 'your account']} size={28} />
      <Txt size={15} center color="text16">
        Activate using your mobile number{'\n'}or email address.
      </Txt>
      {target}
      <View style={styles.code}>
        <TextField
          label="Code"
          variant="above"
          keyboardType="number-pad"
          value={code}
          onChangeText={setCode}
          error={error}
          onSubmit={submit}
          style={styles.field}
        />
        <Button
          label={countdown.left > 0 ? `Resend (${countdown.left})` : sendLabel}
          backgroundColor={countdown.left > 0 ? Colors.border4 : Colors.colorPrimary2}
          textColor={Colors.text12}
          fontSize={14}
          disabled={countdown.left > 0 || busy === 'verify'}
          isLoad={isSending}
          onPress={() => press('send', () => send.send(to))}
          style={styles.send}
        />
      </View>
      <Button label="Verify" disabled={!sent} isLoad={busy === 'verify'} onPress={submit} />
    </Page>
  );
}

function Heading({ lines, size }: { lines: string[]; size: number }) {
  return (
    <Txt role="heading" size={size} weight="bold" color="text12" center>
      {lines.join('\n')}
    </Txt>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', marginVertical: 'auto' },
  code: { flexDirection: 'row', gap: 12 },
  field: { flex: 3 },
  send: { flex: 2, marginTop: 25 },
});
