import { ReceiptScreen } from '@/components/payment/Receipt';
import { ChatFloat } from '@/shared/chat/ChatFloat';
import { ForexRates } from './ForexRates';
import { ForexWenzo } from './ForexWenzo';
import { ForexWenzoTransaction } from './ForexWenzoTransaction';
import { FundRequest } from './FundRequest';
import type { FundName } from './funds';
import { WenzoConversion } from './WenzoConversion';

const screensOf = <Name extends FundName>(fund: Name, title: string) =>
  [
    { name: `${fund}Fund`, title, params: { fund }, screen: FundRequest, overlay: ChatFloat },
    { name: `${fund}FundSuccess`, header: 'none', screen: ReceiptScreen },
  ] as const;

const title = 'Forex Corvane Transfer';

export const forexRoutes = [
  { name: 'ForexRates', title: 'Forex Rates', screen: ForexRates, overlay: ChatFloat },
  ...screensOf('Sgd', 'SGD Fund'),
  ...screensOf('Aed', 'AED Fund'),
  ...screensOf('Qatar', 'Qatar Fund'),
  ...screensOf('Hkd', 'HKD Fund'),
  ...screensOf('Myr', 'MYR Fund'),
  { name: 'ForexWenzo', title, screen: ForexWenzo, overlay: ChatFloat },
  { name: 'ForexWenzoTransaction', title, screen: ForexWenzoTransaction },
  { name: 'ForexWenzoSuccess', header: 'none', screen: ReceiptScreen },
  {
    name: 'WenzoConversion',
    title: 'Wenzo Conversion',
    screen: WenzoConversion,
    overlay: ChatFloat,
  },
] as const;
