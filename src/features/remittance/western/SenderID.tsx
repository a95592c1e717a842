/*
 * Lets the user choose approved IDs of the sender on one tab and upload a new ID on the other.
 * Choosing leads on to the final summary, while uploading registers the ID and ends with a notice
 * that it awaits approval. The upload takes two forms: the kind picked in the first decides the
 * fields of the second. Selections are checked against the current lists, which can change while
 * the page is open.
 */
import { useState } from 'react';
import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { RefreshFailed } from '@/components/lists/RefreshFailed';
import { Tabs } from '@/components/lists/Tabs';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { LeaveButton } from '@/components/payment/Checkout';
import { useStackNavigation } from '@/core/navigation/hooks';
import {
  toIdHolder,
  useApprovedIds,
  useClearIfUnavailable,
  useNewId,
} from '@/shared/remittance/approvedId';
import { useCountries } from '@/shared/remittance/countries';
import { payoutIdService, sftpSettings } from '@/shared/remittance/idServices';
import { SectionTitle } from '@/shared/remittance/PersonPicker';
import { joinWords } from '@/shared/remittance/people';
import { useRegistrationNotice } from '@/shared/remittance/useRegistrationNotice';
import { newIdFields, usable, type WithDetails } from './rules';

const tabs = ['Choose ID', 'Upload ID'] as const;
type Tab = (typeof tabs)[number];

const choice = { kind: 'choice', placeholder: 'Please select ID Type' } as const;

/** Only an approved ID can be used; an ID registered here must be approved first. */
export function SenderID({ sender, beneficiary, transactionDetails }: WithDetails) {
  const { navigate, popTo } = useStackNavigation<'RemittanceNavigator'>();
  const [tab, setTab] = useState<Tab>('Choose ID');
  const countries = useCountries();
  const approved = useApprovedIds(payoutIdService, toIdHolder(sender));
  const { types, register } = useNewId(payoutIdService);

  const primaries = usable(approved.options, 'PRIMARY');
  const secondaries = usable(approved.options, 'SECONDARY');
  const ids = useForm([
    { ...choice, key: 'primary', label: 'Primary ID', options: primaries },
    { ...choice, key: 'secondary', label: 'Secondary ID', options: secondaries, required: false },
  ]);
  // A refreshed list may no longer hold an ID that was selected earlier. Clearing the selection
  // keeps the form from passing on an ID that is not offered any more.
  useClearIfUnavailable(ids.values.primary, primaries, () => ids.set({ primary: undefined }));
  useClearIfUnavailable(ids.values.secondary, secondaries, () => ids.set({ secondary: undefined }));

  // The second ID is optional and defaults to the first: with only A chosen, the summary receives
  // A twice. The default applies to `undefined` alone, which is also what the clearing above sets.
  const proceed = () =>
    ids.submit(({ primary, secondary = primary }) =>
      navigate('WesternUnionPayoutFinalSummary', {
        ...{ sender, beneficiary, transactionDetails },
        idTypeSelected: primary,
        idTypeSelectedSecondary: secondary,
      }),
    );

  const kindForm = useForm([
    { ...choice, key: 'kind', label: 'ID Type', options: ['PRIMARY', 'SECONDARY'] },
  ]);
  // Empty until a kind is picked. On the upload tab the second form and the footer stay hidden
  // until then, so `add` cannot be started without a kind.
  const { kind = '' } = kindForm.values;
  const newId = useForm(
    newIdFields(kind, {
      types: types.options,
      approved: approved.options,
      countries: countries.field.options,
    }),
  );
  useClearIfUnavailable(newId.values.idType, types.options, () => newId.set({ idType: undefined }));

  // Both forms are emptied together because the fields of the second depend on the kind in the
  // first.
  function resetNewId() {
    kindForm.reset();
    newId.reset();
  }

  const { showNotice, noticeDialog } = useRegistrationNotice(resetNewId);
  // A failed registration returns before the notice, and only the notice is given the reset, so
  // the user keeps what was typed and can try again.
  const add = () =>
    newId.submit(async (id) => {
      const more = { ...sftpSettings, transtype: 'WESTERN UNION' };
      if (!(await register(toIdHolder(sender), id, more))) return;
      showNotice(
        `${kind} ID [${id.idType.name}] #${id.idNumber} is still being process for approval!`,
      );
    });

  // Switching is refused during an upload, since it would empty the forms in use. Pressing the
  // active tab does nothing, which protects half-typed input. Opening the upload tab fetches all
  // three lists anew; going back to the choice fetches nothing, and the refresh link there is for
  // that.
  function open(next: Tab) {
    if (next === tab || newId.busy) return;
    setTab(next);
    resetNewId();
    if (next === 'Upload ID') for (const list of [countries, approved, types]) list.refetch();
  }

  const isChoosing = tab === 'Choose ID';
  const footer = (
    <>
      <Button
        label="Next"
        isLoad={newId.busy || approved.busy}
        onPress={isChoosing ? proceed : add}
      />
      <LeaveButton disabled={newId.busy} onPress={() => popTo('Remittance')} />
    </>
  );
  // Both tabs place a `Form` at the same position, so the different keys make React mount a new
  // one on a switch instead of carrying over the state of the other.
  return (
    <ScreenLayout
      title={joinWords('Western', sender.fullname, 'ID')}
      footer={isChoosing || kind ? footer : undefined}
    >
      <Tabs tabs={tabs} active={tab} onChange={open} />
      {isChoosing ? (
        <>
          <SectionTitle link={{ label: 'Refresh ID List', onPress: approved.refetch }} />
          <Form key="ids" form={ids} />
        </>
      ) : (
        <>
          <RefreshFailed lists={[countries, types]} />
          <Form key="kind" form={kindForm} disabled={newId.busy} />
          {kind ? <Form form={newId} /> : null}
        </>
      )}
      {noticeDialog}
    </ScreenLayout>
  );
}
