import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { Checkout } from '@/components/payment/Checkout';
import { toReceipt } from '@/components/payment/endings';
import { FeePanel } from '@/components/payment/FeePanel';
import { usePayment } from '@/components/payment/usePayment';
import { addMoney, formatPhp, priced } from '@/core/money';
import { useStack } from '@/core/navigation/hooks';
import { selectSession } from '@/core/session';
import { type CartEntry, quantityOf } from '../entries';
import { ProductLine, Spread } from '../ProductLine';
import { requests } from '../requests';
import { countsOf } from '../rules';
import { Fact } from './Fact';
import { type DeliveryInfo, isPickup, lineTotal, orderBody, unitPrice } from './order';

type Props = { newData1: CartEntry[]; params: DeliveryInfo };

export function CheckOut({ newData1: entries, params: info }: Props) {
  const { paymentMethod, paymentTerm, product_total, shippingFee, address } = info;
  const { goBack } = useStack();
  const body = orderBody(entries, info, useSelector(selectSession));

  const payment = usePayment({
    description: priced('Corvane Shop', addMoney(product_total, shippingFee)),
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
          ['Total Amount', addMoney(product_total, shippingFee), 'money'],
        ],
        number: TN,
        newTransaction: 'Shop',
      }),
  });

  return (
    <Checkout payment={payment} title="" label="Place Order" leave={{ onPress: goBack }}>
      <Section title="Payment">
        <SideBySide gap={48}>
          <Fact caption="PAYMENT METHOD" icon="cashcard" text={paymentMethod} />
          <Fact caption="PAYMENT TERM" icon="deliver" text={paymentTerm} />
        </SideBySide>
      </Section>
      <Section title="Shipping Information">
        <Fact icon="routing" text={address} />
      </Section>
      <Section title="Products Ordered" note={countsOf(body.cart, entries.length)}>
        {entries.map((entry) => (
          <ProductLine key={entry.product_code} code={entry.product_code}>
            <Txt size={13} weight="medium" color="text12">
              {entry.product_name}
            </Txt>
            <Txt size="small" color="text13">
              {entry.product_code}
            </Txt>
            <Spread>
              <Txt size="small" color="text13">
                {`${formatPhp(unitPrice(entry, paymentMethod))} • ${quantityOf(entry)} Items`}
              </Txt>
              <Txt size={13} weight="semibold" color="text12">
                {formatPhp(lineTotal(entry, paymentMethod))}
              </Txt>
            </Spread>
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
      <Spread>
        <Txt role="heading" weight="semibold" color="text12">
          {title}
        </Txt>
        <Txt size="small" color="text13">
          {note}
        </Txt>
      </Spread>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 8 } });
