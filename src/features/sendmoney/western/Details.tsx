import { useForm } from '@/components/form/useForm';
import { RefreshFailed } from '@/components/lists/RefreshFailed';
import { useSmsCheck } from '@/components/otp/useSmsCheck';
import { amountField } from '@/components/payment/amount';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { Validators } from '@/core/validators';
import { useCountries } from '@/shared/remittance/countries';
import { RegistrationPage } from '@/shared/remittance/RegistrationPage';
import {
  occupations,
  positionLevels,
  provinces,
  reasons,
  relationships,
  sourcesOfFund,
} from './choices';
import { requests } from './requests';
import type { WithId, WithInformation } from './rules';

const choice = { kind: 'choice', placeholder: 'Please select' } as const;
const filter = Validators.letterOnlyWithSpace;

export function AddtionalInformation({ sender, beneficiary, idTypeSelected }: WithId) {
  const { navigate } = useStackNavigation<'SendMoneyNavigator'>();
  const countries = useCountries();
  // biome-ignore format: a table
  const form = useForm([
    { key: 'city', label: 'City', filter },
    { ...choice, key: 'province', label: 'Province', options: provinces },
    { key: 'postalCode', label: 'Postal Code', kind: 'number' },
    { ...choice, key: 'occupation', label: 'Occupation', options: occupations },
    { ...choice, key: 'positionLevel', label: 'Position Level', options: positionLevels },
    { ...choice, key: 'relationshipToBeneficiary', label: 'Relationship To Beneficiary', options: relationships },
    { key: 'employer', label: 'Name of Employer / Business', filter },
    { ...choice, key: 'sourceOfFund', label: 'Source of Fund', options: sourcesOfFund },
    { ...countries.field, key: 'country', label: 'Country (Birth)' },
    { ...countries.field, key: 'nationality', label: 'Nationality' },
  ]);
  return (
    <RegistrationPage
      title="Additional Information"
      form={form}
      label="Proceed"
      onSubmit={({ country, nationality, ...values }) =>
        navigate('TransactionDetails', {
          ...{ sender, beneficiary, idTypeSelected },
          additionalInformation: {
            ...values,
            country: country.name,
            nationality: nationality.name,
          },
        })
      }
    >
      <RefreshFailed lists={[countries]} />
    </RegistrationPage>
  );
}

export function TransactionDetails(props: WithInformation) {
  const { sender, beneficiary, idTypeSelected, additionalInformation } = props;
  const { navigate } = useStackNavigation<'SendMoneyNavigator'>();
  const countries = useCountries();
  const rates = useRequest(requests.WesternUnionCheckRates);
  const sms = useSmsCheck();
  const form = useForm([
    amountField,
    { ...countries.field, key: 'country', label: 'Sender Country' },
    { ...choice, key: 'transactionReason', label: 'Transaction Reason', options: reasons },
  ]);
  return (
    <RegistrationPage
      title="Transaction Details"
      form={form}
      label="Proceed"
      onSubmit={async ({ amount, country, transactionReason }) => {
        const reply = await rates.send({ amount, country: country.name });
        if (!reply || !(await sms.verifyIfNeeded())) return;
        navigate('WesternFinalSummary', {
          ...{ sender, beneficiary, idTypeSelected, additionalInformation },
          transactionDetails: { amount, countrycode: country.iso_code, transactionReason },
          charge: { C: reply.C },
        });
      }}
    >
      <RefreshFailed lists={[countries]} />
      {sms.dialog}
    </RegistrationPage>
  );
}
