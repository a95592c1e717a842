import { type FieldList, useForm } from '@/components/form/useForm';
import { utcMidnight } from '@/core/dates';
import { useRequest } from '@/core/requests/useRequest';
import { useIsMounted } from '@/core/useIsMounted';
import { alert } from '@/platform/alert';
import { type Changes, fieldsOf, type PartyName } from './clientFields';
import { type NewClient, type RemittanceClient, remittanceClientRequests } from './clients';
import { fullName } from './people';
import { RegistrationPage } from './RegistrationPage';

type Props = {
  party: PartyName;
  /** Fields that differ from the usual form. */
  fields?: Changes;
  /** Digits that are sent before the entered mobile number. */
  mobilePrefix?: string;
  /** Called after the registration. A member who has left the form gets an alert instead. */
  onRegistered: (client: RemittanceClient) => void;
};

/** Registers a client of the wallet's own remittance service. */
export function ClientForm({ party, fields, mobilePrefix = '', onRegistered }: Props) {
  const form = useForm<FieldList>(fieldsOf(party, fields));
  const add = useRequest(remittanceClientRequests.addClient);
  const isMounted = useIsMounted();

  async function register(typed: NewClient) {
    const mobileno = mobilePrefix + typed.mobileno;
    const reply = await add.send({ ...typed, mobileno, birthday: utcMidnight(typed.birthday) });
    if (!reply) return;
    if (!isMounted()) return alert('Information', `${party} registration success!`);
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
