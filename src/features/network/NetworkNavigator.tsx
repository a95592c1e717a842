import { TileMenu } from '@/components/menu/TileMenu';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { defineStack } from '@/components/page/stack';
import { NetworkServices } from '@/core/serviceCatalogue';
import { NetworkDashboard } from './dashboard/NetworkDashboard';
import { NetworkInfo } from './dashboard/NetworkInfo';
import { NetworkIncome } from './income/NetworkIncome';
import { Referrals } from './Referrals';
import { CodeDetails, RetailerCode } from './RetailerCodes';
import { Report, ReportMenu } from './reports/Report';
import type { ReportGroup } from './reports/rules';
import { SuccessAddMember } from './tree/AddMember';
import { Genealogy } from './tree/Genealogy';
import { Products } from './vouchers/Products';
import { SuccessVoucher } from './vouchers/SuccessVoucher';
import { Vouchers } from './vouchers/Vouchers';

const Network = () => (
  <ScreenLayout>
    <TileMenu entries={NetworkServices} />
  </ScreenLayout>
);

const report = <Menu extends string, Name extends ReportGroup>(
  menu: Menu,
  group: Name,
  title: string,
) =>
  [
    { name: menu, title, params: { group }, screen: ReportMenu },
    { name: group, title, params: { group }, screen: Report },
  ] as const;

export default defineStack([
  { name: 'Network', hub: true, title: 'Network', screen: Network },
  { name: 'NetworkDashboard', title: 'Network', screen: NetworkDashboard },
  { name: 'NetworkInfo', title: 'Network', header: 'none', screen: NetworkInfo },
  { name: 'Genealogy', title: 'Network', screen: Genealogy },
  ...report('NetworkReport', 'NetworkItems', 'Network Report'),
  ...report('EarningsReport', 'EarningsItem', 'My Earnings Report'),
  ...report('MyPoints', 'MyPointsItem', 'My Points'),
  ...report('TransactionReport', 'TransactionItem', 'My Transaction'),
  { name: 'RetailerCode', title: 'RetailerCode', screen: RetailerCode },
  { name: 'RetailerCodeDetails', title: 'RetailerCodeDetails', screen: CodeDetails },
  { name: 'NetworkIncome', title: 'Network Income', screen: NetworkIncome },
  { name: 'NetworkReferrals', title: 'Network', screen: Referrals },
  { name: 'SuccessAddMember', header: 'none', screen: SuccessAddMember },
  { name: 'MyVouchers', hub: true, title: 'My Vouchers', screen: Vouchers },
  { name: 'Products', title: 'Claim Voucher', screen: Products },
  { name: 'SuccessVoucher', header: 'none', screen: SuccessVoucher },
]);
