import { Keyboard } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { InputField } from '@/components/form/InputField';
import { useForm } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';
import { Validators } from '@/core/validators';
import { SectionTitle } from '@/shared/remittance/PersonPicker';
import { fullName, joinTrimmed, plainName } from '@/shared/remittance/people';
import type { Parties } from './records';
import { amountError, bankName, transferBody } from './rules';

const { numberWithLetters, numberWithLettersWithSpace, letterOnlyWithSpace } = Validators;

const addressPart = { filter: letterOnlyWithSpace, clearErrors: 'none' } as const;

const fieldsFor = ({ service, receiverDetails }: Parties) =>
  [
    { key: 'accountName', label: 'Account Name', filter: plainName },
    { key: 'accountNumber', label: 'Account Number', filter: numberWithLetters },
    { key: 'purpose', label: 'Purpose', filter: numberWithLettersWithSpace },
    {
      key: 'amount',
      label: 'Amount',
      kind: 'amount',
      rules: [(amount: string) => amountError(amount, service)],
    },
    {
      key: 'email',
      label: 'Email Address',
      kind: 'email',
      required: false,
      when: () => !receiverDetails.emailadd,
    },
    {
      ...addressPart,
      key: 'address',
      label: 'Address (Street & Barangay)',
      filter: numberWithLettersWithSpace,
    },
    { ...addressPart, key: 'province', label: 'Address (Province)' },
    { ...addressPart, key: 'city', label: 'Address (City)' },
    { key: 'zipCode', label: 'ZIP Code', kind: 'number' },
  ] as const;

export function InfoPage({ service, bankinfo, senderDetails, receiverDetails: receiver }: Parties) {
  const { navigate } = useStackNavigation<'BankToBankNavigator'>();
  const parties = { service, bankinfo, senderDetails, receiverDetails: receiver };
  const form = useForm(
    fieldsFor(parties),
    {
      accountName: receiver.fname ? fullName(receiver) : '',
      address: joinTrimmed(receiver.address, receiver.addressBrgy),
      province: receiver.province ?? '',
      city: receiver.addressCity ?? '',
      zipCode: String(receiver.postalCode || receiver.zipCode || ''),
    },
    { clearErrors: 'own', errorAlert: { title: 'Error', first: ({ amount }) => amount } },
  );

  function proceed() {
    Keyboard.dismiss();
    const values = form.validate();
    if (values)
      navigate('TransactionSummary', { ...parties, transfer: transferBody(parties, values) });
  }

  return (
    <ScreenLayout title="Payment Information" footer={<Button label="Proceed" onPress={proceed} />}>
      <Form
        form={form}
        below={{
          accountName: <InputField key="bank" label="Bank Name" value={bankName(bankinfo)} />,
          amount: <SectionTitle key="other" text="Other Information needed" />,
        }}
      />
    </ScreenLayout>
  );
}
