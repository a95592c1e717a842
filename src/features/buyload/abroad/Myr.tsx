import { useState } from 'react';
import { useSelector } from 'react-redux';
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { List } from '@/components/lists/List';
import { SearchList } from '@/components/lists/SearchList';
import { Tabs } from '@/components/lists/Tabs';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { toReceipt } from '@/components/payment/afterPayment';
import { Balance } from '@/components/payment/Balance';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { passwordField } from '@/components/payment/password';
import { usePayment } from '@/components/payment/usePayment';
import { recordsWithPrice } from '@/core/api/recordsIn';
import { describePayment } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import type { AppState } from '@/core/store/store';
import { joinWords } from '@/core/text';
import { selectFundBalance } from '@/core/wallets';
import { mobileField } from '../rules';
import { type MyrProduct, requests } from './requests';
import { myrDebit } from './rules';

const entries = ['E-Loads', 'Card Products'] as const;

/** Each tab's category, as the server calls it. */
const cardKinds = {
  'Game Cards': 'GAMING PIN',
  Satellite: 'INTERNET DATA PLAN',
  'Call Cards': 'MOBILE PIN',
  Others: 'OTHERS',
};

type Entry = (typeof entries)[number];
type CardKind = keyof typeof cardKinds;

function MyrBalance() {
  return <Balance amount={useSelector((state: AppState) => selectFundBalance(state, 'MYR'))} />;
}

export function Myr() {
  const { navigate } = useStackNavigation<'BuyloadNavigator'>();
  return (
    <ScreenLayout title="Select Load Category" scroll={false}>
      <MyrBalance />
      <List
        items={entries}
        renderRow={(title) => ({ icon: 'mobile', title, showArrow: true })}
        onPress={(category) => navigate('MyrProducts', { category })}
      />
    </ScreenLayout>
  );
}

export function MyrProducts({ category: entry }: { category: Entry }) {
  const { navigate } = useStackNavigation<'BuyloadNavigator'>();
  const hasTabs = entry !== 'E-Loads';
  const [kind, setKind] = useState<CardKind>('Game Cards');
  const category = hasTabs ? cardKinds[kind] : 'PREPAID MOBILE';
  const products = useQuery(requests.FetchMyrLoading, { body: { category } });

  return (
    <ScreenLayout scroll={false}>
      {hasTabs ? (
        <Tabs tabs={Object.keys(cardKinds) as CardKind[]} active={kind} onChange={setKind} />
      ) : null}
      <SearchList
        placeholder="Search Category"
        // Show nothing while a tab loads, because the reply is still that of the previous tab.
        items={products.busy ? [] : recordsWithPrice(products.reply?.D, myrDebit)}
        searchIn={({ code, product_name }) => joinWords(code, product_name)}
        renderRow={({ code = '', product_name }) => ({
          icon: 'bills',
          title: code,
          detail: product_name,
          showArrow: true,
        })}
        onPress={(loadType) => navigate('MyrSummary', { loadType, cardType: entry })}
        query={products}
        empty="No available products."
      />
    </ScreenLayout>
  );
}

export function MyrSummary({ loadType, cardType }: { loadType: MyrProduct; cardType: Entry }) {
  const { operator, product_code, amount, discount } = loadType;
  const debited = myrDebit(loadType);
  const form = useForm([mobileField, passwordField]);
  const order = {
    category: cardType,
    operator,
    plancode: product_code,
    skucode: loadType.code,
    load_amount: amount,
    discounted_amount: discount,
    debited_amount: debited,
  };

  const payment = usePayment({
    description: describePayment('Buy load', debited, 'MYR'),
    form,
    pay: ({ mobile, transpass }, { send }) =>
      send(requests.AnypaySend, { ...order, mobile_no: mobile, transpass }),
    onSuccess: ({ M, TN = '' }, { mobile }) =>
      toReceipt('MyrSuccess', {
        tag: 'BUY LOAD PREPAID',
        headline: M || 'Buy load completed!',
        rows: [
          ['Category', cardType],
          ['Operator', operator],
          ['Plancode', product_code],
          ['Mobile Number', mobile],
          ['Total Amount', debited, { prefix: 'MYR ' }],
        ],
        number: TN,
        newTransaction: 'Prepaid',
      }),
  });

  return (
    <Checkout payment={payment}>
      <MyrBalance />
      <DetailRows
        rows={[
          ['Loading Type', `International ${cardType}`],
          ['Operator', operator],
          ['Product Code', product_code],
          ['Amount', amount],
        ]}
      />
      <FeePanel fees={[['Discounted Amount', discount]]} total={debited} currency="MYR" />
    </Checkout>
  );
}
