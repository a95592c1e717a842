import { useForm, type ValidatedValues } from '@/components/form/useForm';
import { passwordField } from '@/components/payment/password';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { Validators } from '@/core/validators';
import type { Sender } from '@/shared/remittance/cebuana';
import { birthDateField, plainName } from '@/shared/remittance/people';
import { RegistrationPage } from '@/shared/remittance/RegistrationPage';
import { useRegistrationNotice } from '@/shared/remittance/useRegistrationNotice';
import { requests } from './requests';

const fieldsWith = (filter: (text: string) => string) =>
  [
    { key: 'fname', label: 'First Name', filter },
    { key: 'mname', label: 'Middle Name (Optional)', filter, required: false },
    { key: 'lname', label: 'Last Name', filter },
    { key: 'mobile', label: 'Mobile Number', kind: 'mobile' },
    birthDateField,
    passwordField,
  ] as const;

const nameWithEnye = (text: string) => Validators.letterOnlyWithSpace(text).trimStart();

type Props = {
  /** The sender of the new beneficiary. If missing, the form registers a sender instead. */
  senderDetails?: Sender;
  allowsEnye?: boolean;
};

export function PersonForm({ senderDetails, allowsEnye }: Props) {
  const { goBack } = useStackNavigation();
  const form = useForm(fieldsWith(allowsEnye ? nameWithEnye : plainName));
  const addSender = useRequest(requests.AddSenderCebuana);
  const addBeneficiary = useRequest(requests.AddBeneficiaryCebuana);
  const { showNotice, noticeDialog } = useRegistrationNotice(goBack);
  const party = senderDetails ? 'Beneficiary' : 'Sender';

  async function register(person: ValidatedValues<ReturnType<typeof fieldsWith>>) {
    const reply = await (senderDetails
      ? addBeneficiary.send({ sender_id: senderDetails.C_ID, ...person })
      : addSender.send(person));
    if (reply) showNotice(`${party} registration success!`);
  }

  return (
    <RegistrationPage title={`${party} Form`} form={form} label="Register" onSubmit={register}>
      {noticeDialog}
    </RegistrationPage>
  );
}
