import { useState } from 'react';
import { useSelector } from 'react-redux';
import { DetailRows } from '@/components/lists/DetailRows';
import { List } from '@/components/lists/List';
import { PickList } from '@/components/lists/PickList';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { toReceipt } from '@/components/payment/afterPayment';
import { Balance } from '@/components/payment/Balance';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { usePayment } from '@/components/payment/usePayment';
import { recordsWithPrice } from '@/core/api/recordsIn';
import { describePayment } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import { joinWords } from '@/core/text';
import { selectWallets } from '@/core/wallets';
import type { NumberInfo } from './CountryAndNumber';
import { type NpnProduct, requests } from './requests';
import { badgeOf } from './rules';

/** The server's categories for each menu entry. Several are shown as tabs. */
const entries = { 'E-Load': ['E-LOAD FIX DENO'], 'Card Products': ['PIN', 'APIPIN', 'E-VOUCHER'] };

type Entry = keyof typeof entries;
type Receiver = { numberinfo: NumberInfo };

export function NpnLoadCategory({ numberinfo }: Receiver) {
  const { navigate } = useStackNavigation<'BuyloadNavigator'>();
  return (
    <ScreenLayout title="Select Load Category" scroll={false}>
      <List
        items={Object.keys(entries) as Entry[]}
        renderRow={(title) => ({ icon: 'ding', title, showArrow: true })}
        onPress={(loadcategory) => navigate('NpnPlanCodes', { numberinfo, loadcategory })}
      />
    </ScreenLayout>
  );
}

export function NpnPlanCodes({ numberinfo, loadcategory }: Receiver & { loadcategory: Entry }) {
  const { navigate } = useStackNavigation<'BuyloadNavigator'>();
  const categories = entries[loadcategory];
  const [category, setCategory] = useState(categories[0]);
  const plans = useQuery(requests.NpnFetchPlanCodes, { body: { category } });
  // Show nothing while a tab loads, because the reply is still that of the previous tab.
  const items = plans.busy ? [] : recordsWithPrice(plans.reply?.D, ({ amount }) => amount);

  return (
    <PickList
      title="Select Plancode"
      groups={categories.map((title) => ({ title: categories.length > 1 ? title : '', items }))}
      onTab={setCategory}
      renderRow={({ amount, operator, product_name, description }) => ({
        badge: badgeOf(amount),
        title: joinWords(operator, product_name),
        detail: description,
      })}
      query={plans}
      noSelectionMessage="Please select plancode"
      onNext={(plancode) =>
        navigate('NpnSummary', { numberinfo, loadcategory: category, plancode })
      }
    />
  );
}

type SummaryProps = Receiver & { loadcategory: string; plancode: NpnProduct };

export function NpnSummary({ numberinfo, loadcategory, plancode: product }: SummaryProps) {
  const { operator, product_name, amount } = product;
  const [, , fund] = useSelector(selectWallets);
  const rows = [
    ['Operator', operator],
    ['Plan Code', product_name],
  ] as const;
  const order = {
    productCategory: loadcategory,
    operator,
    mobile_no: numberinfo.number,
    menu_id: product.product_code,
    plancode: product_name,
    cost: product.cost,
    action_id: product.action_id,
    debited_amount: amount,
  };

  const payment = usePayment({
    description: describePayment('Buy load', amount, 'SGD'),
    pay: ({ transpass }, { send }) => send(requests.NpnFinalTransaction, { ...order, transpass }),
    onSuccess: ({ TN = '' }) =>
      toReceipt('NpnSuccess', {
        tag: 'BUY LOAD INTERNATIONAL',
        headline: 'Buy load completed!',
        rows: [...rows, ['Total Amount', amount, { format: 'money', prefix: 'SGD ' }]],
        number: TN,
        newTransaction: 'Npn',
      }),
  });

  return (
    <Checkout payment={payment}>
      <Balance amount={fund?.balance ?? 0} />
      <DetailRows
        rows={[
          ...rows,
          ['Mobile Number', `+${numberinfo.provider} ${numberinfo.number}`],
          ['Description', product.product_description],
        ]}
      />
      <FeePanel amount={amount} charge={0} currency="SGD" />
    </Checkout>
  );
}
