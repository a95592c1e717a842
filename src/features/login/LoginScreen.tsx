import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { useOnePress } from '@/components/basics/useOnePress';
import { TextForm } from '@/components/form/TextForm';
import { useForm } from '@/components/form/useForm';
import { Page } from '@/components/page/Page';
import { ApiConfig } from '@/core/api/config';
import type { ApiError } from '@/core/api/http';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { Validators } from '@/core/validators';
import { alert } from '@/platform/alert';
import { openLink } from '@/platform/links';
import { MotionView } from '@/platform/MotionView';
import { DeviceActivationDialog } from './DeviceActivationDialog';
import { showRefusal } from './failures';
import { requests } from './requests';
import { useDeviceCheck } from './useDeviceCheck';

const fields = [
  {
    key: 'username',
    label: 'Enter your username',
    placeholder: 'Username',
    autoCapitalize: 'none',
    autoComplete: 'username',
    required: 'This field is required',
  },
  {
    key: 'password',
    kind: 'secret',
    label: 'Enter your password',
    placeholder: '••••••',
    filter: Validators.noSpace,
    autoComplete: 'current-password',
    required: 'This field is required',
  },
] as const;

const dormant = 'DORMANT ACCOUNT. PLEASE CONTACT CUSTOMER SUPPORT REPRESENTATIVE';

const openHelpdesk = () => openLink(ApiConfig.helpdesk);

export function LoginScreen({ onCreateAccount }: { onCreateAccount: () => void }) {
  const form = useForm(fields);
  const login = useRequest(requests.login);
  const device = useDeviceCheck();
  const { busy, press } = useOnePress();
  const [note, setNote] = useState('');
  const { navigate } = useStackNavigation<'LoginScreen'>();
  const { username, password } = form.values;
  const isBusy = busy !== undefined || device.activating;

  async function signIn() {
    setNote('');
    if (!form.validate()) return;
    const { reply, error } = await login.attempt({ username, password });
    if (error) showLoginError(error);
    if (reply) await device.finishLogin(username);
  }

  function showLoginError(error: ApiError) {
    const text = [error.data, error.message].find((each) => each && typeof each === 'string');
    if (error.code === 411 && text) {
      setNote(String(text));
    } else if (error.message === dormant) {
      const buttons = [{ text: 'Okay' }, { text: 'Send ticket', onPress: openHelpdesk }];
      alert('Error', dormant, buttons);
    } else showRefusal(error);
  }

  function sendBySms() {
    setNote('');
    press('sms', () => device.sendCode(username));
  }

  return (
    <Page
      hillsHeight={0.2}
      hillsContent={
        <Txt role="link" center weight="medium" onPress={openHelpdesk} style={styles.support}>
          Customer Support
        </Txt>
      }
    >
      <Header />
      <View style={styles.form}>
        <TextForm form={form} variant="above" onSubmit={() => press('login', signIn)} />
        <Txt
          role="link"
          weight="medium"
          color="blue1"
          onPress={() => navigate('ForgotPassword')}
          style={styles.forgot}
        >
          Forgot password
        </Txt>
      </View>
      <View style={styles.footer}>
        <Button label="Sign In" isLoad={isBusy} onPress={() => press('login', signIn)} />
        <Button
          {...buttonVariants.plain}
          label="Create an account"
          disabled={isBusy}
          onPress={onCreateAccount}
        />
      </View>
      <DeviceActivationDialog
        note={note}
        username={username}
        password={password}
        onSms={sendBySms}
        onDismiss={() => setNote('')}
      />
      {device.dialog}
    </Page>
  );
}

function Header() {
  return (
    <MotionView
      from={{ opacity: 0, translateY: 20 }}
      animate={{ opacity: 1, translateY: 0 }}
      duration={400}
      style={styles.header}
    >
      <Picture name="kzr" size={64} />
      <Txt role="heading" size={30} weight="bold" color="text12" center style={styles.title}>
        Login to your{'\n'}
        <Txt size={30} weight="bold" color="yellow1">
          account
        </Txt>
      </Txt>
    </MotionView>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: 20, paddingTop: 36, paddingBottom: 8 },
  title: { lineHeight: 38 },
  form: { gap: 8 },
  forgot: { alignSelf: 'flex-end', paddingVertical: 8 },
  footer: { gap: 4 },
  support: { paddingVertical: 12 },
});
