import { useStackNavigation } from '@/core/navigation/hooks';
import { ClientForm } from '@/shared/remittance/ClientForm';
import { ClientParty, type Parties } from '@/shared/remittance/ClientParty';
import { ClientPicker } from '@/shared/remittance/ClientPicker';
import { SectionTitle } from '@/shared/remittance/PersonPicker';
import { ClientRecord } from '../ClientRecord';

const picker = { title: 'Credit to Bank', logo: 'banktransfer', keepSelection: true } as const;

export function SenderSearch() {
  const { navigate, goBack } = useStackNavigation<'SendMoneyNavigator'>();
  return (
    <ClientPicker
      {...picker}
      label="Search Sender"
      missingMessage="Must select a sender."
      onNew={() => navigate('CreditToBankSenderDetails')}
      onNext={(sender) => navigate('SelectBeneficiary', { sender })}
      onCancel={goBack}
    />
  );
}

export function BeneficiarySearch({ sender }: Pick<Parties, 'sender'>) {
  const { navigate, goBack } = useStackNavigation<'SendMoneyNavigator'>();
  return (
    <ClientPicker
      {...picker}
      label="Search Beneficiary"
      excluded={sender}
      missingMessage="Must select a beneficiary."
      onNew={() => navigate('CreditToBankBeneficiaryForm')}
      onNext={(beneficiary) => navigate('CreditToBankSenderID', { sender, beneficiary })}
      onCancel={goBack}
    >
      <SenderParty sender={sender} />
      <SectionTitle text="Select Beneficiary" />
    </ClientPicker>
  );
}

export function SenderParty({ sender }: Pick<Parties, 'sender'>) {
  const { navigate } = useStackNavigation<'SendMoneyNavigator'>();
  const onMore = () => navigate('CreditToBankSenderSummary', { sender, form: false });
  return <ClientParty party="Sender" client={sender} onMore={onMore} />;
}

export function SenderForm() {
  const { replace } = useStackNavigation<'SendMoneyNavigator'>();
  return (
    <ClientForm
      party="Sender"
      onRegistered={(sender) => replace('CreditToBankSenderSummary', { sender, form: true })}
    />
  );
}

export function BeneficiaryForm() {
  const { goBack } = useStackNavigation();
  return <ClientForm party="Beneficiary" onRegistered={() => goBack()} />;
}

/**
 * `form` is true right after a registration: "Continue" then returns to the search, otherwise to
 * the previous page.
 */
export function SenderRecord({ sender, form }: Pick<Parties, 'sender'> & { form: boolean }) {
  const { popTo } = useStackNavigation<'SendMoneyNavigator'>();
  return (
    <ClientRecord
      partner="Credit To Bank"
      party="Sender"
      client={sender}
      onContinue={form ? () => popTo('CreditToBank', { title: 'Credit to Bank' }) : undefined}
    />
  );
}

export const BeneficiaryRecord = ({ beneficiary }: Pick<Parties, 'beneficiary'>) => (
  <ClientRecord partner="Credit to Bank" party="Beneficiary" client={beneficiary} />
);
