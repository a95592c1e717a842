import { StackActions } from '@react-navigation/native';
import { useState } from 'react';
import { Button } from '@/components/basics/Button';
import { useOnePress } from '@/components/basics/useOnePress';
import { Dialog } from '@/components/dialogs/Dialog';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { RefreshFailed } from '@/components/lists/RefreshFailed';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { LeaveButton } from '@/components/payment/Checkout';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { useIsMounted } from '@/core/useIsMounted';
import { Validators } from '@/core/validators';
import { alert } from '@/platform/alert';
import { birthDateField } from '@/shared/remittance/people';
import type { BeneficiaryUpdateBody, InternationalPayoutRecord } from './records';
import { requests } from './requests';
import { invalidMobile, required, underAge } from './rules';
import { usePartnerCountries } from './usePartnerCountries';

type Props = { transactionInfo: InternationalPayoutRecord };

const title = 'Beneficiary Details';
const fixed = { disabled: true, required: false } as const;
const lettersOnly = { filter: Validators.letterOnlyWithSpace, required } as const;

export function BeneficiaryUpdate({ transactionInfo }: Props) {
  const { BeneficiaryID, BeneficiaryFirstName, BeneficiaryLastName, Beneficiary } = transactionInfo;
  const { navigate, goBack } = useStackNavigation<'RemittanceNavigator'>();
  const { countries, countryField } = usePartnerCountries(required);
  const form = useForm(
    [
      { ...fixed, key: 'first', label: 'First Name' },
      {
        key: 'middlename',
        label: 'Middle Name',
        filter: Validators.letterOnlyWithSpaceNotFront,
        required: false,
      },
      { ...fixed, key: 'last', label: 'Last Name' },
      { ...birthDateField, required, rules: [underAge], clearErrors: 'none' },
      { key: 'mobile', kind: 'number', label: 'Mobile Number', required, rules: [invalidMobile] },
      { key: 'telephone', kind: 'number', label: 'Telephone Number', required: false },
      countryField,
      { ...lettersOnly, key: 'city', label: 'City' },
      { ...lettersOnly, key: 'province', label: 'Province' },
      { key: 'zipcode', kind: 'number', label: 'Zip Code', required },
      { ...lettersOnly, key: 'occupation', label: 'Occupation' },
    ],
    {},
    { clearErrors: 'own', fixedValues: { first: BeneficiaryFirstName, last: BeneficiaryLastName } },
  );

  const next = () =>
    form.submit(({ first, last, mobile, country, province, ...values }) => {
      const params = {
        ...values,
        beneficiaryid: BeneficiaryID,
        cellphonecountryid: Beneficiary?.CellphoneCountry?.CountryID,
        cellphonenumber: mobile,
        telephonecountryid: '0',
        birthcountryid: country.CountryID,
        countryaddressid: country.CountryID,
        country: country.name,
        provinceaddress: province,
        address: `${values.city}, ${province}`,
      };
      navigate('BeneficiaryInfo', { transactionInfo, params });
    });

  const footer = (
    <>
      <Button label="Next" onPress={next} />
      <LeaveButton onPress={goBack} />
    </>
  );
  return (
    <ScreenLayout title={title} busy={countries.busy} footer={footer}>
      <RefreshFailed lists={[countries]} />
      <Form form={form} onSubmit={next} />
    </ScreenLayout>
  );
}

const updated = ' Your beneficiary details have been\n successfully update';

export function BeneficiaryInfo(props: Props & { params: BeneficiaryUpdateBody }) {
  const { transactionInfo, params } = props;
  const { dispatch } = useStackNavigation();
  const saving = useRequest(requests.UpdateBeneficiary);
  const { press } = useOnePress();
  const isMounted = useIsMounted();
  const [isUpdated, setUpdated] = useState(false);

  async function update() {
    if (!(await saving.send(params))) return;
    if (isMounted()) setUpdated(true);
    else alert('Success!', updated);
  }

  function proceed() {
    setUpdated(false);
    // `merge` keeps the summary's route parameters.
    dispatch(StackActions.popTo('PayoutSummary', undefined, { merge: true }));
  }

  return (
    <ScreenLayout
      title={title}
      footer={
        <Button label="Update" isLoad={saving.busy} onPress={() => press('update', update)} />
      }
    >
      <DetailRows
        rows={[
          ['First Name', transactionInfo.BeneficiaryFirstName],
          ['Middle Name', params.middlename],
          ['Last Name', transactionInfo.BeneficiaryLastName],
          ['Birth Date', params.birthdate, 'date'],
          ['Mobile Number', params.cellphonenumber],
          ['Telephone Number', params.telephone],
          ['Country', params.country],
          ['City', params.city],
          ['Province', params.provinceaddress],
          ['Zip Code', params.zipcode],
          ['Occupation', params.occupation],
        ]}
      />
      <Dialog
        visible={isUpdated}
        title="Success!"
        message={updated}
        onClose={() => setUpdated(false)}
        buttons={[{ label: 'Proceed', primary: true, onPress: proceed }]}
      />
    </ScreenLayout>
  );
}
