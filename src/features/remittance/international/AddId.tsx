import { useState } from 'react';
import { Button } from '@/components/basics/Button';
import { Dialog } from '@/components/dialogs/Dialog';
import { Form } from '@/components/form/Form';
import { optionsOf } from '@/components/form/option';
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { RefreshFailed } from '@/components/lists/RefreshFailed';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery, useRequest } from '@/core/requests/useRequest';
import { Validators } from '@/core/validators';
import { SectionTitle } from '@/shared/remittance/PersonPicker';
import type { IdCaptureParams, PayoutParams } from './records';
import { requests } from './requests';
import { beneficiaryOf, senderOf } from './rules';
import { usePartnerCountries } from './usePartnerCountries';

export function AddId({ partner, transactionInfo }: PayoutParams) {
  const { navigate } = useStackNavigation<'RemittanceNavigator'>();
  const types = useQuery(requests.GetIdentificationType);
  const { countries, countryField } = usePartnerCountries('Please select a Country.');
  const charges = useRequest(requests.CebuanaIntlFetchRates);
  const [toConfirm, setToConfirm] = useState<IdCaptureParams>();

  const form = useForm(
    [
      {
        key: 'idObj',
        kind: 'choice',
        label: 'ID Type',
        placeholder: 'Select ID Type',
        options: optionsOf(types.reply?.data, ({ Description }) => Description),
        required: 'Please select ID type.',
      },
      { key: 'idNumber', label: 'ID Number', filter: Validators.numberWithLetters },
      countryField,
      { key: 'imageFront', kind: 'photo', label: 'Upload ID Front' },
      { key: 'imageBack', kind: 'photo', label: 'Upload ID Back' },
    ],
    {},
    { clearErrors: 'own' },
  );
  const submit = () =>
    form.submit(({ country, ...id }) => setToConfirm({ ...id, countryObj: country }));

  async function confirm(params: IdCaptureParams) {
    const reply = await charges.send();
    if (!reply) return;
    setToConfirm(undefined);
    navigate('PayoutSummary', { partner, transactionInfo, params, rates: reply.data });
  }

  return (
    <ScreenLayout
      title="International Payout"
      busy={types.busy || countries.busy}
      footer={<Button label="Submit" isLoad={charges.busy} onPress={submit} />}
    >
      <RefreshFailed lists={[types, countries]} />
      <Form form={form} only={['idObj', 'idNumber', 'country']} disabled={charges.busy} />
      <SectionTitle text="ID Front" />
      <Form form={form} only={['imageFront']} disabled={charges.busy} />
      <SectionTitle text="ID Back" />
      <Form form={form} only={['imageBack']} disabled={charges.busy} />
      {toConfirm ? (
        <Dialog
          title="Confirmation"
          onClose={() => setToConfirm(undefined)}
          buttons={[{ label: 'Confirm', primary: true, onPress: () => confirm(toConfirm) }]}
        >
          <DetailRows
            rows={[
              ['Control Number', transactionInfo.ControlNumber],
              ['Sender', senderOf(transactionInfo)],
              ['Beneficiary', beneficiaryOf(transactionInfo)],
              ['Amount', transactionInfo.PrincipalAmount, { format: 'money', prefix: '' }],
              ['ID Number', toConfirm.idNumber],
              ['Issuing Country', toConfirm.countryObj.CountryName],
            ]}
          />
        </Dialog>
      ) : null}
    </ScreenLayout>
  );
}
