import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Colors } from '@/core/colors';
import { formatMoney } from '@/core/money';
import { selectWallets } from '@/core/wallets';
import { Txt } from '../basics/Txt';

type Props = {
  /** The default is the balance of the peso wallet. */
  amount?: string | number;
  label?: string;
};

export function Balance({ amount, label = 'Available Balance:' }: Props) {
  const [wallet] = useSelector(selectWallets);
  return (
    <Txt color="text13" center>
      {label} {formatMoney(amount ?? wallet?.balance)}
    </Txt>
  );
}

type FrameProps = {
  /** Replaces the wallet's name. */
  choice?: ReactNode;
  currency?: string;
  note?: string;
};

/** The only payment method is the peso wallet. */
export function PaymentMethods({ choice, currency = 'PHP', note }: FrameProps) {
  const [wallet] = useSelector(selectWallets);
  return (
    <View style={styles.frame}>
      <Txt size="small" weight="medium" color="text13" style={styles.legend}>
        Available Payment Methods
      </Txt>
      <View style={styles.row}>
        <View style={styles.name}>
          {choice ?? (
            <View style={styles.row}>
              <View style={styles.mark} />
              <Txt weight="medium" color="text12" style={styles.name}>
                {wallet?.name}
              </Txt>
            </View>
          )}
        </View>
        <View style={styles.balance}>
          <Txt size="small" color="text13">
            Available Balance
          </Txt>
          <Txt weight="semibold" color="text12">
            {currency} {formatMoney(wallet?.balance)}
          </Txt>
        </View>
      </View>
      {note ? (
        <Txt size="small" color="text13" center>
          {note}
        </Txt>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    gap: 12,
    marginTop: 8,
    padding: 16,
    paddingTop: 20,
    borderWidth: 1,
    borderColor: Colors.border4,
    borderRadius: 12,
  },
  legend: {
    position: 'absolute',
    top: -10,
    left: 12,
    paddingHorizontal: 4,
    backgroundColor: Colors.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flex: 1 },
  mark: { width: 20, height: 20, borderRadius: 10, borderWidth: 6, borderColor: Colors.yellow1 },
  balance: { alignItems: 'flex-end' },
});
