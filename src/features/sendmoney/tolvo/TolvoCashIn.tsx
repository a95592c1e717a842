import { useSmsCheck } from '@/components/otp/useSmsCheck';
import { useStackNavigation } from '@/core/navigation/hooks';
import { TolvoCheckout } from '@/shared/tolvo/TolvoCheckout';
import { TolvoReference } from '@/shared/tolvo/TolvoReference';
import type { Transfer } from '@/shared/tolvo/transfer';
import { requests } from '../requests';

export function TolvoCashIn() {
  const { navigate } = useStackNavigation<'SendMoneyNavigator'>();
  const sms = useSmsCheck();
  return (
    <TolvoReference
      definition={requests.TolvoCashInCheckReferenceNumber}
      isFound={({ code }) => Number(code) === 200}
      refusalMessage="This reference number can't be used to cash in."
      onFound={async (transactionDetails) => {
        if (await sms.verifyIfNeeded()) navigate('TolvoCashInFinalSummary', { transactionDetails });
      }}
    >
      {sms.dialog}
    </TolvoReference>
  );
}

export function Summary({ transactionDetails }: { transactionDetails: Transfer }) {
  const { popTo } = useStackNavigation<'SendMoneyNavigator'>();
  return (
    <TolvoCheckout
      direction="in"
      transfer={transactionDetails}
      pay={(order, send) => send(requests.TolvoCashInSubmitTransaction, order)}
      onCancel={() => popTo('SendMoney')}
    />
  );
}
