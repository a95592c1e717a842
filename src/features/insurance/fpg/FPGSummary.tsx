import { DetailRows } from '@/components/lists/DetailRows';
import { paymentOtp, usePayment } from '@/components/payment/usePayment';
import { describePayment } from '@/core/money';
import { joinTrimmed } from '@/shared/remittance/people';
import { InsuranceCheckout } from '../InsuranceCheckout';
import { toPending } from '../pending';
import { requests } from '../requests';
import { certificateOf, type FpgForm } from './rules';

export function FPGSummary({ params: form }: { params: FpgForm }) {
  const { amount, mobileno } = form;
  const name = joinTrimmed(form.firstname, form.middlename, form.lastname);
  const payment = usePayment({
    description: describePayment('Accident insurance', amount),
    otp: paymentOtp,
    pay: ({ transpass }, { send }) =>
      send(requests.FPGSubmit, { ...certificateOf(form), transpass }),
    onSuccess: () => toPending('FPG', { name, contact: mobileno, amount }),
  });

  return (
    <InsuranceCheckout
      payment={payment}
      insurer="FPG"
      product="Personal Accident Insurance"
      amount={amount}
    >
      <DetailRows
        title="Policy Option Summary"
        rows={[
          ['Policy Number', form.optionId],
          ['Coverage', form.coverageName],
        ]}
      />
      <DetailRows
        title="Assured Details Summary"
        rows={[
          ['Full Name', name],
          ['Birthdate', form.date],
          ['Occupation', form.occupation],
          ['Contact #', mobileno],
          ['Email Address', form.emailaddress],
        ]}
      />
      <DetailRows
        title="Beneficiary Details Summary"
        rows={[['Full Name', joinTrimmed(form.beneName, form.beneMiddle, form.beneLast)]]}
      />
    </InsuranceCheckout>
  );
}
