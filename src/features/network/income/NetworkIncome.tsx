import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { RefreshFailed } from '@/components/lists/RefreshFailed';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useQuery } from '@/core/requests/useRequest';
import { Card } from '../Card';
import { type Fields, requests } from '../requests';
import { Conversion } from './Conversion';
import type { Income } from './rules';

const pesos = (value: Fields[string]) => (value === undefined ? undefined : `PHP ${value}`);

export function NetworkIncome() {
  const network = useQuery(requests.FetchNetworkIncome);
  const mlm = useQuery(requests.FetchNetworkMLMIncome);
  const [income, setIncome] = useState<Income>();
  const busy = network.busy || mlm.busy;
  const balances = { network: network.reply ?? {}, mlm: mlm.reply ?? {} };

  function reload() {
    network.refetch();
    mlm.refetch();
  }

  return (
    <ScreenLayout title="Network Income" busy={busy}>
      <View>
        <IncomeCard
          name="Network Income"
          figures={{
            Available: pesos(balances.network.availablebalance),
            Wenzo: pesos(balances.network.cPoints),
          }}
          onPress={() => setIncome('network')}
        />
        <IncomeCard
          name="GC Income"
          label="Claim"
          figures={{
            Available: balances.network.availablegc,
            Points: pesos(balances.network.gcPoints),
          }}
        />
        <IncomeCard
          name="MLM Income"
          figures={{
            Available: balances.mlm.avalaible_MLM_fund,
            Current: balances.mlm.current_MLM_fund,
          }}
          onPress={() => setIncome('mlm')}
        />
      </View>
      <RefreshFailed lists={[network, mlm]} />
      {income ? (
        <Conversion
          income={income}
          balances={balances[income]}
          onClose={() => setIncome(undefined)}
          onSent={() => {
            setIncome(undefined);
            reload();
          }}
        />
      ) : null}
    </ScreenLayout>
  );
}

type CardProps = {
  name: string;
  label?: string;
  /** The amounts to show, by label. */
  figures: Fields;
  onPress?: () => void;
};

const IncomeCard = ({ name, label = 'CorvanePay', figures, onPress }: CardProps) => (
  <Card
    head={
      <>
        <Txt weight="semibold" color="text12">
          {name}
        </Txt>
        <Button
          label={label}
          disabled={!onPress}
          onPress={onPress}
          height={44}
          fontSize={13}
          style={styles.button}
        />
      </>
    }
  >
    <View style={styles.balances}>
      {Object.entries(figures).map(([caption, value], index) => (
        <View key={caption} style={[styles.balance, index > 0 && styles.right]}>
          <Txt size="small" color="text13">
            {caption}
          </Txt>
          <Txt size="lead" weight="semibold" color="text12">
            {value ?? '–'}
          </Txt>
        </View>
      ))}
    </View>
  </Card>
);

const styles = StyleSheet.create({
  button: { minWidth: 116, marginVertical: 8 },
  balances: { flexDirection: 'row', gap: 12, paddingVertical: 12 },
  balance: { flex: 1 },
  right: { alignItems: 'flex-end' },
});
