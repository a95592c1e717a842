import { feature } from '@/core/navigation/feature';
import { TabsWithDrawer } from '@/core/navigation/TabsWithDrawer';
import { Drawer } from '@/features/home/Drawer';
import { HomeScreen } from '@/features/home/Home';
import { TabBar } from '@/features/home/TabBar';

const tabs = {
  Home: HomeScreen,
  Reports: feature(() => import('@/features/reports/ReportNavigator')),
  Profile: feature(() => import('@/features/kyc/KYCNavigator')),
};

/** What a member sees first. */
export const HomeTabs = () => <TabsWithDrawer Drawer={Drawer} TabBar={TabBar} tabs={tabs} />;
