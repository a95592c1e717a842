import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';
import { formatMoney, isAmount } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import { PlanHeader } from '../PlanHeader';
import { requests } from '../requests';
import { benefitsOf, heading, optionCard } from './plans';

type Props = { policynum: string; optionName: string };

export function MalayanBenefitsConfirm({ policynum, optionName }: Props) {
  const { navigate } = useStackNavigation<'InsuranceNavigator'>();
  const { reply, busy } = useQuery(requests.MalayanGetPolicies, {
    body: { option_number: policynum },
  });
  const { benefits, duration } = benefitsOf(policynum, reply?.policies);
  const confirm = () => navigate('MalayanCoverageSelect', { policynum, optionName, duration });

  return (
    <ScreenLayout
      title={heading}
      busy={busy}
      footer={<Button label="Confirm" isLoad={busy} onPress={confirm} />}
    >
      <PlanHeader {...optionCard(optionName)} />
      <Txt role="heading" weight="semibold" color="text12">
        Benefits & Coverage
      </Txt>
      <View style={styles.table}>
        <Line label="Coverage" amount="Coverage Amount" isHeader />
        {(busy ? [] : benefits).map(({ label, amount }) => (
          <Line key={label} label={label} amount={isAmount(amount) ? formatMoney(amount) : '–'} />
        ))}
      </View>
    </ScreenLayout>
  );
}

const Line = ({
  label,
  amount,
  isHeader,
}: {
  label: string;
  amount: string;
  isHeader?: boolean;
}) => (
  <View style={[styles.line, isHeader ? styles.head : styles.ruled]}>
    <Txt size={13} weight={isHeader ? 'semibold' : 'regular'} style={styles.label}>
      {label}
    </Txt>
    <Txt size={13} weight={isHeader ? 'semibold' : 'medium'} color="text12">
      {amount}
    </Txt>
  </View>
);

const styles = StyleSheet.create({
  table: { overflow: 'hidden', borderWidth: 1, borderColor: Colors.border1, borderRadius: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 24, padding: 12 },
  head: { backgroundColor: Colors.colorPrimary2 },
  ruled: { borderTopWidth: 1, borderTopColor: Colors.border1 },
  label: { flex: 1 },
});
