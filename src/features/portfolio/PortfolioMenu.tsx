import { useState } from 'react';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Dialog } from '@/components/dialogs/Dialog';
import { TileMenu } from '@/components/menu/TileMenu';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { PortfolioServices } from '@/core/serviceCatalogue';
import { mayBid } from './properties/records';
import { requests } from './requests';

export function PortfolioMenu() {
  const { navigate } = useStackNavigation<'PortfolioNavigator'>();
  const wallet = useRequest(requests.RavenholtPropertyGetWallet);
  const [isBalanceLow, setBalanceLow] = useState(false);

  async function openProperties() {
    const reply = await wallet.send();
    if (!reply) return;
    if (mayBid(reply.data)) navigate('RavenholtProperty', { walletData: reply.data });
    else setBalanceLow(true);
  }

  function topUp() {
    setBalanceLow(false);
    navigate('Ravenholt');
  }

  return (
    <ScreenLayout busy={wallet.busy}>
      <TileMenu entries={PortfolioServices} actions={{ 'Ravenholt Property': openProperties }} />
      <Dialog
        visible={isBalanceLow}
        title="Uh oh! You don’t have enough balance."
        onClose={() => setBalanceLow(false)}
        buttons={[{ label: 'Top-up', primary: true, onPress: topUp }]}
      >
        <Picture name="alerticon" width="100%" height={88} />
        <Txt center>You need Php 50,000.00 or more in Ravenholt to view Ravenholt Property</Txt>
      </Dialog>
    </ScreenLayout>
  );
}
