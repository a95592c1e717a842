import { optionText } from '@/components/form/option';
import { type FieldList, useForm, type Values } from '@/components/form/useForm';
import { RefreshFailed } from '@/components/lists/RefreshFailed';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { useIsMounted } from '@/core/useIsMounted';
import { alert } from '@/platform/alert';
import { useCountries } from '@/shared/remittance/countries';
import { SectionTitle } from '@/shared/remittance/PersonPicker';
import { birthDateField } from '@/shared/remittance/people';
import { RegistrationPage } from '@/shared/remittance/RegistrationPage';
import { requests } from './requests';

const requiredOrNone = 'If not applicable, please input N/A.';

const first = { key: 'firstName', label: 'First Name' };
const middle = { key: 'middleName', label: 'Middle Name' };
const last = { key: 'lastName', label: 'Last Name' };
const mobile = { key: 'mobileNumber', label: 'Mobile Number', kind: 'mobile' } as const;

const addressParts = ['House Number', 'Street', 'Barangay', 'City', 'Province', 'Zip Code'];

/** `keys` are the request's field names, in the order of `addressParts`. */
const address = (...keys: string[]) =>
  keys.map((key, index) => ({ key, label: addressParts[index], required: requiredOrNone }));

export function SenderForm() {
  const countries = useCountries();
  return (
    <PersonForm
      person="Sender"
      request={requests.corvaneToMayaAddClient}
      countries={countries}
      fields={[
        first,
        { ...middle, required: requiredOrNone },
        last,
        { ...birthDateField, key: 'birthDate' },
        { key: 'placeOfBirth', label: 'Place of Birth' },
        mobile,
        { key: 'nationality', label: 'Nationality' },
        { key: 'sourceOfIncome', label: 'Source of Income' },
        { key: 'occupation', label: 'Occupation' },
        ...address('phouseNumber', 'pstreet', 'pbarangay', 'pcity', 'pprovince', 'pzipcode'),
        { ...countries.field, key: 'pcountry', label: 'Country' },
        ...address('ahouseNumber', 'astreet', 'abarangay', 'acity', 'aprovince', 'azipcode'),
        { key: 'acountry', label: 'Country', required: requiredOrNone },
      ]}
      headings={{ occupation: 'Present Address', pcountry: 'Permanent Address' }}
    />
  );
}

export function BeneficiaryForm() {
  const countries = useCountries();
  return (
    <PersonForm
      person="Beneficiary"
      request={requests.corvaneToMayaAddBeneficiary}
      countries={countries}
      fields={[
        ...[first, middle, last, mobile],
        ...address('bHouseNumber', 'bStreet', 'bBarangay', 'bCity', 'bProvince', 'bZipcode'),
        { ...countries.field, key: 'bCountry', label: 'Country' },
      ]}
      headings={{ mobileNumber: 'Address' }}
    />
  );
}

type Props = {
  person: 'Sender' | 'Beneficiary';
  request: typeof requests.corvaneToMayaAddClient;
  countries: ReturnType<typeof useCountries>;
  /** The keys are the request's field names. */
  fields: FieldList;
  /** Section headings, by the key of the field before them. */
  headings: Record<string, string>;
};

function PersonForm({ person, request, countries, fields, headings }: Props) {
  const { goBack } = useStackNavigation();
  const isMounted = useIsMounted();
  const add = useRequest(request);
  const form = useForm(fields);

  async function register(values: Values) {
    const texts = Object.entries(values).map(([key, value]) => [key, optionText(value as string)]);
    if (!(await add.send(Object.fromEntries(texts)))) return;
    alert('Information', `${person} Successfully Added!`);
    if (!isMounted()) return;
    form.reset();
    goBack();
  }

  return (
    <RegistrationPage
      title={`${person} Form`}
      form={form}
      label="Proceed"
      onSubmit={register}
      above={<SectionTitle text="Personal Information" />}
      below={Object.fromEntries(
        Object.entries(headings).map(([key, text]) => [
          key,
          <SectionTitle key={text} text={text} />,
        ]),
      )}
    >
      <RefreshFailed lists={[countries]} />
    </RegistrationPage>
  );
}
