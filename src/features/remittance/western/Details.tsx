/*
 * Collects the details of a Western Union payout once both parties are known, and shows the same
 * details later as a read-only record. Submitting the form passes the sender, the beneficiary and
 * the details on to the page for the sender's ID. Nothing is sent to the server at this step.
 */
import { useForm } from '@/components/form/useForm';
import { RefreshFailed } from '@/components/lists/RefreshFailed';
import { amountField } from '@/components/payment/amount';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useCountries } from '@/shared/remittance/countries';
import { plainName as filter } from '@/shared/remittance/people';
import { RecordView } from '@/shared/remittance/RecordView';
import { RegistrationPage } from '@/shared/remittance/RegistrationPage';
import type { Details, Parties } from './rules';

export function TransactionDetails({ sender, beneficiary }: Parties) {
  const { navigate } = useStackNavigation<'RemittanceNavigator'>();
  const countries = useCountries();
  // The imported `plainName` goes by the name `filter` in this code so that the six free-text
  // fields can use the shorthand property.
  const form = useForm([
    { key: 'refno', label: 'Reference Number', kind: 'number' },
    { key: 'occupation', label: 'Occupation', filter },
    { key: 'relationbene', label: 'Relationship to Beneficiary', filter },
    { key: 'empname', label: 'Employer', filter },
    { key: 'fundsrc', label: 'Source of Fund', filter },
    { key: 'countrybirth', label: 'Country (Birth)', filter },
    { key: 'nationality', label: 'Nationality', filter },
    { ...countries.field, key: 'country', label: 'Sender Country' },
    amountField,
  ]);
  // The sender country is picked as a record and split here, so that later pages handle plain
  // text. A choice of `{ name: 'Japan', iso_code: 'JP' }` becomes `country: 'Japan'` and
  // `countrycode: 'JP'`. The country of birth is typed by hand and has no code.
  return (
    <RegistrationPage
      title="Transaction Details"
      form={form}
      label="Proceed"
      above={<RefreshFailed lists={[countries]} />}
      onSubmit={({ country, ...values }) =>
        navigate('WesternUnionPayoutSenderID', {
          sender,
          beneficiary,
          transactionDetails: { ...values, country: country.name, countrycode: country.iso_code },
        })
      }
    />
  );
}

/**
 * Shows the details in the form the page above produces, where `country` is already a name. The
 * country code is part of them too but gets no row.
 */
export const DetailsRecord = ({ transactionDetails: details }: { transactionDetails: Details }) => (
  <RecordView
    title="Transaction Summary"
    rows={[
      ['Reference Number', details.refno],
      ['Occupation', details.occupation],
      ['Relationship', details.relationbene],
      ['Employer', details.empname],
      ['Source of fund', details.fundsrc],
      ['Country (birth)', details.countrybirth],
      ['Nationality', details.nationality],
      ['Country', details.country],
      ['Amount', details.amount, 'money'],
    ]}
  />
);
