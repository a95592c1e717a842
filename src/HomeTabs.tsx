import { lazyScreen } from '@/core/navigation/lazyScreen';
import { TabsWithDrawer } from '@/core/navigation/TabsWithDrawer';
import { Drawer } from '@/features/home/Drawer';
import { HomeScreen } from '@/features/home/Home';
import { TabBar } from '@/features/home/TabBar';

const tabs = {
  Home: HomeScreen,
  Reports: lazyScreen(() => import('@/features/reports/ReportNavigator')),
  Profile: lazyScreen(() => import('@/features/kyc/KYCNavigator')),
};

export const HomeTabs = () => <TabsWithDrawer Drawer={Drawer} TabBar={TabBar} tabs={tabs} />;
