import { useState } from 'react';
import { View } from 'react-native';
import { Txt } from '@/components/basics/Txt';
import { EmptyState } from '@/components/lists/EmptyState';
import { ListRow } from '@/components/lists/ListRow';
import { ScreenPanel } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { showError } from '@/core/errors';
import { isPositiveAmount } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import { PlanHeader } from '../PlanHeader';
import { type Columns, PlanPicker } from '../PlanPicker';
import { type Coverage, type Policy, requests } from '../requests';
import { StepIndicator } from '../StepIndicator';
import { FormPage, WizardPage } from '../WizardPage';
import { assuredFields, beneficiaryFields, type FpgForm, policyCard } from './rules';

const steps = ['Policy Option', 'Assured Details', 'Beneficiary Details'] as const;

const noCoverage = { coverage: undefined, coverageName: undefined, amount: undefined };

type WizardState = { form: Partial<FpgForm>; set: (changes: Partial<FpgForm>) => void };

export function FPGPAI() {
  const { navigate } = useStackNavigation<'InsuranceNavigator'>();
  const [step, setStep] = useState<(typeof steps)[number]>('Policy Option');
  const [form, setForm] = useState<Partial<FpgForm>>({});
  const [columns, setColumns] = useState<Columns>(2);
  // The first step has two pages: once a policy is opened, its coverages are shown.
  const [opened, setOpened] = useState<Policy>();
  const set = (changes: Partial<FpgForm>) => setForm((before) => ({ ...before, ...changes }));
  const stepIndicator = <StepIndicator steps={steps} active={step} />;

  function showPolicies() {
    setOpened(undefined);
    setStep('Policy Option');
  }

  function clearPolicy() {
    set({ optionId: undefined, ...noCoverage });
    showPolicies();
  }

  return (
    <ScreenPanel>
      {step === 'Policy Option' && !opened ? (
        <PolicyOption
          form={form}
          set={set}
          columns={columns}
          onColumnsChange={setColumns}
          onNext={setOpened}
        />
      ) : null}
      {step === 'Policy Option' && opened ? (
        <CoveragePage
          form={form}
          set={set}
          policy={opened}
          onNext={() => setStep('Assured Details')}
          onCancel={clearPolicy}
        />
      ) : null}
      {step === 'Assured Details' ? (
        <FormPage
          title="FPG"
          fields={assuredFields}
          values={form}
          set={set}
          onValid={(assured) => {
            set(assured);
            setStep('Beneficiary Details');
          }}
          onCancel={showPolicies}
        >
          {stepIndicator}
        </FormPage>
      ) : null}
      {step === 'Beneficiary Details' ? (
        <FormPage
          title="FPG"
          label="Proceed"
          fields={beneficiaryFields}
          values={form}
          set={set}
          onValid={(beneficiary) =>
            navigate('FPGSummary', { params: { ...(form as FpgForm), ...beneficiary } })
          }
          onCancel={() => setStep('Assured Details')}
        >
          {stepIndicator}
        </FormPage>
      ) : null}
    </ScreenPanel>
  );
}

type OptionProps = WizardState & {
  columns: Columns;
  onColumnsChange: (columns: Columns) => void;
  onNext: (policy: Policy) => void;
};

function PolicyOption({ form, set, ...picker }: OptionProps) {
  const { navigate } = useStackNavigation<'InsuranceNavigator'>();
  const policies = useQuery(requests.FetchPolicyOptions);
  const isChosen = ({ option_id }: Policy) =>
    form.optionId !== undefined && option_id === form.optionId;
  return (
    <PlanPicker
      {...picker}
      title="FPG"
      plans={recordsIn(policies.reply?.T_DATA)}
      card={({ option_id }) => policyCard(option_id)}
      isChosen={isChosen}
      onChoose={(policy) => isChosen(policy) || set({ optionId: policy.option_id, ...noCoverage })}
      details={{
        label: 'View more details',
        open: ({ option_id }) =>
          navigate('FPGDetails', { details: option_id, policynum: option_id }),
      }}
      query={policies}
      noSelectionMessage="Please select Policy number."
      onCancel={() => navigate('Insurance')}
    >
      <StepIndicator steps={steps} active="Policy Option" />
    </PlanPicker>
  );
}

type CoverageProps = WizardState & { policy: Policy; onNext: () => void; onCancel: () => void };

function CoveragePage({ form, set, policy, onNext, onCancel }: CoverageProps) {
  const coverages = recordsIn(policy.coverage_details);
  const chosen = coverages.find(
    (each) => each.coverage === form.coverage && each.coverage_name === form.coverageName,
  );
  const choose = ({ coverage, coverage_name, amount }: Coverage) =>
    set({ coverage, coverageName: coverage_name, amount });

  function next() {
    if (!chosen) return showError('Please choose preferred Coverage.');
    if (!isPositiveAmount(chosen.amount))
      return showError('We could not load the price of this coverage. Please choose another one.');
    // Use the coverage as it is listed now: its price may have changed since the member chose it.
    choose(chosen);
    onNext();
  }

  return (
    <WizardPage title="FPG" onNext={next} onCancel={onCancel}>
      <StepIndicator steps={steps} active="Policy Option" />
      <PlanHeader {...policyCard(policy.option_id)} />
      <Txt role="heading" weight="semibold" color="text12">
        Choose Coverage
      </Txt>
      <View role="radiogroup">
        {coverages.map((each) => (
          <ListRow
            key={`${each.coverage} ${each.coverage_name}`}
            title={each.coverage_name}
            showRadioButton
            selected={each === chosen}
            onPress={() => choose(each)}
          />
        ))}
        {coverages.length === 0 ? (
          <EmptyState empty="No coverage is available for this policy right now." />
        ) : null}
      </View>
    </WizardPage>
  );
}
