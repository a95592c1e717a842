import { useState } from 'react';
import { useForm } from '@/components/form/useForm';
import { Tabs } from '@/components/lists/Tabs';
import { useStackNavigation } from '@/core/navigation/hooks';
import { Validators } from '@/core/validators';
import { birthDay, senderName } from '@/shared/remittance/cebuana';
import { PersonPicker } from '@/shared/remittance/PersonPicker';
import { nameSearchFields } from '@/shared/remittance/people';
import { SearchRow } from '@/shared/remittance/SearchRow';
import { usePersonSearch } from '@/shared/remittance/usePersonSearch';
import { requests } from './requests';
import { heading } from './rules';

const modes = ['Search By Name', 'Search by Client Number'] as const;

const numberFields = [
  { key: 'number', label: 'Search Sender by Client Number', filter: Validators.numberWithLetters },
] as const;

export function SenderSearch() {
  const { navigate } = useStackNavigation<'SendMoneyNavigator'>();
  const [mode, setMode] = useState<(typeof modes)[number]>(modes[0]);
  const byName = useForm(nameSearchFields);
  const byNumber = useForm(numberFields);
  const search = usePersonSearch(requests.SearchSenderCebuana, (reply) => reply.C_DATA);

  function startAgain() {
    byName.reset();
    byNumber.reset();
    search.clear();
  }

  return (
    <PersonPicker
      {...heading}
      search={search}
      resultsTitle="Sender Search Result"
      titleBeforeSearch="Showing most recent records"
      link={{
        label: 'New Sender >',
        onPress() {
          navigate('CebuaneSenderForm');
          startAgain();
        },
      }}
      row={(sender) => ({
        title: senderName(sender),
        rightText: String(sender.C_NO ?? ''),
        detail: birthDay(sender.C_BD),
      })}
      idOf={({ C_ID }) => C_ID}
      missingMessage="Please Select Sender"
      onNext={(senderDetails) => {
        navigate('CebuanaBeneficiaryDetails', { senderDetails });
        startAgain();
      }}
    >
      <Tabs
        compact
        tabs={modes}
        active={mode}
        onChange={(next) => {
          if (next !== mode) startAgain();
          setMode(next);
        }}
      />
      {mode === 'Search By Name' ? (
        <SearchRow
          form={byName}
          onSearch={({ firstname, lastname }) =>
            search.find({ fname: firstname, lname: lastname, client_no: '' })
          }
        />
      ) : (
        <SearchRow
          form={byNumber}
          onSearch={({ number }) => search.find({ fname: '', lname: '', client_no: number })}
        />
      )}
    </PersonPicker>
  );
}
