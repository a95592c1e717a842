import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { InputField } from '@/components/form/InputField';
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { formatDate } from '@/core/dates';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { Validators } from '@/core/validators';
import type { PartnerRecord, PayoutParams } from './records';
import { requests } from './requests';
import { required } from './rules';

export function ControlNo({ partner }: { partner: PartnerRecord }) {
  const { navigate } = useStackNavigation<'RemittanceNavigator'>();
  const lookup = useRequest(requests.FindInternationalPayout);
  const form = useForm([
    {
      key: 'controlnumber',
      label: 'Control No.',
      filter: Validators.numberWithLetters,
      required,
      clearErrors: 'own',
    },
  ]);

  const search = () =>
    form.submit(async (values) => {
      const reply = await lookup.send({ ...values, transactionpartnercode: partner.PartnerCode });
      if (reply) navigate('SenderInfo', { partner, transactionInfo: reply.data });
    });

  return (
    <ScreenLayout
      title="International Payout"
      footer={<Button label="Search" isLoad={form.busy} onPress={search} />}
    >
      <InputField label="Partner" value={partner.Name} />
      <Form form={form} onSubmit={search} />
    </ScreenLayout>
  );
}

const day = { format: 'date', emptyText: '' } as const;

export function SenderInfo({ partner, transactionInfo: found }: PayoutParams) {
  const { navigate } = useStackNavigation<'RemittanceNavigator'>();
  const next = () => navigate('CebuanaAddID', { partner, transactionInfo: found });
  const sent = formatDate(found.DateTimeSent, 'MMMM DD, YYYY at HH:mm:ss');
  return (
    <ScreenLayout title="International Payout" footer={<Button label="Next" onPress={next} />}>
      <DetailRows rows={[['Control No.', found.ControlNumber]]} />
      <DetailRows
        title="Sender Details"
        rows={[
          ['First Name', found.SenderFirstName],
          ['Last Name', found.SenderLastName],
          ['Birth Date', found.SenderBirthDate, day],
        ]}
      />
      <DetailRows
        title="Benefeciary Details"
        rows={[
          ['First Name', found.BeneficiaryFirstName],
          ['Last Name', found.BeneficiaryLastName],
          ['Birth Date', found.BeneficiaryBirthDate, day],
        ]}
      />
      <DetailRows
        title="Remmitance Details"
        rows={[
          ['Currency', found.SendCurrencyCode],
          ['Principal Amount', found.PrincipalAmount, { format: 'money', prefix: '' }],
          ['Sent Time', sent, { emptyText: '' }],
          ['Origin Country', found.SendCountry],
        ]}
      />
    </ScreenLayout>
  );
}
