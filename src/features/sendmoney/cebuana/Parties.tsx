import { useStackNavigation } from '@/core/navigation/hooks';
import { beneficiaryName, birthDay, senderName } from '@/shared/remittance/cebuana';
import { Party } from '@/shared/remittance/PersonPicker';
import { RecordView } from '@/shared/remittance/RecordView';
import type { Parties } from './records';

export function SenderParty({ senderDetails }: Pick<Parties, 'senderDetails'>) {
  const { navigate } = useStackNavigation<'SendMoneyNavigator'>();
  return (
    <Party
      title="Sender Details"
      rows={[
        ['Sender ID', senderDetails.C_ID],
        ['Sender Name', senderName(senderDetails)],
      ]}
      onMore={() => navigate('CebuanaSenderSummary', { senderDetails })}
    />
  );
}

export function BothParties({ senderDetails, beneficiaryDetails }: Parties) {
  const { navigate } = useStackNavigation<'SendMoneyNavigator'>();
  return (
    <>
      <SenderParty senderDetails={senderDetails} />
      <Party
        title="Beneficiary Details"
        rows={[
          ['Beneficiary ID', beneficiaryDetails.B_ID],
          ['Beneficiary Name', beneficiaryName(beneficiaryDetails)],
        ]}
        onMore={() => navigate('CebuanaBeneficiarySummary', { beneficiaryDetails })}
      />
    </>
  );
}

export const SenderRecord = ({ senderDetails: sender }: Pick<Parties, 'senderDetails'>) => (
  <RecordView
    title="Sender Details"
    rows={[
      ['Sender ID', sender.C_ID],
      ['First Name', sender.C_FN],
      ['Middle Name', sender.C_MN],
      ['Last Name', sender.C_LN],
      ['Birth Date', birthDay(sender.C_BD)],
    ]}
  />
);

export const BeneficiaryRecord = ({
  beneficiaryDetails: beneficiary,
}: Pick<Parties, 'beneficiaryDetails'>) => (
  <RecordView
    title="Beneficiary Details"
    rows={[
      ['First Name', beneficiary.B_FN],
      ['Middle Name', beneficiary.B_MN],
      ['Last Name', beneficiary.B_LN],
      ['Birth Date', birthDay(beneficiary.B_BD)],
    ]}
  />
);
