import { defineStack } from '@/components/page/stack';
import { ReceiptScreen } from '@/components/payment/Receipt';
import { Dashboard } from './Dashboard';
import { PortfolioMenu } from './PortfolioMenu';
import { Payout } from './plans/Payout';
import { PlanScreen } from './plans/PlanScreen';
import { BidSummary } from './properties/BidSummary';
import { SelectedCurrentProperty, SelectedProperty } from './properties/PropertyDetails';
import { PropertyListing } from './properties/PropertyListing';
import { PropertyStories, ViewImages } from './properties/PropertyViews';

const sefto = { title: 'Portfolio • Sefto', params: { plan: 'Sefto' } } as const;
const ravenholt = { title: 'Portfolio • Ravenholt', params: { plan: 'Ravenholt' } } as const;
const title = 'Ravenholt Property';

export default defineStack([
  { name: 'Portfolio', hub: true, title: 'Portfolio', screen: PortfolioMenu },
  { name: 'Sefto', ...sefto, screen: PlanScreen },
  { name: 'Ravenholt', ...ravenholt, screen: PlanScreen },
  { name: 'SeftoSummary', ...sefto, screen: Payout },
  { name: 'RavenholtPayout', ...ravenholt, screen: Payout },
  { name: 'PortfolioDashboard', title: 'Portfolio • Dashboard', screen: Dashboard },
  { name: 'RavenholtProperty', title, screen: PropertyListing },
  { name: 'SelectedProperty', title, header: 'none', screen: SelectedProperty },
  { name: 'SelectedCurrentProperty', title, header: 'none', screen: SelectedCurrentProperty },
  { name: 'ViewImages', title, header: 'none', screen: ViewImages },
  { name: 'RavenholtPropertySummary', title, screen: BidSummary },
  { name: 'Success', title, header: 'none', screen: ReceiptScreen },
  { name: 'PropertyStories', header: 'none', screen: PropertyStories },
]);
