import { useState } from 'react';
import { useSelector } from 'react-redux';
import { List } from '@/components/lists/List';
import { Rows } from '@/components/lists/Rows';
import { Tabs } from '@/components/lists/Tabs';
import { ServiceIcons } from '@/components/menu/serviceIcons';
import { Sheet } from '@/components/page/Sheet';
import { Checkout } from '@/components/payment/Checkout';
import { toReceipt } from '@/components/payment/endings';
import { FeePanel } from '@/components/payment/FeePanel';
import { paymentOtp, usePayment } from '@/components/payment/usePayment';
import { pricedIn, recordsIn } from '@/core/api/recordsIn';
import { formatMoney, isPrice, priced } from '@/core/money';
import { useStack } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import { selectSession } from '@/core/session';
import { words } from '@/core/text';
import type { NumberInfo } from './CountryAndNumber';
import { type DingOperator, type DingPlan, requests } from './requests';
import { type DingTab, dingPlans, dingPrice, dingTabs, isTelevision, needsEmail } from './rules';

type Receiver = NumberInfo & { email: string };

/** The operators that serve the number. */
export function Provider({ flag, provider, number, countryName, email }: Receiver) {
  const { navigate } = useStack<'BuyloadNavigator'>();
  const body = { countryiso: flag, phone_number: provider + number };
  const { reply, error, busy, refetch } = useQuery(requests.DingFetchProviders, { body });
  const receiver = { flag, provider, number, countryName, email };

  return (
    <Sheet title="Select Operator" scroll={false}>
      <List
        items={recordsIn(reply?.D?.Items)}
        row={({ Name = '', LogoUrl }) => ({
          icon: LogoUrl || 'mobile',
          fallback: 'mobile',
          title: Name,
          leadsOn: true,
        })}
        onPress={(operator) => navigate('PlanCodes', { ...receiver, operator })}
        loading={busy}
        empty={
          error ? 'The operators could not be loaded.' : 'No operator was found for this number.'
        }
        onRefresh={refetch}
      />
    </Sheet>
  );
}

/** The fund pays the one value, and the member reads a total made of the other. */
const soldFor = ({ Maximum }: DingPlan) =>
  isPrice(Maximum?.SendValue) ? Maximum?.ReceiveValue : undefined;

type WithOperator = Receiver & { operator: DingOperator };

export function PlanCodes({ flag, provider, number, countryName, email, operator }: WithOperator) {
  const { navigate } = useStack<'BuyloadNavigator'>();
  const { ProviderCode } = operator;
  const body = { provider_code: ProviderCode };
  const { reply, busy, refetch } = useQuery(requests.DingFetchPlanCodes, { body });
  const [active, setActive] = useState<DingTab>('Top-Up');
  const chosen = { flag, provider, number, countryName, email, operator, active };

  return (
    <Sheet scroll={false}>
      {isTelevision(ProviderCode) ? null : (
        <Tabs tabs={Object.keys(dingTabs) as DingTab[]} active={active} onChange={setActive} />
      )}
      <List
        key={active}
        items={dingPlans(pricedIn(reply?.D?.Items, soldFor), active, ProviderCode)}
        row={({ name = '', Maximum, DefaultDisplayText }) => ({
          icon: ServiceIcons.OperatorIcon.keyOf(name),
          title: words(Maximum?.SendCurrencyIso, Maximum?.SendValue),
          detail: DefaultDisplayText && `${DefaultDisplayText} will be received`,
          leadsOn: true,
        })}
        onPress={(plancode) => navigate('DingSummary', { ...chosen, plancode })}
        loading={busy}
        empty="No plan codes available"
        onRefresh={refetch}
      />
    </Sheet>
  );
}

export function DingSummary(props: WithOperator & { plancode: DingPlan; active: DingTab }) {
  const { provider, number, countryName, email, operator, plancode: plan, active } = props;
  const { SendValue, SendCurrencyIso, ReceiveValue, ReceiveCurrencyIso } = plan.Maximum ?? {};
  const { amount, total } = dingPrice(ReceiveValue, useSelector(selectSession).USERLEVEL);
  const order = {
    operator: operator.Name,
    plancode: plan.DefaultDisplayText,
    skucode: plan.SkuCode,
    wallet_currency: SendCurrencyIso,
    load_amount: ReceiveValue,
    converted_amount: SendValue,
    discounted_amount: SendValue,
    debited_amount: SendValue,
    mobile_no: provider + number,
    email,
  };

  const payment = usePayment({
    description: priced('Buy load', SendValue, SendCurrencyIso),
    check: paymentOtp,
    pay: ({ transpass }, { send }) => send(requests.DingFinalTransaction, { ...order, transpass }),
    onSuccess: ({ TN = '', pin }) =>
      toReceipt('DingSuccess', {
        tag: 'BUY LOADS WITH DING',
        headline: 'Top up completed!',
        rows: [
          ['Mobile Number', order.mobile_no],
          ['Country', countryName],
          ['Operator', operator.Name],
          Boolean(pin) && ['Pin', pin],
          ['Product', active],
          ['Total Amount', words(SendCurrencyIso, SendValue)],
        ],
        number: TN,
        newTransaction: 'Ding',
        buttons: ['Save', 'Share'],
      }),
  });

  return (
    <Checkout payment={payment} label="Confirm and Pay">
      <Rows
        rows={[
          ['Mobile Number', `+${order.mobile_no}`],
          ['Country', countryName],
          needsEmail(countryName) && ['Email Address', email],
          ['Operator', operator.Name],
          ['Product', active],
          ['Top-up Details', plan.DefaultDisplayText],
          ['Amount', formatMoney(amount)],
          ['Phone will receive', words(ReceiveCurrencyIso, ReceiveValue)],
        ]}
      />
      <FeePanel fees={[]} total={total} currency="" />
    </Checkout>
  );
}
