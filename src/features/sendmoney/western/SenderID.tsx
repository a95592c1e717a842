import { useState } from 'react';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { RefreshFailed } from '@/components/lists/RefreshFailed';
import { Tabs } from '@/components/lists/Tabs';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { showError } from '@/core/errors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { messageOr } from '@/core/text';
import { useIsMounted } from '@/core/useIsMounted';
import { alert } from '@/platform/alert';
import {
  toIdHolder,
  useApprovedIds,
  useClearIfUnavailable,
  useNewId,
} from '@/shared/remittance/approvedId';
import type { Parties } from '@/shared/remittance/ClientParty';
import { useCountries } from '@/shared/remittance/countries';
import { issuingCountryField, payoutIdFields } from '@/shared/remittance/idFields';
import { idRegistered, payoutIdService, sftpSettings } from '@/shared/remittance/idServices';
import { joinTrimmed } from '@/shared/remittance/people';
import { StepButtons } from '../StepButtons';
import type { ChosenId } from './rules';

const tabs = ['Choose ID', 'Upload ID'] as const;

export function SenderID({ sender, beneficiary }: Parties) {
  const { navigate } = useStackNavigation<'SendMoneyNavigator'>();
  const isMounted = useIsMounted();
  const [tab, setTab] = useState<(typeof tabs)[number]>('Choose ID');
  // Remembers the registered ID, so that returning without changes does not register it again.
  const [registered, setRegistered] = useState<{ submitted: string; id: ChosenId }>();
  const countries = useCountries();
  const approved = useApprovedIds(payoutIdService, toIdHolder(sender));
  const { types, register } = useNewId(payoutIdService);

  const { type, number, expiry, photo } = payoutIdFields(types.options);
  const choice = useForm([{ ...type, options: approved.options }]);
  useClearIfUnavailable(choice.values.idType, approved.options, choice.reset);
  const upload = useForm([
    type,
    number,
    expiry,
    issuingCountryField(countries.field.options),
    photo,
  ]);
  useClearIfUnavailable(upload.values.idType, types.options, () =>
    upload.set({ idType: undefined }),
  );

  const proceed = (idTypeSelected: ChosenId) =>
    navigate('AddtionalInformation', { sender, beneficiary, idTypeSelected });

  const choose = () =>
    choice.submit(({ idType: { id, expiry, country } }) =>
      proceed({ ids: id, expire: expiry, country }),
    );

  const add = () =>
    upload.submit(async (values) => {
      const submitted = JSON.stringify(values);
      if (registered?.submitted === submitted) return proceed(registered.id);
      const reply = await register(toIdHolder(sender), values, {
        ...sftpSettings,
        transtype: 'WESTERN UNION',
      });
      if (!reply) return;
      if (!reply.T_DATA?.id) return showError(payoutIdService.register.unknownOutcomeMessage);
      if (!isMounted()) return alert('Information', messageOr(reply.M, idRegistered));
      const id = { ids: reply.T_DATA.id, expire: values.expiry, country: values.country.name };
      setRegistered({ submitted, id });
      proceed(id);
    });

  function open(next: typeof tab) {
    if (next === tab || upload.busy) return;
    setTab(next);
    if (next === 'Upload ID') for (const list of [countries, approved, types]) list.refetch();
  }

  const isChoosing = tab === 'Choose ID';
  return (
    <ScreenLayout
      title={joinTrimmed('Western', sender.fullname, 'ID')}
      busy={isChoosing ? approved.busy : types.busy || countries.busy}
      footer={<StepButtons busy={upload.busy} onPress={isChoosing ? choose : add} />}
    >
      <Tabs tabs={tabs} active={tab} onChange={open} />
      <RefreshFailed lists={isChoosing ? [approved] : [types, countries]} />
      {isChoosing ? <Form key="choice" form={choice} /> : <Form key="upload" form={upload} />}
    </ScreenLayout>
  );
}
