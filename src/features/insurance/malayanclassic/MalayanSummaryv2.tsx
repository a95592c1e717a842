import { DetailRows, type Row } from '@/components/lists/DetailRows';
import { toReceipt } from '@/components/payment/afterPayment';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { usePayment } from '@/components/payment/usePayment';
import { describePayment } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { joinWords } from '@/shared/remittance/people';
import { InsurerHeader } from '../InsurerHeader';
import { requests, type StringOrNumber } from '../requests';
import type { beneficiaryOf, detailsOf } from './rules';
import type { ClassicPlan, ClassicRates } from './senders';

type Props = {
  selectedPlan: ClassicPlan;
  params: ReturnType<typeof detailsOf>;
  beneficiaryData: ReturnType<typeof beneficiaryOf>;
  rates: ClassicRates;
};

const asReceived = (label: string, amount?: StringOrNumber | null) =>
  [label, amount, `PHP ${amount ?? '–'}`] as const;

/** This purchase needs only the password, no OTP. */
export function MalayanSummaryv2({ selectedPlan, params: person, beneficiaryData, rates }: Props) {
  const { goBack } = useStackNavigation();
  const { beneName, relationship } = beneficiaryData;
  const name = joinWords(person.firstname, person.middlename, person.lastname);
  const policy: Row[] = [
    ['Policy Option', selectedPlan.id],
    ['Policy Number', selectedPlan.policynumber],
  ];
  const birthDateRow: Row = ['Date of Birth', person.dateofbirth];
  const contact: Row[] = [
    ['Mobile No.', person.mobileno],
    ['Email Address', person.emailaddress],
  ];

  const order = {
    policy: selectedPlan.policynumber,
    lname: person.lastname,
    fname: person.firstname,
    mname: person.middlename,
    dob: person.dateofbirth,
    occupation: person.occupation,
    beneName,
    address: person.address,
    email: person.emailaddress,
    mobile: person.mobileno,
  };
  const payment = usePayment({
    description: describePayment('Accident insurance', rates.totalCharge),
    pay: ({ transpass }, { send }) =>
      send(requests.MalayanProceedTransaction, { ...order, transpass, charge: rates }),
    onSuccess: ({ trackingNo = '', ECOCGEN4Out }) =>
      toReceipt('MalayanSuccessv2', {
        tag: 'INSURANCE',
        headline: 'Transacation Completed!',
        rows: [
          ['Service', 'Malayan'],
          ['Payment Method', 'My Wallet'],
          ...policy,
          ['Name', name],
          birthDateRow,
          ...contact,
          ['Beneficiary', beneName],
          ['Partner Reference', ECOCGEN4Out?.ECOCGEN?.Ecocnumber],
        ],
        number: trackingNo,
        logo: 'corvanev2',
        newTransaction: 'Insurance',
      }),
  });

  return (
    <Checkout payment={payment} title="" leave={{ onPress: goBack }}>
      <InsurerHeader insurer="Malayan Insurance" product="Personal Accident Insurance" />
      <DetailRows title="Policy Option Summary" rows={policy} />
      <DetailRows
        title="Assure Details Summary"
        rows={[
          ['Full Name', name],
          birthDateRow,
          ['Address', person.address],
          ['Occupation', person.occupation],
          ...contact,
        ]}
      />
      <DetailRows
        title="Beneficiary Details Summary"
        rows={[
          ['Full Name', beneName],
          ['Relationship', relationship],
        ]}
      />
      <FeePanel
        fees={[asReceived('Amount', rates.amount), asReceived('Transaction Fee', rates.charge)]}
        total={rates.totalCharge}
      />
    </Checkout>
  );
}
