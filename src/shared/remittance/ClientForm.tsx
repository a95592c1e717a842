import { type FieldList, type FieldSpec, useForm, validEmail } from '@/components/form/useForm';
import { passwordField } from '@/components/payment/password';
import { utcMidnight } from '@/core/dates';
import { useRequest } from '@/core/requests/useRequest';
import { useIsOpen } from '@/core/useIsOpen';
import { alert } from '@/platform/alert';
import { clients, type NewClient, type RemittanceClient } from './clients';
import { birthDateField, fullName } from './people';
import { RegistrationPage } from './RegistrationPage';

const choice = { kind: 'choice', placeholder: 'Please select' } as const;

export const clientFields = {
  first: { key: 'firstname', label: 'First Name' },
  middle: { key: 'middlename', label: 'Middle Name (Optional)', required: false },
  last: { key: 'lastname', label: 'Last Name' },
  mobile: { key: 'mobileno', label: 'Mobile Number', kind: 'mobile' },
  email: {
    key: 'email',
    label: 'Email Address',
    keyboardType: 'email-address',
    autoCapitalize: 'none',
    rules: [validEmail],
  },
  birth: { ...birthDateField, key: 'birthday' },
  address: { key: 'address', label: 'Address' },
  gender: { ...choice, key: 'gender', label: 'Gender', options: ['Male', 'Female'] },
  country: {
    ...choice,
    key: 'country',
    label: 'Country',
    options: ['Philippines', 'Singapore', 'Qatar'],
  },
  password: passwordField,
} as const;

export type PartyName = 'Sender' | 'Beneficiary';

type Changes = Partial<Record<keyof typeof clientFields, FieldSpec>>;

function fieldsOf(party: PartyName, changes?: Changes): FieldList {
  if (party === 'Sender') return Object.values({ ...clientFields, ...changes });
  const middle = { ...clientFields.middle, label: 'Middle Name Optional' };
  const { address, gender, country, password, ...before } = { ...clientFields, middle, ...changes };
  return [...Object.values(before), gender, address, country, password];
}

type Props = {
  party: PartyName;
  /** Those of `clientFields` that differ here. */
  fields?: Changes;
  /** Goes out in front of the typed digits. */
  mobilePrefix?: string;
  /** Leads on. A member who has left the form by then gets a notice instead. */
  onRegistered: (client: RemittanceClient) => void;
};

/** Registers a client of the wallet's own remittance service. */
export function ClientForm({ party, fields, mobilePrefix = '', onRegistered }: Props) {
  const form = useForm<FieldList>(fieldsOf(party, fields));
  const add = useRequest(clients.addClient);
  const isOpen = useIsOpen();

  async function register(typed: NewClient) {
    const mobileno = mobilePrefix + typed.mobileno;
    const reply = await add.send({ ...typed, mobileno, birthday: utcMidnight(typed.birthday) });
    if (!reply) return;
    if (!isOpen()) return alert('Information', `${party} registration success!`);
    const names = { fname: typed.firstname, mname: typed.middlename, lname: typed.lastname };
    form.reset();
    onRegistered({
      ...names,
      fullname: fullName(names),
      loyaltycardno: reply.LC,
      bdate: typed.birthday,
      address: typed.address,
      email: typed.email,
      mobileno,
      sex: typed.gender,
      nationality: typed.country,
    });
  }

  return (
    <RegistrationPage
      title={`${party} Form`}
      form={form}
      label="Proceed"
      onSubmit={(typed) => register(typed as NewClient)}
    />
  );
}
