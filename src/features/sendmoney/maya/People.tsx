import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { useStackNavigation } from '@/core/navigation/hooks';
import type { RemittanceClient } from '@/shared/remittance/clients';
import { PersonPicker, SectionTitle } from '@/shared/remittance/PersonPicker';
import { SearchRow } from '@/shared/remittance/SearchRow';
import { usePersonSearch } from '@/shared/remittance/usePersonSearch';
import { ClientRecord } from '../ClientRecord';
import { requests } from './requests';
import { type MayaParties, type MayaSender, nameOf } from './rules';

export const partner = 'CorvanePay to Maya';

const picker = { title: partner, logo: 'paymaya' } as const;

export function SenderSearch() {
  const { navigate, popTo } = useStackNavigation<'SendMoneyNavigator'>();
  const form = useForm([{ key: 'name', label: 'Search Sender' }]);
  const search = usePersonSearch(
    requests.corvaneToMayaSearchClient,
    ({ data }) => data?.data?.smartpaymayaCustomerSenders?.rows,
  );

  function register() {
    form.reset();
    search.clear();
    navigate('MayaSenderForm');
  }

  return (
    <PersonPicker
      {...picker}
      search={search}
      resultsTitle="Sender Search Result"
      link={{ label: 'New Sender >', onPress: register }}
      row={(one) => ({
        title: nameOf(one),
        rightText: one.mobileNumber ?? '',
        detail: one.occupation ?? '',
      })}
      idOf={({ customerId }) => customerId}
      missingMessage="Please Select Sender"
      onNext={(sender) => navigate('MayaBeneficiaryDetails', { sender })}
      onCancel={() => popTo('SendMoney')}
    >
      <SectionTitle
        link={{ label: 'Check Transaction Status >', onPress: () => navigate('CheckStatus') }}
      />
      <SearchRow form={form} onSearch={({ name }) => search.find({ option: '0', name })} />
    </PersonPicker>
  );
}

export function BeneficiarySearch({ sender }: Pick<MayaParties, 'sender'>) {
  const { navigate, popTo } = useStackNavigation<'SendMoneyNavigator'>();
  const form = useForm([{ key: 'name', label: 'Search Beneficiary' }]);
  const search = usePersonSearch(
    requests.corvaneToMayaSearchClient,
    ({ data }) => data?.data?.smartpaymayaCustomerBeneficiaries?.rows,
  );

  function register() {
    form.reset();
    search.clear();
    navigate('MayaBeneficiaryForm');
  }

  return (
    <PersonPicker
      {...picker}
      search={search}
      resultsTitle="Beneficiary Search Result"
      titleBeforeSearch="Showing most recent records"
      link={{ label: 'New Beneficiary >', onPress: register }}
      row={(one) => ({ title: nameOf(one) })}
      idOf={({ beneficiaryId }) => beneficiaryId}
      missingMessage="Please Select Beneficiary"
      onNext={(beneficiary) => navigate('MayaSenderID', { sender, beneficiary })}
      onCancel={() => popTo('CorvanePayToMaya')}
    >
      <DetailRows rows={[['Sender Name', nameOf(sender)]]} />
      <SectionTitle text="Select Beneficiary" />
      <SearchRow form={form} onSearch={({ name }) => search.find({ option: '1', name })} />
    </PersonPicker>
  );
}

/** Nothing opens this page or `BeneficiaryRecord` yet. */
export function SenderRecord({
  sender,
  form = true,
}: {
  sender?: RemittanceClient;
  form?: boolean;
}) {
  const { navigate } = useStackNavigation<'SendMoneyNavigator'>();
  const toSearch = () => navigate('CorvanePayToMaya');
  return (
    <ClientRecord
      partner={partner}
      party="Sender"
      client={sender}
      onContinue={form ? toSearch : undefined}
    />
  );
}

type RecordProps = {
  beneficiary?: RemittanceClient;
  beneficiaryForm?: boolean;
  service?: string;
  sender?: MayaSender;
};

export function BeneficiaryRecord(props: RecordProps) {
  const { beneficiary, beneficiaryForm = true, service, sender = {} } = props;
  const { navigate } = useStackNavigation<'SendMoneyNavigator'>();
  const toSearch = () => navigate('MayaBeneficiaryDetails', { sender });
  return (
    <ClientRecord
      partner={service === 'ctb' ? 'Credit To Bank' : 'Corvane Padala'}
      party="Beneficiary"
      client={beneficiary}
      onContinue={beneficiaryForm ? toSearch : undefined}
    />
  );
}
