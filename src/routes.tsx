import { usesSandbox } from '@/core/api/config';
import { lazyScreen } from '@/core/navigation/lazyScreen';
import type LoginNavigator from '@/features/login/LoginNavigator';

/**
 * A screen with most shared components, for developers and tests. To open it in the sandbox, log in
 * and call `corvane.open('Gallery')` in the browser's console.
 */
const Gallery = lazyScreen(() => import('@/features/gallery/Gallery'), 'Gallery');

/** The other route before the login, `LoginScreen`, is not loaded lazily. */
export const lazyLoggedOutRoutes = {
  RegistrationScreen: lazyScreen(() => import('@/features/signup/SignupNavigation')),
};

export const loggedInRoutes = {
  TabsWithDrawer: lazyScreen(() => import('./HomeTabs'), 'HomeTabs'),
  Validation: lazyScreen(() => import('@/features/kyc/Validation')),
  HomeNavigator: lazyScreen(() => import('@/features/home/HomeNavigator')),
  KYCNavigator: lazyScreen(() => import('@/features/kyc/KYCNavigator')),
  SendMoneyNavigator: lazyScreen(() => import('@/features/sendmoney/SendMoneyNavigator')),
  BuyloadNavigator: lazyScreen(() => import('@/features/buyload/BuyloadNavigator')),
  CashInNavigator: lazyScreen(() => import('@/features/cashin/CashInNavigator')),
  RemittanceNavigator: lazyScreen(() => import('@/features/remittance/RemittanceNavigator')),
  WalletNavigator: lazyScreen(() => import('@/features/menus/Menus'), 'WalletNavigator'),
  PortfolioNavigator: lazyScreen(() => import('@/features/portfolio/PortfolioNavigator')),
  BillsPaymentNavigator: lazyScreen(() => import('@/features/paybills/BillsPaymentNavigator')),
  MarketplaceNavigator: lazyScreen(() => import('@/features/menus/Menus'), 'MarketplaceNavigator'),
  FranchiseNavigator: lazyScreen(() => import('@/features/menus/Menus'), 'FranchiseNavigator'),
  CorvaneShopNavigator: lazyScreen(() => import('@/features/corvaneshop/CorvaneShopNavigator')),
  NetworkNavigator: lazyScreen(() => import('@/features/network/NetworkNavigator')),
  MembersNavigator: lazyScreen(() => import('@/features/members/MembersNavigator')),
  InsuranceNavigator: lazyScreen(() => import('@/features/insurance/InsuranceNavigator')),
  FlightsNavigator: lazyScreen(() => import('@/features/flights/FlightsNavigator')),
  DomesticNavigator: lazyScreen(() => import('@/features/domestic/DomesticNavigator')),
  InternationalNavigator: lazyScreen(
    () => import('@/features/international/InternationalNavigator'),
  ),
  PackageToursNavigator: lazyScreen(
    () => import('@/features/menus/Menus'),
    'PackageToursNavigator',
  ),
  HotelsNavigator: lazyScreen(() => import('@/features/hotels/HotelsNavigator')),
  RiderServicesNavigator: lazyScreen(
    () => import('@/features/riderservices/RiderServicesNavigator'),
  ),
  ReportNavigator: lazyScreen(() => import('@/features/reports/ReportNavigator')),
  AccountSettingNavigator: lazyScreen(
    () => import('@/features/accountsettings/AccountSettingNavigator'),
  ),
  AirBnbNavigator: lazyScreen(() => import('@/features/rentals/AirBnbNavigator')),
  HomeRegistrationNavigator: lazyScreen(
    () => import('@/features/recruitment/HomeRegistrationNavigator'),
  ),
  HotelNavigator: lazyScreen(() => import('@/features/hotel/HotelNavigator')),
  ReferralNavigator: lazyScreen(() => import('@/features/recruitment/ReferralNavigator')),
  BankToBankNavigator: lazyScreen(() => import('@/features/banktobank/BankToBankNavigator')),
  Hotelsv2Navigator: lazyScreen(() => import('@/features/hotelsv2/Hotelsv2Navigator')),
  ...(usesSandbox ? { Gallery } : {}),
};

export const modals = ['Validation'];

type Routes = { LoginScreen: typeof LoginNavigator } & typeof lazyLoggedOutRoutes &
  typeof loggedInRoutes;

declare module '@/core/navigation/routeTypes' {
  interface RootRoutes extends Routes {}
}
