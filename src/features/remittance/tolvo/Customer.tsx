import { useForm } from '@/components/form/useForm';
import { RefreshFailed } from '@/components/lists/RefreshFailed';
import { Rows } from '@/components/lists/Rows';
import { Sheet } from '@/components/page/Sheet';
import { useStack, useWhenFocused } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { useNewId } from '@/shared/remittance/approvedId';
import { payoutDesk } from '@/shared/remittance/idDesks';
import { PersonPicker } from '@/shared/remittance/PersonPicker';
import { joinWords } from '@/shared/remittance/people';
import { BackAndOn, RegistrationPage } from '@/shared/remittance/RegistrationPage';
import { SearchRow } from '@/shared/remittance/SearchRow';
import { usePersonSearch } from '@/shared/remittance/usePersonSearch';
import { useRegistered } from '@/shared/remittance/useRegistered';
import type { Transfer } from '@/shared/tolvo/transfer';
import { type Account, type Listed, requests } from './requests';
import { type Customer, customerFields } from './rules';

type WithTransfer = { transactionDetails: Transfer };
export type WithAccount = WithTransfer & { accountDetails: Account };

export function CustomerSearch({ transactionDetails }: WithTransfer) {
  const { navigate } = useStack<'RemittanceNavigator'>();
  const whenShown = useWhenFocused();
  const form = useForm([{ key: 'search', label: 'Search Existing Account' }]);
  const search = usePersonSearch(requests.TolvoSearchAccount, ({ DATA }) => DATA);
  const details = useRequest(requests.TolvoFetchAccountDetails);

  async function open({ id }: Listed) {
    const reply = await details.send({ idID: id });
    if (!reply) return;
    const accountDetails = reply.DATA;
    whenShown(() => navigate('TolvoAccountDetails', { transactionDetails, accountDetails }));
  }

  return (
    <PersonPicker
      title="Account Details"
      logo="tolvo"
      search={search}
      found={recent}
      waiting={recent}
      link={{ label: 'New Account >', onPress: () => navigate('TolvoAddId') }}
      row={({ firstname, lastname, birthdate, number }) => ({
        title: joinWords(firstname, lastname),
        side: birthdate,
        detail: number,
      })}
      idOf={({ id }) => id}
      missing="Please Select Account"
      label="Proceed"
      busy={details.busy}
      onNext={open}
    >
      <SearchRow form={form} onSearch={search.find} />
    </PersonPicker>
  );
}

const recent = 'Showing most recent records';

export function NewCustomer() {
  const { goBack } = useStack();
  const whenShown = useWhenFocused();
  const { types, storePhoto } = useNewId(payoutDesk);
  const form = useForm(customerFields(types.options));
  const add = useRequest(requests.TolvoSubmitId);
  const { tell, notice } = useRegistered(() => whenShown(goBack));

  async function register({ photo, gender, idType, ...typed }: Customer) {
    const picture = await storePhoto(photo);
    if (!picture) return;
    const reply = await add.send({ ...typed, gender: gender[0], idType: idType.id, ...picture });
    if (reply) tell(reply.M || 'The customer is registered.');
  }

  return (
    <RegistrationPage
      title="New Account"
      form={form}
      label="Register"
      onSubmit={register}
      above={<RefreshFailed lists={[types]} />}
    >
      {notice}
    </RegistrationPage>
  );
}

export function AccountDetails({ transactionDetails, accountDetails: account }: WithAccount) {
  const { navigate } = useStack<'RemittanceNavigator'>();
  const proceed = () =>
    navigate('TolvoFinalSummary', { transactionDetails, accountDetails: account });
  return (
    <Sheet title="Account Details" footer={<BackAndOn label="Proceed" onPress={proceed} />}>
      <Rows
        rows={[
          ['First Name', account.fname],
          account.mname !== '' && ['Middle Name', account.mname],
          ['Last Name', account.lname],
          ['Birth Date', account.bdate],
          ['Gender', account.gender === 'M' ? 'MALE' : 'FEMALE'],
          ['Address', account.address],
          ['Country', account.country],
          ['Email Address', account.email],
          ['Mobile Number', account.mobileno, { prefix: '0' }],
        ]}
      />
      <Rows
        title="Additional Information"
        rows={[
          ['Country of Birth', account.country_of_birth],
          ['Nationality', account.nationality],
          ['Relationship to Sender', account.relation_to_sender],
        ]}
      />
    </Sheet>
  );
}
