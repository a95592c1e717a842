import { useState } from 'react';
import { Dialog } from '@/components/dialogs/Dialog';
import { Form } from '@/components/form/Form';
import { Rows } from '@/components/lists/Rows';
import { stayOnPage } from '@/components/payment/endings';
import { usePayment } from '@/components/payment/usePayment';
import { addMoney, priced } from '@/core/money';
import { useStack } from '@/core/navigation/hooks';
import { CebuanaLookup, NumberAndParties, type PastSend } from '@/shared/remittance/CebuanaLookup';
import { PartnerPage } from '@/shared/remittance/PartnerPage';
import { requests } from './requests';
import { heading } from './rules';

const ways = {
  cancel: {
    title: 'Cebuana Cancellation',
    label: 'Cancel Transaction',
    row: requests.CebuanaCancelTransaction,
  },
  refund: { title: 'Cebuana Refund', label: 'Refund', row: requests.CebuanaRefundTransaction },
};

const bare = { format: 'money', prefix: '' } as const;

/** Cancels or refunds a send. */
export function TakeBack({ way }: { way: keyof typeof ways }) {
  const { title, label, row } = ways[way];
  const { popTo } = useStack<'SendMoneyNavigator'>();
  const [send, setSend] = useState<PastSend>();
  const [message, setMessage] = useState<string>();

  const payment = usePayment({
    description: priced(`${title} ${send?.number}`, send?.Rates.PA),
    async pay({ transpass }, { send: step }) {
      const outcome = await step(row, { ctrl_no: send?.number, transpass });
      // Another may have been looked up meanwhile: the outcome is told beside its own.
      setSend(send);
      return outcome;
    },
    onSuccess: ({ M = '' }) =>
      stayOnPage({ title: 'Information', message: M }, () => setMessage(M)),
  });

  function finish() {
    setMessage(undefined);
    popTo('WenzoToCebuana');
  }

  return (
    <PartnerPage
      logo={heading.logo}
      title={title}
      button={send && { label, isLoad: payment.busy, onPress: payment.start }}
    >
      <CebuanaLookup row={requests.CebuanaAmendmentReference} onFound={setSend} />
      {send ? (
        <>
          <NumberAndParties send={send} />
          <Rows
            title="Transaction  Details"
            rows={[
              ['Currency', send.Rates.CUR_CODE],
              ['Principal Amount', send.Rates.PA, bare],
              ['Charge', send.Rates.SF, bare],
              ['Total Amount', addMoney(send.Rates.PA, send.Rates.SF), bare],
            ]}
          />
          <Form form={payment.form} />
        </>
      ) : null}
      <Dialog visible={message !== undefined} message={message} onClose={finish} />
    </PartnerPage>
  );
}
