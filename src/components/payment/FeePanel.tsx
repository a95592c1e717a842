import { StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';
import { formatMoney, type MaybeAmount, sumAmounts, toFixedAmount } from '@/core/money';
import { Txt } from '../basics/Txt';

export type Fees = {
  /** What is paid for; the fees are added to it. */
  amount?: MaybeAmount;
  /** The one fee of most payments. */
  charge?: MaybeAmount;
  /** Several fees, each under its own name, in place of `charge`; a word such as "FREE" stands for its amount. */
  fees?: readonly (readonly [label: string, amount: MaybeAmount, word?: string])[];
  /** Where the server names the total itself. */
  total?: MaybeAmount;
  totalLabel?: string;
  /** "PHP" unless another is named; '' for none. */
  currency?: string;
  /** The amounts stand as the server wrote them, without separators and two decimals. */
  asReceived?: boolean;
};

export const totalWithFees = ({ amount, charge, fees, total }: Fees) =>
  total ?? sumAmounts(amount, ...(fees ? fees.map(([, fee]) => fee) : [charge]));

/** The fees and the total, as the last thing before a member confirms. */
export function FeePanel(props: Fees) {
  const { charge, fees = [['Transaction Fee', charge]], currency = 'PHP' } = props;
  const { totalLabel = 'Total Amount', asReceived } = props;
  const text = (amount: MaybeAmount) => {
    const isAsItCame = asReceived && toFixedAmount(amount) !== '';
    return `${currency} ${isAsItCame ? amount || 0 : formatMoney(amount)}`.trim();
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
