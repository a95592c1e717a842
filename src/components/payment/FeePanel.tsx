import { StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';
import { formatMoney, type MaybeAmount, sumAmounts, toFixedAmount } from '@/core/money';
import { Txt } from '../basics/Txt';

export type Fees = {
  /** The price before fees. It is part of the total, but has no row of its own. */
  amount?: MaybeAmount;
  /** The transaction fee, for payments with only one. */
  charge?: MaybeAmount;
  /** Several named fees instead of `charge`. If `word` is set, it replaces the amount: "FREE". */
  fees?: readonly (readonly [label: string, amount: MaybeAmount, word?: string])[];
  /** The default is the sum of the price and the fees. */
  total?: MaybeAmount;
  totalLabel?: string;
  /** The currency: "PHP" by default, '' for none. */
  currency?: string;
  /** Shows the amounts as the server wrote them, without adding separators or decimals. */
  asReceived?: boolean;
};

export const totalWithFees = ({ amount, charge, fees, total }: Fees) =>
  total ?? sumAmounts(amount, ...(fees ? fees.map(([, fee]) => fee) : [charge]));

export function FeePanel(props: Fees) {
  const { charge, fees = [['Transaction Fee', charge]], currency = 'PHP' } = props;
  const { totalLabel = 'Total Amount', asReceived } = props;
  const text = (amount: MaybeAmount) => {
    const showAsReceived = asReceived && toFixedAmount(amount) !== '';
    return `${currency} ${showAsReceived ? amount || 0 : formatMoney(amount)}`.trim();
  };
  return (
    <View style={styles.panel}>
      {fees.map(([label, fee, word]) => (
        <View key={label} style={styles.line}>
          <Txt size={13} color="text9">
            {label}
          </Txt>
          <Txt size={13} color="text9">
            {word ?? text(fee)}
          </Txt>
        </View>
      ))}
      <View style={[styles.line, styles.total]}>
        <Txt weight="medium" color="text9">
          {totalLabel}
        </Txt>
        <Txt size={20} weight="medium" color="text12">
          {text(totalWithFees(props))}
        </Txt>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 12 },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    alignItems: 'center',
    alignContent: 'center',
    gap: 4,
  },
  total: {
    minHeight: 56,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: Colors.yellow1,
    borderRadius: 12,
    backgroundColor: Colors.bg14,
  },
});
