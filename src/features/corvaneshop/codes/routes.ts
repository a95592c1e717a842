import { BuyCodesSummary } from './BuyCodesSummary';
import { PackageDetails } from './PackageDetails';
import { Packages } from './Packages';

export const codeRoutes = [
  { name: 'Packages', title: 'Buy Codes', screen: Packages },
  { name: 'PackageDetails', title: 'Buy Codes', screen: PackageDetails },
  { name: 'TransactionSummary', title: 'Buy Codes', screen: BuyCodesSummary },
] as const;
