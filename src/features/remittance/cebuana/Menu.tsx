import { InfoBox } from '@/components/basics/InfoBox';
import { TileMenu } from '@/components/menu/TileMenu';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useQuery } from '@/core/requests/useRequest';
import type { CatalogueEntry } from '@/core/serviceCatalogue';
import { requests } from '../requests';

const reminders = [
  '* All transaction subject to AMLA rules',
  '* Perform KYC of customer',
  '* Check valid ID of customer',
  '* Verify transactions details before payout',
  '* Verify signature of customer on ID and transaction receipt',
  '* Refer to email sent for complete Terms and Conditions',
];

const tiles: CatalogueEntry[] = [
  {
    name: 'Cebuana Reference',
    icon: 'cebuana',
    navigator: 'RemittanceNavigator',
    screen: 'CebuanaReference',
  },
];

export function Menu() {
  // The reply about the user agreement is ignored: the server itself refuses a payout that is not
  // allowed.
  useQuery(requests.CebuanaUserAgreement, { silent: true });
  return (
    <ScreenLayout>
      <InfoBox title="Reminders" logo="wallet_icon">
        {reminders.join('\n')}
      </InfoBox>
      <TileMenu entries={tiles} kind="open" />
    </ScreenLayout>
  );
}
