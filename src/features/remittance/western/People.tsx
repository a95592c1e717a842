/*
 * Provides the screens that choose, register and show the two parties of a Western Union payout.
 * Both searches share one component and differ in their labels, tabs and next pages. The sender
 * comes first and is then handed through each beneficiary screen as a navigation parameter. A
 * newly registered person is shown as a record, from which the user returns to the search.
 */
import type { ReactNode } from 'react';
import { useForm } from '@/components/form/useForm';
import { useStackNavigation } from '@/core/navigation/hooks';
import { clientListProps } from '@/shared/remittance/ClientPicker';
import type { PartyName } from '@/shared/remittance/clientFields';
import { type RemittanceClient, remittanceClientRequests } from '@/shared/remittance/clients';
import {
  Party,
  PersonPicker,
  type PickerTabs,
  SectionTitle,
} from '@/shared/remittance/PersonPicker';
import { plainName } from '@/shared/remittance/people';
import { SearchRow } from '@/shared/remittance/SearchRow';
import { usePersonSearch } from '@/shared/remittance/usePersonSearch';
import { WesternClientForm, WesternRecord } from '@/shared/remittance/WesternClient';
import { CompletedList } from '@/shared/remittance/WesternTransactionList';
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

/**
 * `tabs` and `onNext` are not named here: they reach the picker through `page`. A new prop in
 * `SearchProps` does the same unless it is taken out of the rest.
 */
function ClientSearch({ party, children, onNew, ...page }: SearchProps) {
  const { popTo } = useStackNavigation<'RemittanceNavigator'>();
  const search = usePersonSearch(remittanceClientRequests.searchClient, ({ result }) => result);
  // The right side of `||` runs only for an empty key. Emptying the search box therefore drops the
  // old results, while editing the text leaves them in place.
  const form = useForm(
    [{ key: 'search_key', label: `Search ${party}`, filter: plainName }],
    {},
    { onChange: ({ search_key }) => search_key || search.clear() },
  );
  const caption = `${party} Search Result`;

  function register() {
    // Clear the results, which would not include the newly registered person.
    search.clear();
    onNew();
  }

  // The two spreads stand first so that the props written out below them win over any of the same
  // name.
  return (
    <PersonPicker
      {...page}
      {...clientListProps}
      title="Western Union Payout"
      logo="western"
      search={search}
      resultsTitle={caption}
      titleBeforeSearch={caption}
      link={{ label: `New ${party} >`, onPress: register }}
      missingMessage={`Please Select ${party}`}
      onCancel={() => popTo('Remittance')}
    >
      {children}
      <SearchRow form={form} onSearch={search.find} />
    </PersonPicker>
  );
}

/**
 * Creating the elements here does not mount them; a list starts its work when the picker renders
 * it. Being at module level, the object also stays the same from one render to the next.
 */
const lists = {
  Pending: <PendingList />,
  Completed: <CompletedList definition={requests.WesternUnionPayoutFetchCompleteCancel} />,
};

export function SenderSearch() {
  const { navigate } = useStackNavigation<'RemittanceNavigator'>();
  return (
    <ClientSearch
      party="Sender"
      tabs={{ own: 'Create Request', others: lists }}
      onNew={() => navigate('WesternUnionPayoutSenderForm')}
      onNext={(sender) => navigate('WesternUnionPayoutBeneficiaryDetails', { sender })}
    />
  );
}

/**
 * The sender goes along on both ways out of this page. The registration needs it to find its way
 * back here, and the details page needs the complete pair.
 */
export function BeneficiarySearch({ sender }: WithSender) {
  const { navigate } = useStackNavigation<'RemittanceNavigator'>();
  return (
    <ClientSearch
      party="Beneficiary"
      onNew={() => navigate('WesternUnionPayoutBeneficiaryForm', { sender })}
      onNext={(beneficiary) =>
        navigate('WesternUnionPayoutTransactionDetails', { sender, beneficiary })
      }
    >
      <SenderParty sender={sender} />
      <SectionTitle text="Select Beneficiary" />
    </ClientSearch>
  );
}

/**
 * Used while choosing a beneficiary and again on the final summary. `form: false` marks the record
 * as opened for a look, so leaving it returns to the page it was opened from and not to the sender
 * search, which would abandon the payout.
 */
export function SenderParty({ sender, title }: WithSender & { title?: string }) {
  const { navigate } = useStackNavigation<'RemittanceNavigator'>();
  const onMore = () => navigate('WesternUnionPayoutSenderSummary', { sender, form: false });
  return <Party title={title} rows={[['Sender Name', sender.fullname]]} onMore={onMore} />;
}

const middleLabel = 'Middle Name (Optional)';

/**
 * `replace` takes the completed form off the stack. With `navigate`, going back from the record
 * would reopen the form and make it easy to register the same person twice.
 */
export function SenderForm() {
  const { replace } = useStackNavigation<'RemittanceNavigator'>();
  return (
    <WesternClientForm
      party="Sender"
      middleLabel={middleLabel}
      onRegistered={(sender) => replace('WesternUnionPayoutSenderSummary', { sender })}
    />
  );
}

export function BeneficiaryForm({ sender }: WithSender) {
  const { replace } = useStackNavigation<'RemittanceNavigator'>();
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

/**
 * After a registration (`form`), "Continue" returns to the search; otherwise it goes back one page.
 */
export function SenderRecord({ sender, form = true }: WithSender & { form?: boolean }) {
  const { popTo } = useStackNavigation<'RemittanceNavigator'>();
  const toSearch = () => popTo('WesternUnionPayout');
  return <WesternRecord party="Sender" client={sender} onContinue={form ? toSearch : undefined} />;
}

/**
 * Without `beneficiaryForm` the record counts as one that was just registered, and continuing
 * leads to the search. The final summary passes `false` to get a plain step back.
 */
export function BeneficiaryRecord(props: Parties & { beneficiaryForm?: boolean }) {
  const { sender, beneficiary, beneficiaryForm = true } = props;
  const { popTo } = useStackNavigation<'RemittanceNavigator'>();
  // The sender is passed again because the beneficiary search shows it and hands it on.
  const toSearch = () => popTo('WesternUnionPayoutBeneficiaryDetails', { sender });
  return (
    <WesternRecord
      party="Beneficiary"
      client={beneficiary}
      onContinue={beneficiaryForm ? toSearch : undefined}
    />
  );
}
