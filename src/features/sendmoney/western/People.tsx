import { useStack } from '@/core/navigation/hooks';
import { Validators } from '@/core/validators';
import { ClientParty, type Parties } from '@/shared/remittance/ClientParty';
import { ClientPicker } from '@/shared/remittance/ClientPicker';
import { Caption } from '@/shared/remittance/PersonPicker';
import { CompletedList, RefreshList, TransactionCard } from '@/shared/remittance/RefreshList';
import { WesternClientForm, WesternRecord } from '@/shared/remittance/WesternClient';
import { requests } from './requests';

type WithSender = Pick<Parties, 'sender'>;

const picker = {
  title: 'Western Union',
  logo: 'western',
  filter: Validators.letterOnlyWithSpace,
} as const;

const lists = {
  Pending: (
    <RefreshList
      row={requests.WesternUnionFetchPending}
      empty="No Pending Transaction"
      card={(item) => <TransactionCard {...item} isBlue={item.status === 'ONGOING'} />}
    />
  ),
  Completed: <CompletedList row={requests.WesternUnionFetchCompleteCancel} />,
};

export function SenderSearch() {
  const { navigate, popTo } = useStack<'SendMoneyNavigator'>();
  return (
    <ClientPicker
      {...picker}
      tabs={{ own: 'Sending', others: lists }}
      label="Search Sender"
      found="Sender Search Result"
      missing="Please Select Sender"
      onNew={() => navigate('WesternSenderForm')}
      onNext={(sender) => navigate('WesternBeneficiaryDetails', { sender })}
      onCancel={() => popTo('SendMoney')}
    />
  );
}

export function BeneficiarySearch({ sender }: WithSender) {
  const { navigate, popTo } = useStack<'SendMoneyNavigator'>();
  return (
    <ClientPicker
      {...picker}
      label="Search Beneficiary"
      found="Beneficiary Search Result"
      missing="Please Select Beneficiary"
      onNew={() => navigate('WesternBeneficiaryForm', { sender })}
      onNext={(beneficiary) => navigate('WesternSenderID', { sender, beneficiary })}
      onCancel={() => popTo('SendMoney')}
    >
      <SenderParty sender={sender} />
      <Caption text="Select Beneficiary" />
    </ClientPicker>
  );
}

export function SenderParty({ sender }: WithSender) {
  const { navigate } = useStack<'SendMoneyNavigator'>();
  const onMore = () => navigate('WesternSenderSummary', { sender, form: false });
  return <ClientParty party="Sender" client={sender} onMore={onMore} />;
}

export function SenderForm() {
  const { replace } = useStack<'SendMoneyNavigator'>();
  return (
    <WesternClientForm
      party="Sender"
      onRegistered={(sender) => replace('WesternSenderSummary', { sender, form: true })}
    />
  );
}

export function BeneficiaryForm({ sender }: WithSender) {
  const { replace } = useStack<'SendMoneyNavigator'>();
  return (
    <WesternClientForm
      party="Beneficiary"
      onRegistered={(beneficiary) =>
        replace('WesternBeneficiarySummary', { sender, beneficiary, beneficiaryForm: true })
      }
    />
  );
}

/** `form`: it ends a registration. */
export function SenderRecord({ sender, form = true }: WithSender & { form?: boolean }) {
  const { popTo } = useStack<'SendMoneyNavigator'>();
  const toSearch = () => popTo('WesternUnion');
  return <WesternRecord party="Sender" client={sender} onContinue={form ? toSearch : undefined} />;
}

export function BeneficiaryRecord(props: Parties & { beneficiaryForm?: boolean }) {
  const { sender, beneficiary, beneficiaryForm = true } = props;
  const { popTo } = useStack<'SendMoneyNavigator'>();
  const toSearch = () => popTo('WesternBeneficiaryDetails', { sender });
  return (
    <WesternRecord
      party="Beneficiary"
      client={beneficiary}
      onContinue={beneficiaryForm ? toSearch : undefined}
    />
  );
}
