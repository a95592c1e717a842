import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Txt } from '@/components/basics/Txt';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { Tag } from '@/components/payment/Receipt';
import type { Payment } from '@/components/payment/usePayment';
import { useStack } from '@/core/navigation/hooks';
import type { Value } from './requests';
import { isPrice } from './rules';

type Props = {
  payment: Payment;
  insurer: string;
  product: string;
  amount?: Value;
  children: ReactNode;
};

/** The summary of FPG and Maxicare: no balance, no fee, and the price as the server wrote it. */
export function InsuranceCheckout({ payment, insurer, product, amount, children }: Props) {
  const { goBack } = useStack();
  const price = isPrice(amount) ? amount : Number.NaN;
  return (
    <Checkout payment={payment} title="" label="Confirm Payment" leave={{ onPress: goBack }}>
      <Tag text="INSURANCE" />
      <View>
        <Txt role="heading" size="title" weight="semibold" color="text12" center>
          {insurer}
        </Txt>
        <Txt color="text13" center>
          {product}
        </Txt>
      </View>
      {children}
      <FeePanel fees={[['Amount', price]]} total={price} asReceived />
    </Checkout>
  );
}
