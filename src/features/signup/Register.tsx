import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { IconButton } from '@/components/basics/IconButton';
import { StepDots } from '@/components/basics/StepDots';
import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { Page } from '@/components/page/Page';
import { useStackNavigation } from '@/core/navigation/hooks';
import { NavigationService } from '@/core/navigation/NavigationService';
import { useRequest } from '@/core/requests/useRequest';
import { dispatch } from '@/core/store/store';
import { requests } from '@/shared/activation/requests';
import { resetToLogin } from '@/shared/activation/resetToLogin';
import { stepOne, stepTwo } from './fields';

const formSettings = { clearErrors: 'all', firstErrorOnly: true } as const;

/** "Quick sign-up" opens this page; the other registration is in `features/login/signup`. */
export function Register() {
  const { goBack, dispatch: go } = useStackNavigation();
  const person = useForm(stepOne, {}, formSettings);
  const access = useForm(stepTwo, {}, formSettings);
  const register = useRequest(requests.register);
  const [step, setStep] = useState(0);

  useEffect(() => {
    dispatch({ type: 'register/types/RESET_REGISTER' });
  }, []);

  const submit = () =>
    access.submit(async ({ confirmPassword, mobileNumber, ...login }) => {
      const account = { ...person.values, ...login, mobileNumber: `0${mobileNumber}` };
      if (!(await register.send(account))) return;
      person.reset();
      access.reset();
      setStep(0);
      // Opens the verification even if the member has gone back to the login in the meantime.
      NavigationService.navigate('RegistrationScreen', { screen: 'EmailVerification' });
    });

  const next = () => person.validate() && setStep(1);

  return (
    <Page hillsHeight={0.18}>
      <StepDots step={step} of={2} />
      <View>
        <Txt role="heading" size={30} weight="bold" color="text12">
          Set up your account
        </Txt>
        <Txt size={15} color="text13">
          Join the fastest and cheapest{'\n'}transaction ever for everyone.
        </Txt>
      </View>
      {step === 0 ? (
        <Form key="person" form={person} variant="above" onSubmit={next} />
      ) : (
        <Form key="access" form={access} variant="above" onSubmit={submit} />
      )}
      <View style={styles.buttons}>
        <IconButton
          icon="back_arrow"
          label="Back"
          size={32}
          onPress={step === 0 ? goBack : () => setStep(0)}
        />
        <Button
          label={step === 0 ? 'Next' : 'Register'}
          isLoad={access.busy}
          onPress={step === 0 ? next : submit}
          style={styles.button}
        />
      </View>
      <Txt center>
        Already have an account?{' '}
        <Txt role="link" weight="bold" onPress={() => go(resetToLogin)}>
          Sign In
        </Txt>
      </Txt>
    </Page>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  button: { width: '40%' },
});
