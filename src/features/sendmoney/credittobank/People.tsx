import { useStack } from '@/core/navigation/hooks';
import { ClientForm } from '@/shared/remittance/ClientForm';
import { ClientPicker } from '@/shared/remittance/ClientPicker';
import { clientRows } from '@/shared/remittance/clients';
import { Caption, Party } from '@/shared/remittance/PersonPicker';
import { RecordView } from '@/shared/remittance/RecordView';
import type { Parties } from './rules';

const picker = { title: 'Credit to Bank', logo: 'banktransfer', keepsChoice: true };

export function SenderSearch() {
  const { navigate, goBack } = useStack<'SendMoneyNavigator'>();
  return (
    <ClientPicker
      {...picker}
      label="Search Sender"
      missing="Must select a sender."
      onNew={() => navigate('CreditToBankSenderDetails')}
      onNext={(sender) => navigate('SelectBeneficiary', { sender })}
      onCancel={goBack}
    />
  );
}

export function BeneficiarySearch({ sender }: Pick<Parties, 'sender'>) {
  const { navigate, goBack } = useStack<'SendMoneyNavigator'>();
  return (
    <ClientPicker
      {...picker}
      label="Search Beneficiary"
      without={sender}
      missing="Must select a beneficiary."
      onNew={() => navigate('CreditToBankBeneficiaryForm')}
      onNext={(beneficiary) => navigate('CreditToBankSenderID', { sender, beneficiary })}
      onCancel={goBack}
    >
      <SenderParty sender={sender} />
      <Caption text="Select Beneficiary" />
    </ClientPicker>
  );
}

export function SenderParty({ sender }: Pick<Parties, 'sender'>) {
  const { navigate } = useStack<'SendMoneyNavigator'>();
  return (
    <Party
      title="Sender Details"
      rows={[['Sender Name', sender.fullname]]}
      onMore={() => navigate('CreditToBankSenderSummary', { sender, form: false })}
    />
  );
}

export function SenderForm() {
  const { replace } = useStack<'SendMoneyNavigator'>();
  return (
    <ClientForm
      party="Sender"
      onRegistered={(sender) => replace('CreditToBankSenderSummary', { sender, form: true })}
    />
  );
}

export function BeneficiaryForm() {
  const { goBack } = useStack();
  return <ClientForm party="Beneficiary" onRegistered={() => goBack()} />;
}

/** `form`: it ends a registration. */
export function SenderRecord({ sender, form }: Pick<Parties, 'sender'> & { form: boolean }) {
  const { popTo } = useStack<'SendMoneyNavigator'>();
  return (
    <RecordView
      title="Transaction Summary"
      above={[['Partner', 'Credit To Bank']]}
      heading="Sender"
      rows={clientRows(sender)}
      onContinue={form ? () => popTo('CreditToBank', { title: 'Credit to Bank' }) : undefined}
    />
  );
}

export const BeneficiaryRecord = ({ beneficiary }: Pick<Parties, 'beneficiary'>) => (
  <RecordView
    title="Transaction Summary"
    above={[['Partner', 'Credit to Bank']]}
    heading="Beneficiary"
    rows={clientRows(beneficiary)}
  />
);
