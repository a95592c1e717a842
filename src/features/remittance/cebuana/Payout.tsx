import { useState } from 'react';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { RefreshFailed } from '@/components/lists/RefreshFailed';
import { Rows } from '@/components/lists/Rows';
import { Tabs } from '@/components/lists/Tabs';
import { toReceipt } from '@/components/payment/endings';
import { passwordField } from '@/components/payment/password';
import { paymentOtp, usePayment } from '@/components/payment/usePayment';
import { priced } from '@/core/money';
import { useApprovedIds, useNewId, useStillOffered } from '@/shared/remittance/approvedId';
import type { PastSend } from '@/shared/remittance/CebuanaLookup';
import { beneficiaryName, birthDay, senderName } from '@/shared/remittance/cebuana';
import { payoutDesk } from '@/shared/remittance/idDesks';
import { idFields } from '@/shared/remittance/idFields';
import { PartnerPage } from '@/shared/remittance/PartnerPage';
import { Caption } from '@/shared/remittance/PersonPicker';
import { useRegistered } from '@/shared/remittance/useRegistered';
import { requests } from '../requests';

type Props = {
  refNo: string;
  senderInfo: PastSend['Sender'];
  beneficiaryInfo: PastSend['Beneficiary'];
  rates: PastSend['Rates'];
};

const tabs = ['Choose ID', 'Upload ID'] as const;
const placeholder = 'Please select ID';

/** One tab pays out against an approved ID, the other registers a further one. */
export function Payout({ refNo, senderInfo, beneficiaryInfo, rates }: Props) {
  const [tab, setTab] = useState<(typeof tabs)[number]>(tabs[0]);
  const { B_FN, B_MN = '', B_LN, B_BD } = beneficiaryInfo;
  const holder = { fname: B_FN, lname: B_LN, mname: B_MN, birthdate: birthDay(B_BD) };
  const ids = useApprovedIds(payoutDesk, holder);

  const form = useForm([
    { key: 'id', kind: 'choice', label: 'ID Type', placeholder, options: ids.options },
    passwordField,
  ]);
  useStillOffered(form.values.id, ids.options, () => form.set({ id: undefined }));

  const payment = usePayment({
    description: priced(`Cebuana payout ${refNo}`, rates.PA),
    form,
    disabled: ids.busy,
    check: paymentOtp,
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

  const { types, register } = useNewId(payoutDesk);
  const { type, number, expiry, photo } = idFields(types.options);
  const newId = useForm([
    { ...type, placeholder },
    { ...number, icon: 'hashtag', filter: undefined },
    { ...expiry, when: undefined },
    photo,
  ]);
  const { tell, notice } = useRegistered(newId.reset);

  const addId = () =>
    newId.submit(async (id) => {
      const more = { expiry: id.expiry, trackno: refNo, transtype: 'CEBUANA PAYOUT' };
      const reply = await register(holder, id, more);
      if (reply) tell(reply.M ?? '');
    });

  const pays = tab === 'Choose ID';
  return (
    <PartnerPage
      title="Cebauna Payout"
      logo="cebuana"
      busy={ids.busy}
      button={{
        label: 'Register',
        isLoad: payment.busy || newId.busy,
        onPress: pays ? payment.start : addId,
      }}
    >
      <Tabs tabs={tabs} active={tab} onChange={setTab} />
      {pays ? (
        <>
          <Caption
            text="Identification Details"
            link={{ label: 'Refresh ID List', onPress: ids.refetch }}
          />
          <Form form={payment.form} only={['id']} />
          <Rows
            rows={[
              ['Currency', rates.CUR_CODE],
              ['Principal Amount', rates.PA, { format: 'money', prefix: '' }],
            ]}
          />
          <Form form={payment.form} only={['transpass']} />
        </>
      ) : (
        <>
          <Caption text="Upload Identification" />
          <RefreshFailed lists={[types]} />
          <Form form={newId} />
        </>
      )}
      {notice}
      {payment.dialogs}
    </PartnerPage>
  );
}
