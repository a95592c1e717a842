import { Rows } from '@/components/lists/Rows';
import { paymentOtp, usePayment } from '@/components/payment/usePayment';
import { priced } from '@/core/money';
import { joinWords } from '@/shared/remittance/people';
import { InsuranceCheckout } from '../InsuranceCheckout';
import { toPending } from '../pending';
import { requests } from '../requests';
import { certificateOf, type FpgForm } from './rules';

export function FPGSummary({ params: form }: { params: FpgForm }) {
  const { amount, mobileno } = form;
  const name = joinWords(form.firstname, form.middlename, form.lastname);
  const payment = usePayment({
    description: priced('Accident insurance', amount),
    check: paymentOtp,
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
      <Rows
        title="Policy Option Summary"
        rows={[
          ['Policy Number', form.optionId],
          ['Coverage', form.coverageName],
        ]}
      />
      <Rows
        title="Assured Details Summary"
        rows={[
          ['Full Name', name],
          ['Birthdate', form.date],
          ['Occupation', form.occupation],
          ['Contact #', mobileno],
          ['Email Address', form.emailaddress],
        ]}
      />
      <Rows
        title="Beneficiary Details Summary"
        rows={[['Full Name', joinWords(form.beneName, form.beneMiddle, form.beneLast)]]}
      />
    </InsuranceCheckout>
  );
}
