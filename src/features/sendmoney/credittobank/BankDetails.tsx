import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { optionsOf } from '@/components/form/option';
import { useForm, type Values } from '@/components/form/useForm';
import { RefreshFailed } from '@/components/lists/RefreshFailed';
import { useTransactionOtpFlow } from '@/components/otp/useTransactionOtpFlow';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { amountField } from '@/components/payment/amount';
import { LeaveButton } from '@/components/payment/Checkout';
import { passwordField, useHoldPassword } from '@/components/payment/password';
import { paymentOtp } from '@/components/payment/usePayment';
import { useStackNavigation, useWhenFocused } from '@/core/navigation/hooks';
import { useQuery, useRequest } from '@/core/requests/useRequest';
import {
  type ApprovedIdOption,
  toIdHolder,
  useApprovedIds,
  useClearIfUnavailable,
} from '@/shared/remittance/approvedId';
import type { Parties } from '@/shared/remittance/ClientParty';
import { bankIdService } from '@/shared/remittance/idServices';
import { SectionTitle } from '@/shared/remittance/PersonPicker';
import { AddNewIDModal } from './AddNewIDModal';
import { requests } from './requests';
import { type ActiveBank, isSpecial } from './rules';

const countries = [
  { name: 'Philippines', code: 'PH' },
  { name: 'Singapore', code: 'SG' },
  { name: 'Qatar', code: 'QA' },
];

const when = ({ bank }: Values) => isSpecial(bank as ActiveBank | undefined);

const fieldsOf = (banks: (ActiveBank & { name: string })[], ids: ApprovedIdOption[]) =>
  [
    { key: 'bank', kind: 'choice', label: 'Select Bank', options: banks },
    { key: 'birthplace', label: 'Sender Birthplace', when },
    { key: 'nationality', label: 'Sender Nationality', when },
    { key: 'work', label: 'Sender Work', when },
    { key: 'sourceOfFund', label: 'Source of Fund', when },
    { key: 'country', kind: 'choice', label: 'Country', options: countries, when },
    { key: 'id', kind: 'choice', label: 'Primary ID', options: ids, when },
    { key: 'accNumber', label: 'Account Number' },
    // This number is not sent: the ordinary banks' requests have no field for it.
    { key: 'idNumber', label: 'ID Number', required: false, when: (all: Values) => !when(all) },
    amountField,
    passwordField,
  ] as const;

export function BankDetails({ sender, beneficiary }: Parties) {
  const { navigate, goBack } = useStackNavigation<'SendMoneyNavigator'>();
  const whenFocused = useWhenFocused();
  const bankList = useQuery(requests.getBank);
  const banks = optionsOf(bankList.reply?.B_DATA, (bank) => bank.BANK_DESCRIPTION);
  const ids = useApprovedIds(bankIdService, toIdHolder(sender));
  const ordinary = useRequest(requests.sendCTB);
  const special = useRequest(requests.sendSpecialCTB);
  const otpFlow = useTransactionOtpFlow();
  const [isIdDialogOpen, setIdDialogOpen] = useState(false);

  const form = useForm(fieldsOf(banks, ids.options));
  const holdPassword = useHoldPassword(form);
  useClearIfUnavailable(form.values.bank, banks, () => form.set({ bank: undefined }));
  useClearIfUnavailable(form.values.id, ids.options, () => form.set({ id: undefined }));

  const next = () =>
    form.submit(async ({ bank, accNumber, amount, transpass, country, id, ...values }) => {
      if (!(await otpFlow.confirm({ ...paymentOtp, transpass }))) return;
      const reply = await (isSpecial(bank) ? special : ordinary).send({
        amount,
        transpass,
        bank_id: bank.BANK_ID,
        bank_type: bank.BANK_DESCRIPTION,
        accountno: accNumber,
        bene_name: beneficiary.fullname,
      });
      if (!reply) return;
      const { TN, C, I } = reply;
      const { idNumber, ...senderDetails } = values;
      const idDetails = { id1: id?.number, idtype1: id?.secbank_code, idCategory: id?.idtype };
      const details = isSpecial(bank) && { ...senderDetails, ...idDetails, country: country?.code };
      whenFocused(() => {
        holdPassword(transpass);
        navigate('TransactionSummary', {
          amount1: amount,
          sender: { ...sender, ...details },
          beneficiary,
          bankInfo: { ...bank, accNumber },
          quote: { TN, C, I },
        });
      });
    });

  function refresh() {
    ids.refetch();
    bankList.refetch();
  }

  function closeIdDialog() {
    setIdDialogOpen(false);
    // Even after an error, because the server may have registered the ID without a reply.
    ids.refetch();
  }

  // Only some banks need an ID, so the others don't wait for the list.
  const isLoading = bankList.busy || (when(form.values) && ids.busy);
  return (
    <ScreenLayout
      title="Bank Details"
      busy={isLoading}
      onRefresh={refresh}
      footer={
        <>
          <Button label="Next" isLoad={form.busy} disabled={isLoading} onPress={next} />
          <LeaveButton disabled={form.busy} onPress={goBack} />
        </>
      }
    >
      <RefreshFailed lists={[bankList, ids]} />
      <Form
        form={form}
        below={{
          bank: when(form.values) && <SectionTitle key="more" text="Additional Sender Details" />,
          id: (
            <Button
              key="add"
              {...buttonVariants.light}
              label="Add New ID"
              height={40}
              fontSize={13}
              disabled={form.busy}
              onPress={() => setIdDialogOpen(true)}
              style={styles.add}
            />
          ),
        }}
      />
      <AddNewIDModal holder={toIdHolder(sender)} visible={isIdDialogOpen} onClose={closeIdDialog} />
      {otpFlow.dialogs}
    </ScreenLayout>
  );
}

const styles = StyleSheet.create({ add: { alignSelf: 'flex-end' } });
