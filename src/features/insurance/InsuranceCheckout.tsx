import type { ReactNode } from 'react';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import type { Payment } from '@/components/payment/usePayment';
import { useStackNavigation } from '@/core/navigation/hooks';
import { InsurerHeader } from './InsurerHeader';
import type { StringOrNumber } from './requests';

type Props = {
  payment: Payment;
  insurer: string;
  product: string;
  amount: StringOrNumber;
  children: ReactNode;
};

export function InsuranceCheckout({ payment, insurer, product, amount, children }: Props) {
  const { goBack } = useStackNavigation();
  return (
    <Checkout payment={payment} title="" label="Confirm Payment" leave={{ onPress: goBack }}>
      <InsurerHeader insurer={insurer} product={product} />
      {children}
      <FeePanel fees={[['Amount', amount]]} total={amount} asReceived />
    </Checkout>
  );
}
