import type { ReactNode } from 'react';
import { useForm } from '@/components/form/useForm';
import { useStack } from '@/core/navigation/hooks';
import { clientListProps } from '@/shared/remittance/ClientPicker';
import type { PartyName } from '@/shared/remittance/clientFields';
import { clients, type RemittanceClient } from '@/shared/remittance/clients';
import { Caption, Party, PersonPicker, type PickerTabs } from '@/shared/remittance/PersonPicker';
import { plainName } from '@/shared/remittance/people';
import { CompletedList } from '@/shared/remittance/RefreshList';
import { SearchRow } from '@/shared/remittance/SearchRow';
import { usePersonSearch } from '@/shared/remittance/usePersonSearch';
import { WesternClientForm, WesternRecord } from '@/shared/remittance/WesternClient';
import { PendingList } from './PendingList';
import { requests } from './requests';
import type { Parties, WithSender } from './rules';

type SearchProps = {
  party: PartyName;
  tabs?: PickerTabs;
  children?: ReactNode;
  onNew: () => void;
  onNext: (client: RemittanceClient) => void;
};

function ClientSearch({ party, children, onNew, ...page }: SearchProps) {
  const { popTo } = useStack<'RemittanceNavigator'>();
  const search = usePersonSearch(clients.searchClient, ({ result }) => result);
  const form = useForm(
    [{ key: 'search_key', label: `Search ${party}`, filter: plainName }],
    {},
    { onChange: ({ search_key }) => search_key || search.clear() },
  );
  const caption = `${party} Search Result`;

  function register() {
    // The rows would lack whoever is registered now.
    search.clear();
    onNew();
  }

  return (
    <PersonPicker
      {...page}
      {...clientListProps}
      title="Western Union Payout"
      logo="western"
      search={search}
      found={caption}
      waiting={caption}
      link={{ label: `New ${party} >`, onPress: register }}
      missing={`Please Select ${party}`}
      onCancel={() => popTo('Remittance')}
    >
      {children}
      <SearchRow form={form} onSearch={search.find} />
    </PersonPicker>
  );
}

const lists = {
  Pending: <PendingList />,
  Completed: <CompletedList row={requests.WesternUnionPayoutFetchCompleteCancel} />,
};

export function SenderSearch() {
  const { navigate } = useStack<'RemittanceNavigator'>();
  return (
    <ClientSearch
      party="Sender"
      tabs={{ own: 'Create Request', others: lists }}
      onNew={() => navigate('WesternUnionPayoutSenderForm')}
      onNext={(sender) => navigate('WesternUnionPayoutBeneficiaryDetails', { sender })}
    />
  );
}

export function BeneficiarySearch({ sender }: WithSender) {
  const { navigate } = useStack<'RemittanceNavigator'>();
  return (
    <ClientSearch
      party="Beneficiary"
      onNew={() => navigate('WesternUnionPayoutBeneficiaryForm', { sender })}
      onNext={(beneficiary) =>
        navigate('WesternUnionPayoutTransactionDetails', { sender, beneficiary })
      }
    >
      <SenderParty sender={sender} />
      <Caption text="Select Beneficiary" />
    </ClientSearch>
  );
}

export function SenderParty({ sender, title }: WithSender & { title?: string }) {
  const { navigate } = useStack<'RemittanceNavigator'>();
  const onMore = () => navigate('WesternUnionPayoutSenderSummary', { sender, form: false });
  return <Party title={title} rows={[['Sender Name', sender.fullname]]} onMore={onMore} />;
}

const middleLabel = 'Middle Name (Optional)';

export function SenderForm() {
  const { replace } = useStack<'RemittanceNavigator'>();
  return (
    <WesternClientForm
      party="Sender"
      middleLabel={middleLabel}
      onRegistered={(sender) => replace('WesternUnionPayoutSenderSummary', { sender })}
    />
  );
}

export function BeneficiaryForm({ sender }: WithSender) {
  const { replace } = useStack<'RemittanceNavigator'>();
  return (
    <WesternClientForm
      party="Beneficiary"
      middleLabel={middleLabel}
      onRegistered={(beneficiary) =>
        replace('WesternUnionPayoutBeneficiarySummary', { sender, beneficiary })
      }
    />
  );
}

/** `form`: it ends a registration. */
export function SenderRecord({ sender, form = true }: WithSender & { form?: boolean }) {
  const { popTo } = useStack<'RemittanceNavigator'>();
  const toSearch = () => popTo('WesternUnionPayout');
  return <WesternRecord party="Sender" client={sender} onContinue={form ? toSearch : undefined} />;
}

export function BeneficiaryRecord(props: Parties & { beneficiaryForm?: boolean }) {
  const { sender, beneficiary, beneficiaryForm = true } = props;
  const { popTo } = useStack<'RemittanceNavigator'>();
  const toSearch = () => popTo('WesternUnionPayoutBeneficiaryDetails', { sender });
  return (
    <WesternRecord
      party="Beneficiary"
      client={beneficiary}
      onContinue={beneficiaryForm ? toSearch : undefined}
    />
  );
}
