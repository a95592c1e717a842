import { useEffect, useState } from 'react';
import { List } from '@/components/lists/List';
import { Tabs } from '@/components/lists/Tabs';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { showError } from '@/core/errors';
import { useQuery } from '@/core/requests/useRequest';
import { type Referral, requests } from './requests';

const tabs = ['My Direct Referrals', 'My Indirect Referrals'];

/** `type` is the index of the tab that is open at first. */
export function Referrals({ type = 0 }: { type?: number }) {
  const [tab, setTab] = useState(type);
  const [chosen, choose] = useState<Referral>();
  return (
    <ScreenLayout scroll={false}>
      <Tabs tabs={tabs} active={tabs[tab]} onChange={(_, index) => setTab(index)} />
      <ReferralsTab
        key={tab}
        request={tab === 0 ? requests.DirectReferrals : requests.IndirectReferrals}
        chosen={chosen}
        onChoose={choose}
      />
    </ScreenLayout>
  );
}

type TabProps = {
  request: typeof requests.DirectReferrals;
  chosen?: Referral;
  onChoose: (referral: Referral) => void;
};

const idOf = (referral: Referral) => referral.id || referral.regcode || referral;

function ReferralsTab({ request, chosen, onChoose }: TabProps) {
  const referrals = useQuery(request, { silent: true });
  const { error } = referrals;
  const isSessionExpired = error?.code === 'E_UNAUTHORIZED';
  useEffect(() => {
    if (isSessionExpired) showError(error);
  }, [isSessionExpired, error]);

  return (
    <List
      items={recordsIn(referrals.reply?.directReferral)}
      renderRow={({ fullname = '', regcode = '', entry_date = '' }) => ({
        title: fullname,
        detail: `Regcode: ${regcode}\nEntry Date: ${entry_date}`,
      })}
      isSelected={(referral) => chosen !== undefined && idOf(referral) === idOf(chosen)}
      onPress={onChoose}
      query={{ ...referrals, silent: !isSessionExpired }}
      empty="No match found"
    />
  );
}
