import { PartnerLogo } from '@/components/basics/PartnerLogo';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { RefreshFailed } from '@/components/lists/RefreshFailed';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { amountField } from '@/components/payment/amount';
import { useStackNavigation, useWhenFocused } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { useIsMounted } from '@/core/useIsMounted';
import { alert } from '@/platform/alert';
import { useApprovedIds, useClearIfUnavailable, useNewId } from '@/shared/remittance/approvedId';
import { idFields, idSubmitted, payoutIdFields } from '@/shared/remittance/idFields';
import { payoutIdService, sftpSettings } from '@/shared/remittance/idServices';
import { SectionTitle } from '@/shared/remittance/PersonPicker';
import { StepButtons } from '../StepButtons';
import { partner } from './People';
import { requests } from './requests';
import { holderOf, type MayaParties, nameOf } from './rules';

export function SenderID({ sender, beneficiary }: MayaParties) {
  const { navigate } = useStackNavigation<'SendMoneyNavigator'>();
  const whenFocused = useWhenFocused();
  const approved = useApprovedIds(payoutIdService, holderOf(sender));
  const rates = useRequest(requests.corvaneToMayaFetchRates);
  const form = useForm([
    { ...idFields([]).type, options: approved.options },
    { key: 'smartmoneynumber', label: 'Smart Money Number', kind: 'number', icon: 'hashtag' },
    amountField,
  ]);
  useClearIfUnavailable(form.values.idType, approved.options, () =>
    form.set({ idType: undefined }),
  );

  const next = () =>
    form.submit(async ({ idType, ...values }) => {
      const reply = await rates.send({ amount: values.amount });
      if (!reply) return;
      const order = { sender, beneficiary, idTypeSelected: idType, ...values };
      const charge = reply.data[0].service_charge;
      whenFocused(() => navigate('MayaFinalSummary', { ...order, charge }));
    });

  const upload = {
    label: 'Upload ID',
    onPress() {
      approved.refetch();
      navigate('CorvanePayPadalaUploadID', { sender });
    },
  };
  return (
    <ScreenLayout
      title={partner}
      busy={approved.busy}
      footer={<StepButtons busy={form.busy} onPress={next} />}
    >
      <PartnerLogo name="paymaya" />
      <DetailRows
        title="Sender"
        rows={[
          ['Sender Name', nameOf(sender)],
          ['Birth Date', sender.birthDate],
          ['Mobile Number', sender.mobileNumber],
        ]}
      />
      <DetailRows title="Beneficiary" rows={[['Beneficiary Name', nameOf(beneficiary)]]} />
      <RefreshFailed lists={[approved]} />
      <Form
        form={form}
        below={{ idType: <SectionTitle key="upload" link={upload} /> }}
        onSubmit={next}
      />
    </ScreenLayout>
  );
}

/** The back office must approve the new ID first, so the member has to start the transfer again. */
export function UploadID({ sender }: Pick<MayaParties, 'sender'>) {
  const { goBack, popTo } = useStackNavigation<'SendMoneyNavigator'>();
  const isMounted = useIsMounted();
  const { types, register } = useNewId(payoutIdService);
  const { type, number, expiry, photo } = payoutIdFields(types.options);
  const form = useForm([type, number, expiry, photo]);

  const submit = () =>
    form.submit(async (id) => {
      if (
        !(await register(holderOf(sender), id, { ...sftpSettings, transtype: 'Corvane to Maya' }))
      )
        return;
      alert('Information', idSubmitted);
      if (!isMounted()) return;
      form.reset();
      popTo('CorvanePayToMaya');
    });

  return (
    <ScreenLayout
      title="Corvane to Maya Upload ID"
      busy={types.busy}
      footer={<StepButtons label="Submit" busy={form.busy} onPress={submit} onCancel={goBack} />}
    >
      <RefreshFailed lists={[types]} />
      <Form form={form} />
    </ScreenLayout>
  );
}
