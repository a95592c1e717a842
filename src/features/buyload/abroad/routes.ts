import { ReceiptScreen } from '@/components/payment/Receipt';
import { ChatFloat } from '@/shared/chat/ChatFloat';
import { CountryAndNumber } from './CountryAndNumber';
import { DingSummary, PlanCodes, Provider } from './Ding';
import { Myr, MyrProducts, MyrSummary } from './Myr';
import type { MarketName } from './markets';
import { NpnLoadCategory, NpnPlanCodes, NpnSummary } from './Npn';
import { VoucherPlans, VoucherSummary } from './Vouchers';

const title = 'Buy Load';
const receipt = { header: 'none', screen: ReceiptScreen } as const;
const numberForm = { title, screen: CountryAndNumber, overlay: ChatFloat } as const;

const screensOf = <Name extends MarketName>(market: Name) =>
  [
    { name: market, title: market, params: { market }, screen: VoucherPlans, overlay: ChatFloat },
    { name: `${market}Summary`, title: market, params: { market }, screen: VoucherSummary },
    { name: `${market}Complete`, ...receipt },
  ] as const;

export const abroadRoutes = [
  ...screensOf('Etisalat'),
  ...screensOf('UAE'),
  ...screensOf('QATAR'),
  ...screensOf('SGD'),
  ...screensOf('HKD'),

  { name: 'Ding', params: { aggregator: 'Ding' }, ...numberForm },
  { name: 'Provider', title, screen: Provider },
  { name: 'PlanCodes', title, screen: PlanCodes },
  { name: 'DingSummary', title, screen: DingSummary },
  { name: 'DingSuccess', ...receipt },

  { name: 'Npn', params: { aggregator: 'Npn' }, ...numberForm },
  { name: 'NpnLoadCategory', title, screen: NpnLoadCategory },
  { name: 'NpnPlanCodes', title, screen: NpnPlanCodes },
  { name: 'NpnSummary', title, screen: NpnSummary },
  { name: 'NpnSuccess', ...receipt },

  { name: 'Myr', title, screen: Myr, overlay: ChatFloat },
  { name: 'MyrProducts', title, screen: MyrProducts },
  { name: 'MyrSummary', title, screen: MyrSummary },
  { name: 'MyrSuccess', ...receipt },
] as const;
