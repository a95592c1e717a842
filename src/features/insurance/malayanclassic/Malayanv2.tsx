import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { ScreenPanel } from '@/components/page/ScreenLayout';
import { useScreenBackHandler, useStackNavigation } from '@/core/navigation/hooks';
import { useQuery, useRequest } from '@/core/requests/useRequest';
import { PlanHeader } from '../PlanHeader';
import { PlanPicker } from '../PlanPicker';
import { requests } from '../requests';
import { FormPage } from '../WizardPage';
import {
  beneficiaryFields,
  beneficiaryOf,
  detailsOf,
  personalFields,
  planCard,
  type WizardValues,
} from './rules';
import { StepMarks } from './StepMarks';
import type { ClassicPlan } from './senders';

export function Malayanv2() {
  const { goBack } = useStackNavigation();
  const { top } = useSafeAreaInsets();
  const [page, setPage] = useState(0);
  const [plan, setPlan] = useState<ClassicPlan>({});
  const [form, setForm] = useState<Partial<WizardValues>>({});
  const set = (changes: Partial<WizardValues>) => setForm((before) => ({ ...before, ...changes }));
  const back = () => (page > 0 ? setPage(page - 1) : goBack());
  useScreenBackHandler(back);

  return (
    <ScreenPanel white noAnimation>
      <View style={[styles.head, { paddingTop: top + 16 }]}>
        <Picture name="malayanicon" width="100%" height={44} />
        <StepMarks active={page} />
      </View>
      {page === 0 ? (
        <InsurancePlan plan={plan} onChoose={setPlan} onNext={() => setPage(1)} />
      ) : null}
      {page === 1 ? (
        <FormPage
          label="Continue"
          fields={personalFields}
          values={form}
          set={set}
          clearErrors="own"
          onValid={(person) => {
            set(person);
            setPage(2);
          }}
          onCancel={back}
        >
          <PlanHeader {...planCard(plan)} />
        </FormPage>
      ) : null}
      {page === 2 ? <BeneficiaryDetails plan={plan} form={form} set={set} onCancel={back} /> : null}
    </ScreenPanel>
  );
}

type PlanProps = { plan: ClassicPlan; onChoose: (plan: ClassicPlan) => void; onNext: () => void };

function InsurancePlan({ plan, onChoose, onNext }: PlanProps) {
  const { navigate } = useStackNavigation<'InsuranceNavigator'>();
  const plans = useQuery(requests.MalayanGetPolicyNumber);
  return (
    <PlanPicker
      plans={plans.reply ?? []}
      card={planCard}
      isChosen={({ id }) => Boolean(id) && id === plan.id}
      onChoose={onChoose}
      columns={2}
      details={{ opensAtOnce: true, open: (item) => navigate('ProductDetails', { item }) }}
      query={plans}
      noSelectionMessage="Error! Please select insurance option."
      showMessageInline
      onNext={(listed) => {
        // Use the plan as it is listed now: it may have changed since the member chose it.
        onChoose(listed);
        onNext();
      }}
      onCancel={() => navigate('Insurance')}
    />
  );
}

type BeneficiaryProps = {
  plan: ClassicPlan;
  form: Partial<WizardValues>;
  set: (changes: Partial<WizardValues>) => void;
  onCancel: () => void;
};

/**
 * Fetches the rates here, not in `Malayanv2`: after a step back, a late reply must not open the
 * summary.
 */
function BeneficiaryDetails({ plan, form, set, onCancel }: BeneficiaryProps) {
  const { navigate } = useStackNavigation<'InsuranceNavigator'>();
  const getRates = useRequest(requests.MalayanGetRates);

  async function proceed(beneficiary: Partial<WizardValues>) {
    const values = { ...form, ...beneficiary } as WizardValues;
    const rates = await getRates.send({ policy: plan.id });
    if (!rates) return;
    navigate('MalayanSummaryv2', {
      selectedPlan: plan,
      params: detailsOf(values),
      beneficiaryData: beneficiaryOf(values),
      rates,
    });
  }

  return (
    <FormPage
      label="Continue"
      fields={beneficiaryFields}
      values={form}
      set={set}
      clearErrors="own"
      isLoad={getRates.busy}
      onValid={proceed}
      onCancel={onCancel}
    >
      <PlanHeader {...planCard(plan)} />
      <Txt role="heading" weight="semibold" color="text12">
        Primary Beneficiary
      </Txt>
    </FormPage>
  );
}

const styles = StyleSheet.create({ head: { gap: 12, paddingBottom: 8 } });
