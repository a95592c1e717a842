import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { InputField } from '@/components/form/InputField';
import { useForm } from '@/components/form/useForm';
import { Rows } from '@/components/lists/Rows';
import { Sheet } from '@/components/page/Sheet';
import { formatDate } from '@/core/dates';
import { useStack } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { Validators } from '@/core/validators';
import type { Found, PartnerRecord } from './records';
import { requests } from './requests';
import { required } from './rules';

export function ControlNo({ partner }: { partner: PartnerRecord }) {
  const { navigate } = useStack<'RemittanceNavigator'>();
  const lookup = useRequest(requests.FindInternationalPayout);
  const form = useForm([
    { key: 'controlnumber', label: 'Control No.', filter: Validators.numberWithLetters, required },
  ]);

  const search = () =>
    form.submit(async (typed) => {
      const reply = await lookup.send({ ...typed, transactionpartnercode: partner.PartnerCode });
      if (reply) navigate('SenderInfo', { partner, transactionInfo: reply.data });
    });

  return (
    <Sheet
      title="International Payout"
      footer={<Button label="Search" isLoad={form.busy} onPress={search} />}
    >
      <InputField label="Partner" value={partner.Name} />
      <Form form={form} onSubmit={search} />
    </Sheet>
  );
}

const day = { format: 'date', missing: '' } as const;

export function SenderInfo({ partner, transactionInfo: found }: Found) {
  const { navigate } = useStack<'RemittanceNavigator'>();
  const next = () => navigate('CebuanaAddID', { partner, transactionInfo: found });
  const sent = formatDate(found.DateTimeSent, 'MMMM DD, YYYY at HH:mm:ss');
  return (
    <Sheet title="International Payout" footer={<Button label="Next" onPress={next} />}>
      <Rows rows={[['Control No.', found.ControlNumber]]} />
      <Rows
        title="Sender Details"
        rows={[
          ['First Name', found.SenderFirstName],
          ['Last Name', found.SenderLastName],
          ['Birth Date', found.SenderBirthDate, day],
        ]}
      />
      <Rows
        title="Benefeciary Details"
        rows={[
          ['First Name', found.BeneficiaryFirstName],
          ['Last Name', found.BeneficiaryLastName],
          ['Birth Date', found.BeneficiaryBirthDate, day],
        ]}
      />
      <Rows
        title="Remmitance Details"
        rows={[
          ['Currency', found.SendCurrencyCode],
          ['Principal Amount', found.PrincipalAmount, { format: 'money', prefix: '' }],
          ['Sent Time', sent, { missing: '' }],
          ['Origin Country', found.SendCountry],
        ]}
      />
    </Sheet>
  );
}
