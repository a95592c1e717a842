import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { toReceipt } from '@/components/payment/afterPayment';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { usePayment } from '@/components/payment/usePayment';
import { describePayment, formatPhp, sumAmounts } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { selectSession } from '@/core/session';
import { type CartEntry, quantityOf } from '../cartEntries';
import { ProductLine, SpaceBetween } from '../ProductLine';
import { requests } from '../requests';
import { itemCountText } from '../rules';
import { OrderDetail } from './OrderDetail';
import { type DeliveryInfo, isPickup, lineTotal, orderBody, unitPrice } from './order';

type Props = { newData1: CartEntry[]; params: DeliveryInfo };

export function CheckOut({ newData1: entries, params: info }: Props) {
  const { paymentMethod, paymentTerm, product_total, shippingFee, address } = info;
  const { goBack } = useStackNavigation();
  const body = orderBody(entries, info, useSelector(selectSession));

  const payment = usePayment({
    description: describePayment('Corvane Shop', sumAmounts(product_total, shippingFee)),
    password: 'none',
    pay: (_, { send }) => send(requests.MLMPayout, body),
    onSuccess: ({ TN = '' }) =>
      toReceipt('MLMSuccess', {
        tag: 'Payout',
        headline: 'Transaction completed!',
        rows: [
          ['Products', entries.map(({ cart }) => cart.replace('|', ' * ')).join('\n')],
          ['Payment Method', paymentMethod],
          ['Payment Term', paymentTerm],
          ['Total Amount', sumAmounts(product_total, shippingFee), 'money'],
        ],
        number: TN,
        newTransaction: 'Shop',
      }),
  });

  return (
    <Checkout payment={payment} title="" label="Place Order" leave={{ onPress: goBack }}>
      <Section title="Payment">
        <SideBySide gap={48}>
          <OrderDetail caption="PAYMENT METHOD" icon="cashcard" text={paymentMethod} />
          <OrderDetail caption="PAYMENT TERM" icon="deliver" text={paymentTerm} />
        </SideBySide>
      </Section>
      <Section title="Shipping Information">
        <OrderDetail icon="routing" text={address} />
      </Section>
      <Section title="Products Ordered" note={itemCountText(body.cart, entries.length)}>
        {entries.map((entry) => (
          <ProductLine key={entry.product_code} code={entry.product_code}>
            <Txt size={13} weight="medium" color="text12">
              {entry.product_name}
            </Txt>
            <Txt size="small" color="text13">
              {entry.product_code}
            </Txt>
            <SpaceBetween>
              <Txt size="small" color="text13">
                {`${formatPhp(unitPrice(entry, paymentMethod))} • ${quantityOf(entry)} Items`}
              </Txt>
              <Txt size={13} weight="semibold" color="text12">
                {formatPhp(lineTotal(entry, paymentMethod))}
              </Txt>
            </SpaceBetween>
          </ProductLine>
        ))}
      </Section>
      <FeePanel
        totalLabel="Total Payment"
        fees={[
          ['Product Subtotal', product_total],
          ['Shipping Charges', shippingFee, isPickup(info) ? 'FREE' : undefined],
        ]}
      />
    </Checkout>
  );
}

function Section({ title, note, children }: PropsWithChildren<{ title: string; note?: string }>) {
  return (
    <View style={styles.section}>
      <SpaceBetween>
        <Txt role="heading" weight="semibold" color="text12">
          {title}
        </Txt>
        <Txt size="small" color="text13">
          {note}
        </Txt>
      </SpaceBetween>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 8 } });
