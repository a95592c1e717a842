import { useState } from 'react';
import { Dialog } from '@/components/dialogs/Dialog';
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { toReceipt } from '@/components/payment/afterPayment';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { passwordField } from '@/components/payment/password';
import { usePayment } from '@/components/payment/usePayment';
import { showError } from '@/core/errors';
import { describePayment, formatPhp } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useIsMounted } from '@/core/useIsMounted';
import { countRefusal, resetErrorCount } from './errorCount';
import { type Payout, payOut } from './payOut';
import { beneficiaryOf, minusCharge, plusFee, required, senderOf } from './rules';

export function Summary(payout: Payout) {
  const { transactionInfo, params, rates } = payout;
  const { ControlNumber, PrincipalAmount, SendCurrencyCode = 'PHP' } = transactionInfo;
  const inCurrency = { format: 'money', prefix: `${SendCurrencyCode} ` } as const;
  const { navigate, goBack } = useStackNavigation<'RemittanceNavigator'>();
  const isMounted = useIsMounted();
  const [offersUpdate, setOffersUpdate] = useState(false);
  const close = () => setOffersUpdate(false);

  const form = useForm([{ ...passwordField, required, clearErrors: 'own' }]);
  const payment = usePayment({
    description: describePayment(
      `International payout ${ControlNumber}`,
      PrincipalAmount,
      SendCurrencyCode,
    ),
    form,
    pay: ({ transpass }, { send }) => payOut(payout, transpass, send),
    // Only the first refusal with code 402 offers to update the beneficiary, so don't count one
    // that arrives after the agent has left.
    onError: (error) =>
      isMounted() && countRefusal(error) ? setOffersUpdate(true) : showError(error),
    onSuccess: ({ data }) => {
      resetErrorCount();
      return toReceipt('CebuanaIternationalSuccess', {
        tag: 'REMITTANCE',
        headline: 'Transaction Completed!',
        rows: [
          ['Control Number', ControlNumber],
          ['Sender', senderOf(transactionInfo)],
          ['Amount Due', PrincipalAmount, inCurrency],
          ['Fee', data?.fee || 0, inCurrency],
          ['Total Amount', plusFee(PrincipalAmount, data?.fee), { format: 'money', prefix: '' }],
        ],
        number: data?.trackingno ?? '',
        newTransaction: 'CebuanaInternationalPayout',
        buttons: ['Save Image'],
      });
    },
  });

  function update() {
    close();
    navigate('BeneficiaryUpdate', { transactionInfo });
  }

  return (
    <Checkout payment={payment} title="Summary" leave={{ onPress: goBack }}>
      <DetailRows
        rows={[
          ['Control Number:', ControlNumber],
          ['Sender:', senderOf(transactionInfo)],
          ['Beneficiary:', beneficiaryOf(transactionInfo)],
          ['ID Number:', params.idNumber],
          ['Issuing Country:', params.countryObj.CountryName],
          ['Pricipal Amount:', PrincipalAmount ?? 0, inCurrency],
        ]}
      />
      <FeePanel
        fees={[['Service Charge:', rates.kzrServiceCharge, formatPhp(rates.kzrServiceCharge)]]}
        total={minusCharge(PrincipalAmount, rates.kzrServiceCharge)}
        totalLabel="Total Amount:"
        // A foreign amount minus a charge in pesos is in neither currency, so show none.
        currency={SendCurrencyCode === 'PHP' ? 'PHP' : ''}
      />
      <Dialog
        visible={offersUpdate}
        message="Beneficiary details is not updated. You should update the details to proceed with the transaction. "
        onClose={close}
        buttons={[
          { label: 'Update', onPress: update },
          { label: 'Close', onPress: close },
        ]}
      />
    </Checkout>
  );
}
