import { useContext, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Button } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { useOnePress } from '@/components/basics/useOnePress';
import { OptionSheet } from '@/components/form/ChoiceField';
import { FeePanel } from '@/components/payment/FeePanel';
import { recordsIn } from '@/core/api/recordsIn';
import { Colors } from '@/core/colors';
import { formatPhp, sumAmounts } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery, useRequest, useRequestState } from '@/core/requests/useRequest';
import { selectSession } from '@/core/session';
import { alert } from '@/platform/alert';
import { changeCart } from '../cart';
import { type CartEntry, isSelected, updatePrices } from '../cartEntries';
import { isDealer } from '../products';
import { allProductsBody, requests } from '../requests';
import { CheckoutContext } from './CheckoutContext';
import { Delivery } from './Delivery';
import { OrderDetail } from './OrderDetail';
import { checkoutError, deliveryInfo, isPickup, shippingFee, subtotalOf } from './order';

const unavailableMessage = (selected: CartEntry[], available: CartEntry[]) => {
  const codes = available.map(({ product_code }) => product_code);
  const unavailable = selected.filter(({ product_code }) => !codes.includes(product_code));
  return `No longer available: ${unavailable.map((entry) => entry.product_name || entry.product_code).join(', ')}.`;
};

export function CartFooter({ selected }: { selected: CartEntry[] }) {
  const { navigate, isFocused } = useStackNavigation<'CorvaneShopNavigator'>();
  const { choices, choose } = useContext(CheckoutContext);
  const [isExpanded, setExpanded] = useState(false);
  const [open, setOpen] = useState<'method' | 'term'>();
  const { busy, press } = useOnePress();

  useQuery(requests.FetchShippingRate, { silent: true });
  const rates = useRequestState(requests.FetchShippingRate).reply;
  const ratesRetry = useRequest(requests.FetchShippingRate);
  const products = useRequest(requests.FetchProductList);
  const dealer = isDealer(useSelector(selectSession));
  const [balances] = recordsIn(useQuery(requests.FetchWallet, { silent: true }).reply?.Data);

  const subtotal = subtotalOf(selected, choices.paymentMethod);
  const fee = shippingFee(choices, rates);
  const methods = [
    `WENZO (${formatPhp(balances?.Wenzo)}) `,
    `Gift Check (${formatPhp(balances?.GC)})`,
  ];
  const captionIfExpanded = (caption: string) => (isExpanded ? caption : undefined);
  /** Choices can't be changed while the checkout is being prepared. */
  const openSheet = (sheet: typeof open) => busy === undefined && setOpen(sheet);
  const close = () => setOpen(undefined);

  async function onCheckout() {
    const list = await products.send(allProductsBody);
    if (!list) return;
    const change = updatePrices(list, dealer);
    changeCart(change);
    const available = change(selected).filter(isSelected);
    if (available.length < selected.length)
      return alert('Notice', unavailableMessage(selected, available));
    const problem = checkoutError(available, choices, balances?.GC);
    if (problem) return alert('Error', problem);
    const shippingRates = isPickup(choices) ? {} : (rates ?? (await ratesRetry.send()));
    if (shippingRates && isFocused())
      navigate('CheckOut', {
        newData1: available,
        params: deliveryInfo(available, choices, shippingRates),
      });
  }

  const checkout = selected.length > 0 && (
    <Button
      label="Checkout"
      isLoad={busy !== undefined}
      onPress={() => press('checkout', onCheckout)}
      style={!isExpanded && styles.short}
    />
  );

  return (
    <View style={styles.panel}>
      <Pressable
        role="button"
        aria-label={isExpanded ? 'Hide totals' : 'Show totals'}
        aria-expanded={isExpanded}
        onPress={() => setExpanded(!isExpanded)}
        style={styles.handle}
      >
        <View style={styles.bar} />
      </Pressable>
      <View style={styles.facts}>
        <OrderDetail
          caption={captionIfExpanded('ITEM COUNT')}
          icon="bagitem"
          text={`${selected.length} ITEM(S)`}
        />
        <OrderDetail
          caption={captionIfExpanded('PAYMENT METHOD')}
          icon="cashcard"
          text={choices.paymentMethod.toUpperCase()}
          onPress={() => openSheet('method')}
        />
        <OrderDetail
          caption={captionIfExpanded('PAYMENT TERM')}
          icon="deliver"
          text={choices.paymentTerm.toUpperCase()}
          onPress={() => openSheet('term')}
        />
      </View>
      {isExpanded ? (
        <>
          <FeePanel
            fees={[
              ['Product Subtotal', subtotal],
              ['Shipping Charges', fee],
            ]}
          />
          {checkout}
        </>
      ) : (
        <SideBySide>
          <Total amount={sumAmounts(subtotal, fee)} />
          {checkout}
        </SideBySide>
      )}
      <OptionSheet
        visible={open === 'method'}
        label="Payment Method"
        options={methods}
        onSelected={(method) =>
          choose({ paymentMethod: method === methods[0] ? 'WENZO' : 'Gift Check' })
        }
        onClose={close}
      />
      <Delivery visible={open === 'term'} onClose={close} />
    </View>
  );
}

const Total = ({ amount }: { amount: number }) => (
  <View style={styles.total}>
    <SideBySide gap={4}>
      <Txt size={11} color="text13">
        TOTAL AMOUNT
      </Txt>
      <Picture name="blueIcon" size={14} />
    </SideBySide>
    <Txt size={20} weight="semibold" color="text12">
      {formatPhp(amount)}
    </Txt>
  </View>
);

const styles = StyleSheet.create({
  // The panel extends over the footer's margins.
  panel: {
    gap: 10,
    marginTop: -12,
    marginHorizontal: -20,
    paddingHorizontal: 20,
    borderTopWidth: 1,
    borderColor: Colors.border1,
  },
  handle: { alignItems: 'center', justifyContent: 'center', height: 32, marginBottom: -10 },
  bar: { width: 44, height: 5, borderRadius: 3, backgroundColor: Colors.bg7 },
  facts: { flexDirection: 'row', justifyContent: 'space-between', gap: 6 },
  total: { flex: 1, justifyContent: 'center', minHeight: 56 },
  short: { width: '40%' },
});
