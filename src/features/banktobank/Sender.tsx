import { useForm } from '@/components/form/useForm';
import { useStack } from '@/core/navigation/hooks';
import { Caption, Party, PersonPicker } from '@/shared/remittance/PersonPicker';
import { fullName, nameSearchFields } from '@/shared/remittance/people';
import { SearchRow } from '@/shared/remittance/SearchRow';
import { usePersonSearch } from '@/shared/remittance/usePersonSearch';
import type { Parties } from './records';
import { requests } from './requests';

/** The member's sender record, and the search among its receivers. */
export function Sender({ bankinfo, service, senderDetails }: Omit<Parties, 'receiverDetails'>) {
  const { navigate } = useStack<'BankToBankNavigator'>();
  const form = useForm(nameSearchFields);
  const search = usePersonSearch(requests.searchReceiver, (reply) => reply.data);
  return (
    <PersonPicker
      title="Sender Details"
      search={search}
      found="Receiver Search Result"
      row={(receiver) => ({
        title: fullName(receiver),
        detail: receiver.birthdate ?? '',
        side: String(receiver.id ?? ''),
      })}
      idOf={({ id }) => id}
      missing="Please Select Beneficiary"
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
      <Caption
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
