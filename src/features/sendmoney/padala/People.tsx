import { useOnePress } from '@/components/basics/useOnePress';
import { useSmsCheck } from '@/components/otp/useSmsCheck';
import { useStackNavigation, useWhenFocused } from '@/core/navigation/hooks';
import { ClientForm } from '@/shared/remittance/ClientForm';
import { ClientParty, type Parties } from '@/shared/remittance/ClientParty';
import { ClientPicker } from '@/shared/remittance/ClientPicker';
import type { RemittanceClient } from '@/shared/remittance/clients';
import { SectionTitle } from '@/shared/remittance/PersonPicker';
import { ClientRecord } from '../ClientRecord';

export const partner = 'Corvane Padala';

const picker = { title: 'CorvanePay Padala', logo: 'kzr' } as const;

export function SenderSearch() {
  const { navigate, popTo } = useStackNavigation<'SendMoneyNavigator'>();
  return (
    <ClientPicker
      {...picker}
      label="Search Sender"
      resultsTitle="Sender Search Result"
      missingMessage="Please Select Sender"
      onNew={() => navigate('SenderForm')}
      onNext={(sender) => navigate('BeneficiaryDetails', { sender })}
      onCancel={() => popTo('SendMoney')}
    />
  );
}

export function BeneficiarySearch({ sender }: Pick<Parties, 'sender'>) {
  const { navigate, popTo } = useStackNavigation<'SendMoneyNavigator'>();
  const whenFocused = useWhenFocused();
  const sms = useSmsCheck();
  const { busy, press } = useOnePress();

  async function next(beneficiary: RemittanceClient) {
    if (await sms.verifyIfNeeded())
      whenFocused(() => navigate('SenderID', { sender, beneficiary }));
  }

  return (
    <ClientPicker
      {...picker}
      label="Search Beneficiary"
      resultsTitle="Beneficiary Search Result"
      excluded={sender}
      missingMessage="Please Select Beneficiary"
      onNew={() => navigate('BeneficiaryForm')}
      onNext={(beneficiary) => press('Next', () => next(beneficiary))}
      busy={busy !== undefined}
      onCancel={() => popTo('WenzopadalaSenderDetails')}
    >
      <SenderParty sender={sender} />
      <SectionTitle text="Select Beneficiary" />
      {sms.dialog}
    </ClientPicker>
  );
}

export function SenderParty({ sender }: Pick<Parties, 'sender'>) {
  const { navigate } = useStackNavigation<'SendMoneyNavigator'>();
  const onMore = () => navigate('SenderSummary', { sender, form: false });
  return <ClientParty party="Sender" client={sender} onMore={onMore} />;
}

export function SenderForm() {
  const { replace } = useStackNavigation<'SendMoneyNavigator'>();
  return (
    <ClientForm
      party="Sender"
      mobilePrefix="0"
      onRegistered={(sender) => replace('SenderSummary', { sender, form: true })}
    />
  );
}

export function BeneficiaryForm() {
  const { goBack } = useStackNavigation();
  return <ClientForm party="Beneficiary" mobilePrefix="0" onRegistered={() => goBack()} />;
}

/**
 * After a registration (`form`), "Continue" returns to the search; otherwise it goes back one page.
 */
export function SenderRecord({ sender, form = true }: Partial<Parties> & { form?: boolean }) {
  const { popTo } = useStackNavigation<'SendMoneyNavigator'>();
  const toSearch = () => popTo('WenzopadalaSenderDetails', { title: partner });
  return (
    <ClientRecord
      partner={partner}
      party="Sender"
      client={sender}
      onContinue={form ? toSearch : undefined}
    />
  );
}

export const BeneficiaryRecord = ({ beneficiary }: Partial<Parties>) => (
  <ClientRecord partner={partner} party="Beneficiary" client={beneficiary} />
);
