import { useState } from 'react';
import { Dialog } from '@/components/dialogs/Dialog';
import { Form } from '@/components/form/Form';
import { DetailRows } from '@/components/lists/DetailRows';
import { stayOnPage } from '@/components/payment/afterPayment';
import { usePayment } from '@/components/payment/usePayment';
import { describePayment, sumAmounts } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { messageOr } from '@/core/text';
import {
  CebuanaLookup,
  type FoundRemittance,
  RemittanceSummary,
} from '@/shared/remittance/CebuanaLookup';
import { PartnerPage } from '@/shared/remittance/PartnerPage';
import { requests } from './requests';
import { heading } from './rules';

const actions = {
  cancel: {
    title: 'Cebuana Cancellation',
    label: 'Cancel Transaction',
    successMessage: 'The remittance was cancelled.',
    request: requests.CebuanaCancelTransaction,
  },
  refund: {
    title: 'Cebuana Refund',
    label: 'Refund',
    successMessage: 'The remittance was refunded.',
    request: requests.CebuanaRefundTransaction,
  },
};

const withoutPrefix = { format: 'money', prefix: '' } as const;

export function CancelOrRefund({ action }: { action: keyof typeof actions }) {
  const { title, label, successMessage, request } = actions[action];
  const { popTo } = useStackNavigation<'SendMoneyNavigator'>();
  const [remittance, setRemittance] = useState<FoundRemittance>();
  const [message, setMessage] = useState<string>();

  const payment = usePayment({
    description: describePayment(`${title} ${remittance?.number}`, remittance?.Rates.PA),
    async pay({ transpass }, { send }) {
      const outcome = await send(request, { ctrl_no: remittance?.number, transpass });
      // If the member has looked up another remittance meanwhile, show the one with this outcome
      // again.
      setRemittance(remittance);
      return outcome;
    },
    onSuccess({ M }) {
      const message = messageOr(M, successMessage);
      return stayOnPage({ title: 'Information', message }, () => setMessage(message));
    },
  });

  function finish() {
    setMessage(undefined);
    popTo('WenzoToCebuana');
  }

  return (
    <PartnerPage
      logo={heading.logo}
      title={title}
      button={remittance && { label, isLoad: payment.busy, onPress: payment.start }}
    >
      <CebuanaLookup request={requests.CebuanaAmendmentReference} onFound={setRemittance} />
      {remittance ? (
        <>
          <RemittanceSummary remittance={remittance} />
          <DetailRows
            title="Transaction  Details"
            rows={[
              ['Currency', remittance.Rates.CUR_CODE],
              ['Principal Amount', remittance.Rates.PA, withoutPrefix],
              ['Charge', remittance.Rates.SF, withoutPrefix],
              ['Total Amount', sumAmounts(remittance.Rates.PA, remittance.Rates.SF), withoutPrefix],
            ]}
          />
          <Form form={payment.form} />
        </>
      ) : null}
      <Dialog visible={message !== undefined} message={message} onClose={finish} />
    </PartnerPage>
  );
}
