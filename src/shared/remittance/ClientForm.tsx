import { type FieldList, useForm } from '@/components/form/useForm';
import { utcMidnight } from '@/core/dates';
import { useRequest } from '@/core/requests/useRequest';
import { useIsMounted } from '@/core/useIsMounted';
import { alert } from '@/platform/alert';
import { type FieldChanges, fieldsOf, type PartyName } from './clientFields';
import { type NewClient, type RemittanceClient, remittanceClientRequests } from './clients';
import { fullName } from './people';
import { RegistrationPage } from './RegistrationPage';

type Props = {
  party: PartyName;
  /** Fields that differ from the usual form. */
  fields?: FieldChanges;
  mobilePrefix?: string;
  /** Not called if the member has left the form; an alert is shown instead. */
  onRegistered: (client: RemittanceClient) => void;
};

/** Registers a sender or a beneficiary. Cebuana and Maya have forms of their own. */
export function ClientForm({ party, fields, mobilePrefix = '', onRegistered }: Props) {
  const form = useForm<FieldList>(fieldsOf(party, fields));
  const add = useRequest(remittanceClientRequests.addClient);
  const isMounted = useIsMounted();

  async function register(values: NewClient) {
    const mobileno = mobilePrefix + values.mobileno;
    const reply = await add.send({ ...values, mobileno, birthday: utcMidnight(values.birthday) });
    if (!reply) return;
    if (!isMounted()) return alert('Information', `${party} registration success!`);
    const names = { fname: values.firstname, mname: values.middlename, lname: values.lastname };
    form.reset();
    onRegistered({
      ...names,
      fullname: fullName(names),
      loyaltycardno: reply.LC,
      bdate: values.birthday,
      address: values.address,
      email: values.email,
      mobileno,
      sex: values.gender,
      nationality: values.country,
    });
  }

  return (
    <RegistrationPage
      title={`${party} Form`}
      form={form}
      label="Proceed"
      onSubmit={(values) => register(values as NewClient)}
    />
  );
}
