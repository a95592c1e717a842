/*
 * Maps the route names of the Tolvo cash-out to their screens, in the order a payout passes
 * through them, with customer registration as a side step from the search.
 */
import { ReceiptScreen } from '@/components/payment/Receipt';
import { ChatFloat } from '@/shared/chat/ChatFloat';
import { Reference, Summary } from './CashOut';
import { AccountDetails, CustomerSearch, NewCustomer } from './Customer';

const title = 'Remittance';

/**
 * `as const` keeps each name a literal type instead of a plain `string`.
 */
export const tolvoRoutes = [
  { name: 'TolvoCashOut', title, screen: Reference, overlay: ChatFloat },
  { name: 'TolvoId', title, screen: CustomerSearch },
  { name: 'TolvoAddId', title, screen: NewCustomer },
  { name: 'TolvoAccountDetails', title, screen: AccountDetails },
  { name: 'TolvoFinalSummary', title, screen: Summary },
  { name: 'TolvoCashOutSuccess', header: 'none', screen: ReceiptScreen },
] as const;
