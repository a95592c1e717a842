import { useState } from 'react';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { RefreshFailed } from '@/components/lists/RefreshFailed';
import { Tabs } from '@/components/lists/Tabs';
import { toReceipt } from '@/components/payment/afterPayment';
import { passwordField } from '@/components/payment/password';
import { paymentOtp, usePayment } from '@/components/payment/usePayment';
import { describePayment } from '@/core/money';
import { messageOr } from '@/core/text';
import { useApprovedIds, useClearIfUnavailable, useNewId } from '@/shared/remittance/approvedId';
import type { FoundRemittance } from '@/shared/remittance/CebuanaLookup';
import { beneficiaryName, birthDay, senderName } from '@/shared/remittance/cebuana';
import { idFields } from '@/shared/remittance/idFields';
import { idRegistered, payoutIdService } from '@/shared/remittance/idServices';
import { PartnerPage } from '@/shared/remittance/PartnerPage';
import { SectionTitle } from '@/shared/remittance/PersonPicker';
import { useRegistrationNotice } from '@/shared/remittance/useRegistrationNotice';
import { requests } from '../requests';

type Props = {
  refNo: string;
  senderInfo: FoundRemittance['Sender'];
  beneficiaryInfo: FoundRemittance['Beneficiary'];
  rates: FoundRemittance['Rates'];
};

const tabs = ['Choose ID', 'Upload ID'] as const;
const placeholder = 'Please select ID';

export function Payout({ refNo, senderInfo, beneficiaryInfo, rates }: Props) {
  const [tab, setTab] = useState<(typeof tabs)[number]>(tabs[0]);
  const { B_FN, B_MN = '', B_LN, B_BD } = beneficiaryInfo;
  const holder = { fname: B_FN, lname: B_LN, mname: B_MN, birthdate: birthDay(B_BD) };
  const ids = useApprovedIds(payoutIdService, holder);

  const form = useForm([
    { key: 'id', kind: 'choice', label: 'ID Type', placeholder, options: ids.options },
    passwordField,
  ]);
  useClearIfUnavailable(form.values.id, ids.options, () => form.set({ id: undefined }));

  const payment = usePayment({
    description: describePayment(`Cebuana payout ${refNo}`, rates.PA),
    form,
    disabled: ids.busy,
    otp: paymentOtp,
    pay: ({ id, transpass }, { send }) =>
      send(requests.SubmitCebuanaRemittancePayout, {
        ctrl_no: refNo,
        idone: id.id,
        idtwo: '',
        transpass,
      }),
    onSuccess: () =>
      toReceipt('CebuanaSuccessPayout', {
        tag: 'PAYOUT',
        headline: 'Transaction Successful!',
        rows: [
          ['Sender', senderName(senderInfo)],
          ['Beneficiary', beneficiaryName(beneficiaryInfo)],
          ['Currency', rates.CUR_CODE],
          ['Total Amount', rates.PA, { format: 'money', prefix: 'Php ' }],
        ],
        numberLabel: 'Tracking No.',
        number: refNo,
        newTransaction: 'Cebuana',
        buttons: ['Save', 'Share'],
      }),
  });

  const { types, register } = useNewId(payoutIdService);
  const { type, number, expiry, photo } = idFields(types.options);
  const newId = useForm([
    { ...type, placeholder },
    { ...number, icon: 'hashtag', filter: undefined },
    { ...expiry, when: undefined },
    photo,
  ]);
  const { showNotice, noticeDialog } = useRegistrationNotice(newId.reset);

  const addId = () =>
    newId.submit(async (id) => {
      const more = { expiry: id.expiry, trackno: refNo, transtype: 'CEBUANA PAYOUT' };
      const reply = await register(holder, id, more);
      if (reply) showNotice(messageOr(reply.M, idRegistered));
    });

  const isPayout = tab === 'Choose ID';

  function submit() {
    // Otherwise, the other tab would still show errors for fields that are filled in by now.
    (isPayout ? newId : form).setErrors({});
    return isPayout ? payment.start() : addId();
  }

  return (
    <PartnerPage
      title="Cebauna Payout"
      logo="cebuana"
      busy={ids.busy}
      button={{
        label: 'Register',
        isLoad: payment.busy || newId.busy,
        onPress: submit,
      }}
    >
      <Tabs tabs={tabs} active={tab} onChange={setTab} />
      {isPayout ? (
        <>
          <SectionTitle
            text="Identification Details"
            link={{ label: 'Refresh ID List', onPress: ids.refetch }}
          />
          <Form form={payment.form} only={['id']} />
          <DetailRows
            rows={[
              ['Currency', rates.CUR_CODE],
              ['Principal Amount', rates.PA, { format: 'money', prefix: '' }],
            ]}
          />
          <Form form={payment.form} only={['transpass']} />
        </>
      ) : (
        <>
          <SectionTitle text="Upload Identification" />
          <RefreshFailed lists={[types]} />
          <Form form={newId} />
        </>
      )}
      {noticeDialog}
      {payment.dialogs}
    </PartnerPage>
  );
}
