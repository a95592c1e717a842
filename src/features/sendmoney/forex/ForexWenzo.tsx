/*
 * Prepares a transfer in a foreign currency and shows its value in pesos while the user types.
 * Choosing a currency fetches the rate and the fee brackets, which open as a reminder. Proceed
 * then validates the form, has the server check the transfer and hands the order, rate and fees to
 * the next page. The rate is the gate between the two steps: as long as it is undefined, Proceed
 * fetches it instead of going on.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { Dialog } from '@/components/dialogs/Dialog';
import { Form } from '@/components/form/Form';
import { useForm, type Values } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { amountField } from '@/components/payment/amount';
import { Balance } from '@/components/payment/Balance';
import { recordsIn } from '@/core/api/recordsIn';
import { formatMoney, formatPhp, toCentavos } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { RecentAccounts } from '../RecentAccounts';
import { type Bracket, requests } from './requests';
import { converted } from './rules';

const choice = { kind: 'choice', placeholder: 'Please select' } as const;

const fields = [
  {
    key: 'regcode',
    label: "Dealer's Regcode",
    icon: 'hashtag',
    autoCapitalize: 'characters',
    required: ' This field is required.',
  },
  { ...choice, key: 'sourceType', label: 'Source Type', options: ['Cash', 'Deposit'] },
  {
    ...choice,
    key: 'currency',
    label: 'Source Currency',
    options: ['AED', 'HKD', 'MYR'],
    // The currency stays locked until a source type is chosen.
    disabled: ({ sourceType }: Values) => !sourceType,
  },
  { ...amountField, label: 'Transfer Amount' },
] as const;

/** Asks for the receiver, currency and amount of a transfer; the next page sends it. */
export function ForexWenzo() {
  const { navigate } = useStackNavigation<'SendMoneyNavigator'>();
  const rates = useRequest(requests.ForexWenzoCheckBalance);
  const check = useRequest(requests.ForexWenzoCheckRates);
  const [rate, setRate] = useState<string | number>();
  const [brackets, setBrackets] = useState<Bracket[]>();
  const form = useForm(fields);
  const { currency, amount } = form.values;

  // The currency comes as an argument because `form.values` of the current render still holds the
  // previous choice when `set` calls this.
  async function fetchRate(currency: string) {
    // Clearing the old rate first keeps it from being applied to the new currency while the
    // request runs, or after it fails.
    setRate(undefined);
    // The request needs an amount even if none has been typed: an empty or unreadable one is
    // replaced by 1, while "250" is sent as it is.
    const isAmount = amount !== '' && !Number.isNaN(toCentavos(amount));
    const reply = await rates.send({ amount: isAmount ? amount : 1, currency });
    if (!reply) return;
    setRate(reply.R);
    setBrackets(recordsIn(reply.INFO));
  }

  // Wraps the form's own setter, and is passed to `Form` in its place, so that a chosen currency
  // fetches its rate at once. A change of the amount needs no request, since the page converts it
  // with the rate it has.
  const set: typeof form.set = (changes) => {
    form.set(changes);
    if (changes.currency) fetchRate(changes.currency);
  };

  // Without a rate, a press only fetches it; the user has to press again to go on.
  const proceed = () =>
    form.submit(async ({ regcode, sourceType, currency, amount }) => {
      // Nobody may send before seeing the amount in pesos.
      if (!rate) return fetchRate(currency);
      // The dealer's code is not part of this check; it travels separately to the next page.
      const param = { amount, currency, sourcetype: sourceType };
      const reply = await check.send(param);
      if (!reply) return;
      const fees = { sysfee: reply.sysfee, charge: reply.charge };
      // The rate goes along so that the next page converts with the same one the user saw here.
      navigate('ForexWenzoTransaction', { param, clientregcode: regcode, rate, fees });
    });

  return (
    <ScreenLayout
      busy={rates.busy}
      footer={<Button label="Proceed" isLoad={form.busy} disabled={rates.busy} onPress={proceed} />}
    >
      <RecentAccounts title="Recent Accounts" accounts={[]} />
      <Balance />
      <Form form={{ ...form, set }} disabled={rates.busy} onSubmit={proceed} />
      <DetailRows
        rows={[
          ['Exchange Rate:', formatMoney(rate)],
          ['Converted Amount:', formatMoney(converted(rate, amount))],
        ]}
      />
      {currency && brackets ? (
        <Reminder currency={currency} brackets={brackets} onClose={() => setBrackets(undefined)} />
      ) : null}
    </ScreenLayout>
  );
}

type ReminderProps = { currency: string; brackets: Bracket[]; onClose: () => void };

/**
 * Closing clears the brackets, which removes the dialog until the next rate arrives. The two
 * bounds together form a row's key, so no two brackets may share both.
 */
function Reminder({ currency, brackets, onClose }: ReminderProps) {
  return (
    <Dialog
      title="Important Reminder:"
      message={`A fixed System Fee of ${currency} and applicable Remittance Fee will be charged to the Client on Top of the Transfer Amount.`}
      onClose={onClose}
    >
      <View style={styles.table}>
        <Line amount="Amount" fee="Transaction Fee" weight="semibold" />
        {brackets.map(({ start_amount, end_amount, service_charge }) => (
          <Line
            key={`${start_amount} ${end_amount}`}
            amount={`${formatPhp(start_amount)} - ${formatPhp(end_amount)}`}
            fee={formatPhp(service_charge)}
          />
        ))}
      </View>
    </Dialog>
  );
}

/**
 * Serves both the heading and the brackets, which keeps their columns aligned.
 */
const Line = ({ amount, fee, weight }: { amount: string; fee: string; weight?: 'semibold' }) => (
  <View style={styles.line}>
    <Txt size="small" weight={weight} style={styles.amount}>
      {amount}
    </Txt>
    <Txt size="small" weight={weight} color="text12">
      {fee}
    </Txt>
  </View>
);

const styles = StyleSheet.create({
  table: { gap: 10 },
  line: { flexDirection: 'row', gap: 8 },
  amount: { flex: 1 },
});
