import { useState } from 'react';
import { DetailRows } from '@/components/lists/DetailRows';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { usePayment } from '@/components/payment/usePayment';
import { describePayment, toFixedAmount } from '@/core/money';
import { useQuery } from '@/core/requests/useRequest';
import { alert } from '@/platform/alert';
import type { CardPayment } from '@/shared/cardPayment/payment';
import { useCardAuthentication } from '@/shared/cardPayment/useCardAuthentication';
import { requests } from '../requests';

type Card = {
  /** The payment gateway's ID for the registered card. */
  id: string;
  amount: string;
  name: string;
  /** Masked card number. */
  card_no?: string;
  country?: string | null;
  currency?: string | null;
  channel?: string | null;
};

const results = new Map([
  ['SUCCEEDED', 'Successful Transaction!'],
  ['REQUIRES_ACTION', 'Transaction Cancelled!'],
  ['FAILED', 'Transaction Failed!'],
]);

function statusMessage(status: string, isAsked: boolean) {
  if (isAsked && !results.has(status))
    alert('Notice', 'This payment is still pending. Press "Pay Now" to check again.');
  return results.get(status);
}

export function CardSummary({ params: card }: { params: Card }) {
  const { id, amount, name, card_no, country, channel } = card;
  const currency = card.currency ?? undefined;
  const rates = useQuery(requests.FetchServiceCharge, {
    body: { channel, amount: toFixedAmount(amount), country, currency: card.currency },
  });
  const { total, charge } = rates.reply ?? {};
  const authentication = useCardAuthentication(
    requests.CheckStatusPayment,
    statusMessage,
    useState<CardPayment>(),
  );
  const payment = usePayment({
    description: describePayment('Card cash in', total),
    password: 'none',
    disabled: rates.busy,
    pay: (_, { send }) =>
      send(requests.PayViaCreditCard, { amount: toFixedAmount(total), payment_method_id: id }),
    onSuccess: authentication.onSuccess,
  });

  async function reloadRates() {
    rates.refetch();
    return false;
  }
  const start = authentication.resume ?? (total ? payment.start : reloadRates);

  return (
    <>
      <Checkout payment={{ ...payment, start }} label="Pay Now">
        <DetailRows
          rows={[
            ['Name', name],
            ['Card Number', card_no],
            ['Currency', currency],
            ['Amount', amount, { format: 'money', prefix: currency && `${currency} ` }],
          ]}
        />
        <FeePanel fees={[['Service Charge', charge]]} total={total ?? 0} currency={currency} />
      </Checkout>
      {authentication.dialogs}
    </>
  );
}
