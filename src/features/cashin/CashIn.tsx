import { useState } from 'react';
import { Dialog } from '@/components/dialogs/Dialog';
import { RadioGroup } from '@/components/form/RadioGroup';
import { TileMenu } from '@/components/menu/TileMenu';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';
import { CashInServices } from '@/core/serviceCatalogue';
import { Channels, useChannels } from './dragonpay/Channels';
import { logoOf } from './dragonpay/rules';

const cardTypes = { visa_mc: 'Mastercard / Visa', amex_jcb: 'JCB' };
const cardPictures = { visa_mc: ['mastercard', 'visa'], amex_jcb: ['jcb'] } as const;
const cardRoutes = { visa_mc: 'WenzopayGateway', amex_jcb: 'CreditCard' } as const;

export function CashIn() {
  const { navigate } = useStackNavigation<'CashInNavigator'>();
  const { channels, query, qr, openQr } = useChannels();
  const [isCardDialogOpen, setCardDialogOpen] = useState(false);
  const [cardType, setCardType] = useState<keyof typeof cardTypes>('visa_mc');

  const entries = CashInServices.map((entry) => ({
    ...entry,
    category: undefined,
    icon: (entry.name === 'QRPH' && logoOf(qr)) || entry.icon,
  }));

  function openCard() {
    setCardDialogOpen(false);
    navigate(cardRoutes[cardType]);
  }

  return (
    <ScreenLayout busy={query.busy}>
      <TileMenu
        title="Popular Methods"
        entries={entries}
        actions={{ 'Debit/Credit Card': () => setCardDialogOpen(true), QRPH: openQr }}
      />
      <Channels channels={channels} openQr={openQr} />
      <Dialog
        visible={isCardDialogOpen}
        title="Select Card Type"
        message="Choose the type of card you want to use for the transaction."
        onClose={() => setCardDialogOpen(false)}
        buttons={[{ label: 'Continue', primary: true, onPress: openCard }]}
      >
        <RadioGroup
          options={cardTypes}
          pictures={cardPictures}
          value={cardType}
          onChange={setCardType}
        />
      </Dialog>
    </ScreenLayout>
  );
}
