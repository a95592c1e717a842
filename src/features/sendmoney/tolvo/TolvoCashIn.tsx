import { useSmsCheck } from '@/components/otp/useSmsCheck';
import { useStack } from '@/core/navigation/hooks';
import { TolvoCheckout } from '@/shared/tolvo/TolvoCheckout';
import { TolvoReference } from '@/shared/tolvo/TolvoReference';
import type { Transfer } from '@/shared/tolvo/transfer';
import { requests } from '../requests';

export function TolvoCashIn() {
  const { navigate } = useStack<'SendMoneyNavigator'>();
  const sms = useSmsCheck();
  return (
    <TolvoReference
      row={requests.TolvoCashInCheckReferenceNumber}
      isFound={({ code }) => Number(code) === 200}
      refused="This reference cannot be cashed in."
      onFound={async (transactionDetails) => {
        if (await sms.passes()) navigate('TolvoCashInFinalSummary', { transactionDetails });
      }}
    >
      {sms.dialog}
    </TolvoReference>
  );
}

export function Summary({ transactionDetails }: { transactionDetails: Transfer }) {
  const { popTo } = useStack<'SendMoneyNavigator'>();
  return (
    <TolvoCheckout
      way="in"
      transfer={transactionDetails}
      pay={(order, send) => send(requests.TolvoCashInSubmitTransaction, order)}
      onCancel={() => popTo('SendMoney')}
    />
  );
}
