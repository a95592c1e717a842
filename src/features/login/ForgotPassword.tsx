import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Dialog } from '@/components/dialogs/Dialog';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { Page } from '@/components/page/Page';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { requests } from './requests';

const fields = [
  { key: 'username', label: 'Username', icon: 'user', autoCapitalize: 'none' },
  { key: 'regcode', label: 'Regcode', icon: 'hashtag', autoCapitalize: 'none' },
  { key: 'email_address', kind: 'email', label: 'Email Address', icon: 'email' },
] as const;

export function ForgotPassword() {
  const form = useForm(fields);
  const forgot = useRequest(requests.forgot);
  const [sent, setSent] = useState(false);
  const { navigate, goBack } = useStackNavigation<'LoginScreen'>();
  const picture = Math.min(210, useWindowDimensions().height / 4);

  const submit = () =>
    form.submit(async (account) => {
      if (!(await forgot.send(account))) return;
      form.reset();
      setSent(true);
    });

  function close() {
    setSent(false);
    navigate('Login');
  }

  return (
    <Page>
      <View style={styles.head}>
        <Txt role="heading" size={26} weight="bold" color="text12" center>
          Forgot Password?
        </Txt>
        <Txt size={13} color="text16" center>
          {
            "Don't worry! It happens. Please provide us with the details associated with your account. "
          }
        </Txt>
      </View>
      <Picture name="forgot" size={picture} style={styles.picture} />
      <Form form={form} onSubmit={submit} />
      <View style={styles.buttons}>
        <Button label="Submit" isLoad={form.busy} onPress={submit} />
        <Button
          {...buttonVariants.plain}
          {...buttonVariants.compact}
          label="Cancel"
          onPress={goBack}
        />
      </View>
      <Dialog
        visible={sent}
        message="We have sent you an email regarding your password reset."
        onClose={close}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  head: { gap: 8, paddingTop: 20, paddingHorizontal: 12 },
  picture: { alignSelf: 'center' },
  buttons: { flexGrow: 1, justifyContent: 'flex-end', gap: 4 },
});
