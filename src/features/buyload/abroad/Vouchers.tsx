import { useSelector } from 'react-redux';
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { PickList } from '@/components/lists/PickList';
import { toReceipt } from '@/components/payment/afterPayment';
import { Balance } from '@/components/payment/Balance';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { passwordField } from '@/components/payment/password';
import { paymentOtp, usePayment } from '@/components/payment/usePayment';
import { describePayment, formatMoney } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import { selectSessionCredentials } from '@/core/session';
import type { AppState } from '@/core/store/store';
import { mobileField } from '../rules';
import {
  balanceLabel,
  groupByCardType,
  type MarketName,
  markets,
  selectMarketBalance,
} from './markets';
import type { CardType, Voucher } from './requests';
import { badgeOf } from './rules';

export function VoucherPlans({ market: name }: { market: MarketName }) {
  const { navigate } = useStackNavigation<'BuyloadNavigator'>();
  const market = markets[name];
  const balance = useSelector((state: AppState) => selectMarketBalance(state, market));
  const vouchers = useQuery(market.fetch);
  const groups = groupByCardType(market, vouchers.reply);

  function next(loadType: Voucher) {
    const group = groups.find(({ items }) => items.includes(loadType));
    if (group) navigate(`${name}Summary`, { cardType: group.cardType, loadType });
  }

  return (
    <PickList
      subtitle={`${balanceLabel(market)} ${formatMoney(balance)}`}
      groups={groups}
      renderRow={(plan) => ({
        badge: market.hidesPrice ? undefined : badgeOf(plan[market.priceField]),
        title: plan.productname ?? '',
        detail: plan.description,
      })}
      query={vouchers}
      noSelectionMessage="Please select plancode"
      onNext={next}
    />
  );
}

type SummaryProps = { market: MarketName; cardType: CardType; loadType: Voucher };

export function VoucherSummary({ market: name, cardType, loadType: plan }: SummaryProps) {
  const market = markets[name];
  const { currency, hidesPrice, tag = 'BUY LOAD INTERNATIONAL' } = market;
  const balance = useSelector((state: AppState) => selectMarketBalance(state, market));
  const { email } = useSelector(selectSessionCredentials);
  const form = useForm(
    [{ ...mobileField, ...market.mobile }, passwordField],
    {},
    { firstErrorOnly: market.oneErrorAtOnce, clearErrors: market.oneErrorAtOnce ? 'none' : 'own' },
  );
  const brand = ['Brand', cardType[market.brandField]] as const;
  const price = plan[market.priceField];
  const asReceived = market.priceField === 'unit_price';
  const priceFormat = { format: asReceived ? 'text' : 'money', prefix: `${currency} ` } as const;

  const payment = usePayment({
    description: describePayment('Buy load', price, priceFormat.prefix),
    form,
    otp: paymentOtp,
    pay: (values, { send }) => send(market.buy, { ...market.toOrder(plan, cardType), ...values }),
    onSuccess: ({ TN = '' }) =>
      toReceipt(`${name}Complete`, {
        tag,
        headline: 'Buy load completed!',
        rows: [
          brand,
          ['Product Name', plan[market.receiptField]],
          Boolean(price) && ['Total Amount', price, priceFormat],
        ],
        number: TN,
        newTransaction: name,
      }),
  });

  return (
    <Checkout payment={payment}>
      <Balance amount={balance} label={balanceLabel(market)} />
      <DetailRows rows={[brand, ['Product Name', plan[market.summaryField]], ['Email', email]]} />
      {hidesPrice ? null : (
        <FeePanel charge="0.00" total={price} currency={currency} asReceived={asReceived} />
      )}
    </Checkout>
  );
}
