import { useEffect } from 'react';
import { SuccessCard } from '@/components/page/SuccessCard';
import { goHome } from '@/components/payment/Receipt';
import { FormStep } from '@/components/wizard/FormStep';
import { StepPage } from '@/components/wizard/StepPage';
import { type Step, type StepProps, Wizard } from '@/components/wizard/Wizard';
import { useStackNavigation } from '@/core/navigation/hooks';
import { alert } from '@/platform/alert';
import type { NewDealer } from '@/shared/signup/dealerBody';
import {
  type NewAccountStep,
  newAccountSteps,
  useBlankAccount,
  useRegistration,
  useStepCheck,
  withFields,
} from '@/shared/signup/newAccount';
import { Review } from '@/shared/signup/Review';

/** Includes the repeated passwords, so that they are kept when the member goes back. */
type AddAccountForm = NewDealer & { confloginpass?: string; conftranspass?: string };
type Props = StepProps<AddAccountForm>;
type TitledStep = NewAccountStep & { title: readonly [string, string, string?] };

const { user, code, passwords, place, question } = newAccountSteps;

const form = (name: string, step: TitledStep): Step<AddAccountForm> => ({
  name,
  screen: (props) => <AccountFormStep {...props} step={step} />,
});

const steps: Step<AddAccountForm>[] = [
  form('Registration', {
    ...withFields(user, { mname: { label: 'Middle Name (Optional)' } }),
    title: ['User ', 'information'],
  }),
  form('RegActivation', code),
  form('PINSetup', { ...passwords, title: ['Set up your\n', 'password'] }),
  form(
    'NetworkDetails',
    withFields(place, { sponsor: { required: false }, position: { label: 'Placement' } }),
  ),
  form('AdditionalInfo', question),
  { name: 'ReviewDetails', screen: ReviewDetails },
  { name: 'Success', header: 'none', screen: Success },
];

const success = ['Wow! Your account', 'has been created.'];

/** Registers another dealer account, with the member's own details filled in. */
export function AddAccount() {
  const blank = useBlankAccount();
  return (
    <Wizard steps={() => steps} initialValues={blank} number={1} totalSteps={6} stepsThatExit={2} />
  );
}

function AccountFormStep({ step, values, set, next }: Props & { step: TitledStep }) {
  const check = useStepCheck(step);
  return (
    <FormStep
      title={step.title}
      fields={step.fields}
      values={values}
      set={set}
      onValid={async () => (await check(values)) && next()}
    />
  );
}

function ReviewDetails({ values, set, goToStep }: Props) {
  const { isFocused } = useStackNavigation();
  const blank = useBlankAccount();
  const { isLoad, register } = useRegistration();

  async function proceed() {
    if (!(await register(values))) return;
    set({ ...blank, confloginpass: '', conftranspass: '', question: undefined });
    goToStep('Success');
    // Members who have left the wizard don't see its last step, so they get an alert.
    if (!isFocused()) alert('Success', success.join(' '));
  }

  return (
    <StepPage title={['Review ', 'details']} isLoad={isLoad} onContinue={proceed}>
      <Review account={{ ...values, acctype: 'Dealer', mobile: values.mobileno }} dealer={values} />
    </StepPage>
  );
}

function Success({ onBackPress }: Props) {
  // Go home instead of back, because the review is empty by now.
  useEffect(
    () =>
      onBackPress(() => {
        goHome();
        return true;
      }),
    [onBackPress],
  );
  return (
    <SuccessCard
      title={success}
      message="Thanks for that, you're all set."
      actionLabel="Click here to continue"
      onPress={goHome}
    />
  );
}
