import { CommonActions } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { ScreenPanel } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import { PlanHeader } from '../PlanHeader';
import { type Columns, PlanPicker } from '../PlanPicker';
import { requests, selectMalayanPolicy } from '../requests';
import { StepIndicator } from '../StepIndicator';
import { FormPage } from '../WizardPage';
import { beneficiaryFields, formDetailsOf, personalFields, type WizardValues } from './fields';
import { heading, optionCard, type PlanOption, planOptions } from './plans';

const steps = ['Policy Option', 'Personal Details', 'Beneficiary Details'] as const;

/** Benefits and period are separate screens, which return here with `advanceToPersonalDetails`. */
export function Malayan({ advanceToPersonalDetails }: { advanceToPersonalDetails?: boolean }) {
  const { navigate, dispatch } = useStackNavigation<'InsuranceNavigator'>();
  const policy = useSelector(selectMalayanPolicy);
  const count = useQuery(requests.MalayanGetOptionsCount, { silent: true });
  const [step, setStep] = useState<(typeof steps)[number]>('Policy Option');
  const [option, setOption] = useState<PlanOption>();
  const [columns, setColumns] = useState<Columns>(2);
  const [form, setForm] = useState<Partial<WizardValues>>({});
  const set = (changes: Partial<WizardValues>) => setForm((before) => ({ ...before, ...changes }));
  const stepIndicator = <StepIndicator steps={steps} active={step} mark="yellow1" />;

  useLayoutEffect(() => {
    if (!advanceToPersonalDetails) return;
    setStep('Personal Details');
    dispatch(CommonActions.setParams({ advanceToPersonalDetails: undefined }));
  }, [advanceToPersonalDetails, dispatch]);

  if (step === 'Policy Option' || !option || !policy)
    return (
      <ScreenPanel>
        <PlanPicker
          title={heading}
          label="Continue"
          plans={planOptions(count.reply?.count)}
          card={({ option_name }) => optionCard(option_name)}
          isChosen={({ option_id }) => option_id === option?.option_id}
          onChoose={setOption}
          columns={columns}
          onColumnsChange={setColumns}
          // If the number of options can't be fetched, four are shown, so the member needs no
          // error.
          query={{ ...count, error: undefined }}
          noSelectionMessage="Please select Policy number."
          onNext={({ option_id, option_name }) =>
            navigate('MalayanBenefitsConfirm', { policynum: option_id, optionName: option_name })
          }
          onCancel={() => navigate('Insurance')}
        >
          {stepIndicator}
        </PlanPicker>
      </ScreenPanel>
    );

  const page = { title: heading, values: form, set };
  const planHeader = <PlanHeader {...optionCard(option.option_name)} />;
  return (
    <ScreenPanel>
      {step === 'Personal Details' ? (
        <FormPage
          key={step}
          {...page}
          label="Continue"
          fields={personalFields}
          onValid={(person) => {
            set(person);
            setStep('Beneficiary Details');
          }}
          onCancel={() => setStep('Policy Option')}
        >
          {stepIndicator}
          {planHeader}
        </FormPage>
      ) : (
        <FormPage
          key={step}
          {...page}
          label="Proceed"
          fields={beneficiaryFields}
          onValid={(beneficiary) =>
            navigate('MalayanSummary', {
              params: formDetailsOf({ ...(form as WizardValues), ...beneficiary }, option, policy),
            })
          }
          onCancel={() => setStep('Personal Details')}
        >
          {stepIndicator}
          {planHeader}
        </FormPage>
      )}
    </ScreenPanel>
  );
}
