import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { useCountdown } from '@/components/basics/useCountdown';
import { Loading } from '@/components/dialogs/Loading';
import { ScrollArea } from '@/components/page/ScrollArea';
import { Colors } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { selectSessionCredentials } from '@/core/session';
import { AboveKeyboard } from '@/platform/AboveKeyboard';
import { type AccountUpdate, requests } from './requests';

type Props = { requestType?: string; account_update?: AccountUpdate };

/** Nothing opens this screen yet. A screen that does must request the OTP first. */
export function OTPScreen({ requestType = 'ACCOUNT_UPDATE', account_update }: Props) {
  const { mobile } = useSelector(selectSessionCredentials);
  const isPassword = requestType === 'CHANGE_PASSWORD';
  const change = useRequest(isPassword ? requests.changePassword : requests.updateProfile);
  const resend = useRequest(requests.resendCode);
  const { navigate } = useStackNavigation<'KYCNavigator'>();
  const [opened] = useState(Date.now);
  const { left, start } = useCountdown(opened + 60_000);
  const [code, setCode] = useState('');

  async function enterCode(text: string) {
    setCode(text);
    if (text.length !== codeLength || change.busy) return;
    if (await change.send({ otpNumber: text, ...account_update })) navigate('Main');
  }

  async function sendAgain() {
    if (await resend.send({ requestType })) start(60);
  }

  return (
    <View style={styles.page}>
      <Picture
        name="background"
        width="100%"
        height="100%"
        fit="fill"
        style={StyleSheet.absoluteFill}
      />
      <AboveKeyboard>
        <ScrollArea contentContainerStyle={styles.content}>
          <Txt size="lead" center color="text12">
            Enter code from SMS sent to:{'\n'}
            <Txt size="lead" weight="bold" color="text12">
              {mobile}
            </Txt>
          </Txt>
          <CodeCells value={code} onChangeText={enterCode} />
          {left > 0 ? (
            <Txt center color="text13">{`Resend code in ${left} seconds`}</Txt>
          ) : (
            <Txt role="link" center weight="medium" onPress={sendAgain} underlined>
              Didn't receive sms code?{'\n'}Resend code
            </Txt>
          )}
        </ScrollArea>
      </AboveKeyboard>
      <Loading isLoading={resend.busy || change.busy} />
    </View>
  );
}

const codeLength = 6;

type CellsProps = { value: string; onChangeText: (text: string) => void };

function CodeCells({ value, onChangeText }: CellsProps) {
  const [focused, setFocused] = useState(false);
  return (
    <View>
      <View aria-hidden style={styles.cells}>
        {Array.from({ length: codeLength }, (_, index) => index).map((index) => (
          <View
            key={index}
            style={[styles.cell, focused && index === value.length && styles.active]}
          >
            <Txt size="title" weight="semibold" color="text12">
              {value[index]}
            </Txt>
          </View>
        ))}
      </View>
      <TextInput
        aria-label="Code"
        value={value}
        onChangeText={onChangeText}
        maxLength={codeLength}
        autoFocus
        autoCorrect={false}
        autoCapitalize="none"
        autoComplete="one-time-code"
        caretHidden
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={styles.input}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  content: { gap: 28, paddingTop: 40, paddingHorizontal: 20 },
  cells: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  cell: {
    flex: 1,
    maxWidth: 52,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 12,
    borderColor: Colors.border3,
    backgroundColor: Colors.white,
  },
  active: { borderColor: Colors.yellow1 },
  // The invisible input covers the cells, and receives their presses.
  input: { position: 'absolute', inset: 0, opacity: 0 },
});
