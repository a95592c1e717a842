/*
 * Covers the customer step between a checked reference and the final summary. A search lists known
 * customers, opening one fetches the full account, and the details page shows it before passing
 * the transfer and the account on. A new customer is registered on a side page that does not
 * receive the transfer: it goes back when done, and the cash-out continues from the search.
 */
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { RefreshFailed } from '@/components/lists/RefreshFailed';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation, useWhenFocused } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { messageOr } from '@/core/text';
import { useNewId } from '@/shared/remittance/approvedId';
import { payoutIdService } from '@/shared/remittance/idServices';
import { PersonPicker } from '@/shared/remittance/PersonPicker';
import { joinWords } from '@/shared/remittance/people';
import { BackAndOn, RegistrationPage } from '@/shared/remittance/RegistrationPage';
import { SearchRow } from '@/shared/remittance/SearchRow';
import { usePersonSearch } from '@/shared/remittance/usePersonSearch';
import { useRegistrationNotice } from '@/shared/remittance/useRegistrationNotice';
import type { Transfer } from '@/shared/tolvo/transfer';
import { type Account, type CustomerResult, requests } from './requests';
import { type Customer, customerFields } from './rules';

/**
 * The transfer travels from page to page as a navigation parameter, and the account joins it once
 * it has been fetched. A page that drops either one breaks the pages after it.
 */
type WithTransfer = { transactionDetails: Transfer };
export type WithAccount = WithTransfer & { accountDetails: Account };

export function CustomerSearch({ transactionDetails }: WithTransfer) {
  const { navigate } = useStackNavigation<'RemittanceNavigator'>();
  const whenFocused = useWhenFocused();
  const form = useForm([{ key: 'search', label: 'Search Existing Account' }]);
  const search = usePersonSearch(requests.TolvoSearchAccount, ({ DATA }) => DATA);
  const details = useRequest(requests.TolvoFetchAccountDetails);

  // A search result holds just a few optional fields, so the id of the chosen row is used to fetch
  // the full account. The request expects that id under the name `idID`.
  async function open({ id }: CustomerResult) {
    const reply = await details.send({ idID: id });
    // Without a reply there is no account to show, so the user stays on the list and can try
    // again.
    if (!reply) return;
    const accountDetails = reply.DATA;
    // Handed to `whenFocused` instead of run directly, because the reply can arrive after the user
    // has left this page.
    whenFocused(() => navigate('TolvoAccountDetails', { transactionDetails, accountDetails }));
  }

  return (
    <PersonPicker
      title="Account Details"
      logo="tolvo"
      search={search}
      resultsTitle={recent}
      titleBeforeSearch={recent}
      link={{ label: 'New Account >', onPress: () => navigate('TolvoAddId') }}
      row={({ firstname, lastname, birthdate, number }) => ({
        title: joinWords(firstname, lastname),
        rightText: birthdate,
        detail: number,
      })}
      idOf={({ id }) => id}
      missingMessage="Please Select Account"
      label="Proceed"
      busy={details.busy}
      onNext={open}
    >
      <SearchRow form={form} onSearch={search.find} />
    </PersonPicker>
  );
}

/**
 * Serves as the list title both before and after a search. It may stand below the component
 * because it is read only on rendering, when the module has already been evaluated.
 */
const recent = 'Showing most recent records';

export function NewCustomer() {
  const { goBack } = useStackNavigation();
  const whenFocused = useWhenFocused();
  const { types, storePhoto } = useNewId(payoutIdService);
  // The fields are computed on each render, so ID types that arrive after the page has opened
  // still reach `customerFields`.
  const form = useForm(customerFields(types.options));
  const add = useRequest(requests.TolvoSubmitId);
  // Going back is left to the notice instead of following the reply at once, which would take the
  // message away with the page.
  const { showNotice, noticeDialog } = useRegistrationNotice(() => whenFocused(goBack));

  // The photo is stored first, because the registration sends what `storePhoto` returns in place
  // of the photo itself. If storing gives nothing, no customer is submitted. Gender is cut to its
  // first letter, so `Male` goes out as `M`, and the ID type is reduced to its id.
  async function register({ photo, gender, idType, ...values }: Customer) {
    const picture = await storePhoto(photo);
    if (!picture) return;
    const reply = await add.send({ ...values, gender: gender[0], idType: idType.id, ...picture });
    if (reply) showNotice(messageOr(reply.M, 'The customer is registered.'));
  }

  return (
    <RegistrationPage
      title="New Account"
      form={form}
      label="Register"
      onSubmit={register}
      above={<RefreshFailed lists={[types]} />}
    >
      {noticeDialog}
    </RegistrationPage>
  );
}

export function AccountDetails({ transactionDetails, accountDetails: account }: WithAccount) {
  const { navigate } = useStackNavigation<'RemittanceNavigator'>();
  const proceed = () =>
    navigate('TolvoFinalSummary', { transactionDetails, accountDetails: account });
  // The `0` before the mobile number is added for display only. The account goes on unchanged, and
  // the summary puts its own `0` in front when it builds the order.
  return (
    <ScreenLayout title="Account Details" footer={<BackAndOn label="Proceed" onPress={proceed} />}>
      <DetailRows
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
      <DetailRows
        title="Additional Information"
        rows={[
          ['Country of Birth', account.country_of_birth],
          ['Nationality', account.nationality],
          ['Relationship to Sender', account.relation_to_sender],
        ]}
      />
    </ScreenLayout>
  );
}
