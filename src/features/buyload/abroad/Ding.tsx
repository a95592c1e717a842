import { useState } from 'react';
import { useSelector } from 'react-redux';
import { DetailRows } from '@/components/lists/DetailRows';
import { List } from '@/components/lists/List';
import { Tabs } from '@/components/lists/Tabs';
import { ServiceIcons } from '@/components/menu/serviceIcons';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { toReceipt } from '@/components/payment/afterPayment';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { paymentOtp, usePayment } from '@/components/payment/usePayment';
import { recordsIn, recordsWithPrice } from '@/core/api/recordsIn';
import { describePayment, formatMoney, isPositiveAmount } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import { selectSession } from '@/core/session';
import { joinWords } from '@/core/text';
import type { NumberInfo } from './CountryAndNumber';
import { type DingOperator, type DingPlan, requests } from './requests';
import { type DingTab, dingPlans, dingPrice, dingTabs, isTelevision, needsEmail } from './rules';

type Receiver = NumberInfo & { email: string };

export function Provider({ flag, provider, number, countryName, email }: Receiver) {
  const { navigate } = useStackNavigation<'BuyloadNavigator'>();
  const body = { countryiso: flag, phone_number: provider + number };
  const operators = useQuery(requests.DingFetchProviders, { body });
  const receiver = { flag, provider, number, countryName, email };

  return (
    <ScreenLayout title="Select Operator" scroll={false}>
      <List
        items={recordsIn(operators.reply?.D?.Items)}
        renderRow={({ Name = '', LogoUrl }) => ({
          icon: LogoUrl || 'mobile',
          fallback: 'mobile',
          title: Name,
          showArrow: true,
        })}
        onPress={(operator) => navigate('PlanCodes', { ...receiver, operator })}
        query={operators}
        contents="the operators"
        empty="No operator found for this number."
      />
    </ScreenLayout>
  );
}

/**
 * A plan needs both amounts: `SendValue` is taken from the load fund, and the total on the summary
 * is computed from `ReceiveValue`.
 */
const priceOf = ({ Maximum }: DingPlan) =>
  isPositiveAmount(Maximum?.SendValue) ? Maximum?.ReceiveValue : undefined;

type WithOperator = Receiver & { operator: DingOperator };

export function PlanCodes({ flag, provider, number, countryName, email, operator }: WithOperator) {
  const { navigate } = useStackNavigation<'BuyloadNavigator'>();
  const { ProviderCode } = operator;
  const body = { provider_code: ProviderCode };
  const plans = useQuery(requests.DingFetchPlanCodes, { body });
  const [active, setActive] = useState<DingTab>('Top-Up');
  const chosen = { flag, provider, number, countryName, email, operator, active };

  return (
    <ScreenLayout scroll={false}>
      {isTelevision(ProviderCode) ? null : (
        <Tabs tabs={Object.keys(dingTabs) as DingTab[]} active={active} onChange={setActive} />
      )}
      <List
        key={active}
        items={dingPlans(recordsWithPrice(plans.reply?.D?.Items, priceOf), active, ProviderCode)}
        renderRow={({ name = '', Maximum, DefaultDisplayText }) => ({
          icon: ServiceIcons.OperatorIcon.keyOf(name),
          title: joinWords(Maximum?.SendCurrencyIso, Maximum?.SendValue),
          detail: DefaultDisplayText && `${DefaultDisplayText} will be received`,
          showArrow: true,
        })}
        onPress={(plancode) => navigate('DingSummary', { ...chosen, plancode })}
        query={plans}
        empty="No plan codes available"
      />
    </ScreenLayout>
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
    description: describePayment('Buy load', SendValue, SendCurrencyIso ?? undefined),
    otp: paymentOtp,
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
          ['Total Amount', joinWords(SendCurrencyIso, SendValue)],
        ],
        number: TN,
        newTransaction: 'Ding',
        buttons: ['Save', 'Share'],
      }),
  });

  return (
    <Checkout payment={payment} label="Confirm and Pay">
      <DetailRows
        rows={[
          ['Mobile Number', `+${order.mobile_no}`],
          ['Country', countryName],
          needsEmail(countryName) && ['Email Address', email],
          ['Operator', operator.Name],
          ['Product', active],
          ['Top-up Details', plan.DefaultDisplayText],
          ['Amount', formatMoney(amount)],
          ['Phone will receive', joinWords(ReceiveCurrencyIso, ReceiveValue)],
        ]}
      />
      <FeePanel fees={[]} total={total} currency="" />
    </Checkout>
  );
}
