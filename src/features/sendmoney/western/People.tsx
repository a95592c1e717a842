import { useStackNavigation } from '@/core/navigation/hooks';
import { Validators } from '@/core/validators';
import { ClientParty, type Parties } from '@/shared/remittance/ClientParty';
import { ClientPicker } from '@/shared/remittance/ClientPicker';
import { SectionTitle } from '@/shared/remittance/PersonPicker';
import { WesternClientForm, WesternRecord } from '@/shared/remittance/WesternClient';
import {
  CompletedList,
  TransactionCard,
  WesternTransactionList,
} from '@/shared/remittance/WesternTransactionList';
import { requests } from './requests';

type WithSender = Pick<Parties, 'sender'>;

const picker = {
  title: 'Western Union',
  logo: 'western',
  filter: Validators.letterOnlyWithSpace,
  errorsAsAlert: true,
} as const;

const lists = {
  Pending: (
    <WesternTransactionList
      definition={requests.WesternUnionFetchPending}
      empty="No Pending Transaction"
      card={(item) => <TransactionCard {...item} isBlue={item.status === 'ONGOING'} />}
    />
  ),
  Completed: <CompletedList definition={requests.WesternUnionFetchCompleteCancel} />,
};

export function SenderSearch() {
  const { navigate, popTo } = useStackNavigation<'SendMoneyNavigator'>();
  return (
    <ClientPicker
      {...picker}
      tabs={{ own: 'Sending', others: lists }}
      label="Search Sender"
      resultsTitle="Sender Search Result"
      missingMessage="Please Select Sender"
      onNew={() => navigate('WesternSenderForm')}
      onNext={(sender) => navigate('WesternBeneficiaryDetails', { sender })}
      onCancel={() => popTo('SendMoney')}
    />
  );
}

export function BeneficiarySearch({ sender }: WithSender) {
  const { navigate, popTo } = useStackNavigation<'SendMoneyNavigator'>();
  return (
    <ClientPicker
      {...picker}
      label="Search Beneficiary"
      resultsTitle="Beneficiary Search Result"
      missingMessage="Please Select Beneficiary"
      onNew={() => navigate('WesternBeneficiaryForm', { sender })}
      onNext={(beneficiary) => navigate('WesternSenderID', { sender, beneficiary })}
      onCancel={() => popTo('SendMoney')}
    >
      <SenderParty sender={sender} />
      <SectionTitle text="Select Beneficiary" />
    </ClientPicker>
  );
}

export function SenderParty({ sender }: WithSender) {
  const { navigate } = useStackNavigation<'SendMoneyNavigator'>();
  const onMore = () => navigate('WesternSenderSummary', { sender, form: false });
  return <ClientParty party="Sender" client={sender} onMore={onMore} />;
}

export function SenderForm() {
  const { replace } = useStackNavigation<'SendMoneyNavigator'>();
  return (
    <WesternClientForm
      party="Sender"
      onRegistered={(sender) => replace('WesternSenderSummary', { sender, form: true })}
    />
  );
}

export function BeneficiaryForm({ sender }: WithSender) {
  const { replace } = useStackNavigation<'SendMoneyNavigator'>();
  return (
    <WesternClientForm
      party="Beneficiary"
      onRegistered={(beneficiary) =>
        replace('WesternBeneficiarySummary', { sender, beneficiary, beneficiaryForm: true })
      }
    />
  );
}

/** `form`: the sender was just registered, so a button "Continue" leads back to the search. */
export function SenderRecord({ sender, form = true }: WithSender & { form?: boolean }) {
  const { popTo } = useStackNavigation<'SendMoneyNavigator'>();
  const toSearch = () => popTo('WesternUnion');
  return <WesternRecord party="Sender" client={sender} onContinue={form ? toSearch : undefined} />;
}

export function BeneficiaryRecord(props: Parties & { beneficiaryForm?: boolean }) {
  const { sender, beneficiary, beneficiaryForm = true } = props;
  const { popTo } = useStackNavigation<'SendMoneyNavigator'>();
  const toSearch = () => popTo('WesternBeneficiaryDetails', { sender });
  return (
    <WesternRecord
      party="Beneficiary"
      client={beneficiary}
      onContinue={beneficiaryForm ? toSearch : undefined}
    />
  );
}
