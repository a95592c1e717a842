import { useState } from 'react';
import { RadioGroup } from '@/components/form/RadioGroup';
import { DetailRows } from '@/components/lists/DetailRows';
import { Checkout } from '@/components/payment/Checkout';
import { goHome } from '@/components/payment/Receipt';
import { usePayment } from '@/components/payment/usePayment';
import { showError } from '@/core/errors';
import { joinWords } from '@/core/text';
import { type LedgerRecord, type PayoutType, payoutOptions } from './ledger';
import { type PlanName, plans } from './plans';
import { useCompletion } from './useCompletion';

export function Payout({ plan, item }: { plan: PlanName; item: LedgerRecord }) {
  const { request, rows, heading, button } = plans[plan].payout;
  const [payouttype, setPayouttype] = useState<PayoutType>();
  const { onSuccess, dialog } = useCompletion(goHome);
  const payment = usePayment({
    description: joinWords(plan, 'payout', item.tracking_no),
    pay: async ({ transpass }, { send }) =>
      payouttype ? send(request, { payin_id: item.id, payouttype, transpass }) : {},
    onSuccess,
  });

  /** Reports a missing option even if the password is missing, too. */
  function start() {
    if (!payouttype) showError('Please select payout option to continue.');
    return payment.start();
  }

  return (
    <Checkout payment={{ ...payment, start }} title="Payout Summary" label={button}>
      <DetailRows rows={rows(item)} />
      <RadioGroup
        label={heading}
        options={payoutOptions}
        value={payouttype}
        onChange={setPayouttype}
        disabled={payment.busy}
      />
      {dialog}
    </Checkout>
  );
}
