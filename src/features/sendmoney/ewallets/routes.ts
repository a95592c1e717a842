/*
 * Builds the three routes of each wallet: form, confirmation and receipt. The pages navigate by
 * these names, so both sides must follow the same pattern.
 */
import { ReceiptScreen } from '@/components/payment/Receipt';
import { ChatFloat } from '@/shared/chat/ChatFloat';
import { Confirmation } from './Confirmation';
import { SendToEWallet } from './SendToEWallet';
import type { WalletName } from './wallets';

const screensOf = <Name extends WalletName>(wallet: Name) => {
  const common = { title: wallet, params: { wallet } };
  // `as const` keeps the literal names for typed navigation.
  return [
    { name: `SendTo${wallet}`, ...common, screen: SendToEWallet, overlay: ChatFloat },
    { name: `SendTo${wallet}Confirmation`, ...common, screen: Confirmation },
    { name: `SendTo${wallet}Success`, header: 'none', screen: ReceiptScreen },
  ] as const;
};

export const eWalletRoutes = [...screensOf('GCash'), ...screensOf('PayMaya')] as const;
