import { useForm } from '@/components/form/useForm';
import { useStackNavigation } from '@/core/navigation/hooks';
import { Party, PersonPicker, SectionTitle } from '@/shared/remittance/PersonPicker';
import { fullName, nameSearchFields } from '@/shared/remittance/people';
import { SearchRow } from '@/shared/remittance/SearchRow';
import { usePersonSearch } from '@/shared/remittance/usePersonSearch';
import type { Parties } from './records';
import { requests } from './requests';

export function Sender({ bankinfo, service, senderDetails }: Omit<Parties, 'receiverDetails'>) {
  const { navigate } = useStackNavigation<'BankToBankNavigator'>();
  const form = useForm(nameSearchFields, {}, { clearErrors: 'own' });
  const search = usePersonSearch(requests.searchReceiver, (reply) => reply.data);
  return (
    <PersonPicker
      title="Sender Details"
      search={search}
      resultsTitle="Receiver Search Result"
      row={(receiver) => ({
        title: fullName(receiver),
        detail: receiver.birthdate ?? '',
        rightText: String(receiver.id ?? ''),
      })}
      idOf={({ id }) => id}
      missingMessage="Please Select Beneficiary"
      onNext={(receiverDetails) =>
        navigate('InfoPage', { bankinfo, service, senderDetails, receiverDetails })
      }
    >
      <Party
        rows={[
          ['Sender ID', senderDetails.id],
          ['Sender Name', fullName(senderDetails)],
        ]}
        onMore={() => navigate('SenderInfo', { senderDetails })}
      />
      <SectionTitle
        text="Search Receiver"
        link={{
          label: '+ New receiver',
          onPress: () => navigate('ReceiverForm', { senderDetails }),
        }}
      />
      <SearchRow
        form={form}
        onSearch={(names) => search.find({ senderid: senderDetails.id, ...names })}
      />
    </PersonPicker>
  );
}
