import { usesStandIn } from '@/core/api/config';
import { feature } from '@/core/navigation/feature';
import type LoginNavigator from '@/features/login/LoginNavigator';

/** For people who build screens and for tests: `corvane.open('Gallery')`. */
const Gallery = feature(() => import('@/features/gallery/Gallery'), 'Gallery');

/** Beside the login, which comes with the app itself. */
export const otherLoggedOut = {
  RegistrationScreen: feature(() => import('@/features/signup/SignupNavigation')),
};

export const loggedIn = {
  TabsWithDrawer: feature(() => import('./HomeTabs'), 'HomeTabs'),
  Validation: feature(() => import('@/features/kyc/Validation')),
  HomeNavigator: feature(() => import('@/features/home/HomeNavigator')),
  KYCNavigator: feature(() => import('@/features/kyc/KYCNavigator')),
  SendMoneyNavigator: feature(() => import('@/features/sendmoney/SendMoneyNavigator')),
  BuyloadNavigator: feature(() => import('@/features/buyload/BuyloadNavigator')),
  CashInNavigator: feature(() => import('@/features/cashin/CashInNavigator')),
  RemittanceNavigator: feature(() => import('@/features/remittance/RemittanceNavigator')),
  WalletNavigator: feature(() => import('@/features/menus/Menus'), 'WalletNavigator'),
  PortfolioNavigator: feature(() => import('@/features/portfolio/PortfolioNavigator')),
  BillsPaymentNavigator: feature(() => import('@/features/paybills/BillsPaymentNavigator')),
  MarketplaceNavigator: feature(() => import('@/features/menus/Menus'), 'MarketplaceNavigator'),
  FranchiseNavigator: feature(() => import('@/features/menus/Menus'), 'FranchiseNavigator'),
  CorvaneShopNavigator: feature(() => import('@/features/corvaneshop/CorvaneShopNavigator')),
  NetworkNavigator: feature(() => import('@/features/network/NetworkNavigator')),
  MembersNavigator: feature(() => import('@/features/members/MembersNavigator')),
  InsuranceNavigator: feature(() => import('@/features/insurance/InsuranceNavigator')),
  FlightsNavigator: feature(() => import('@/features/flights/FlightsNavigator')),
  DomesticNavigator: feature(() => import('@/features/domestic/DomesticNavigator')),
  InternationalNavigator: feature(() => import('@/features/international/InternationalNavigator')),
  PackageToursNavigator: feature(() => import('@/features/menus/Menus'), 'PackageToursNavigator'),
  HotelsNavigator: feature(() => import('@/features/hotels/HotelsNavigator')),
  RiderServicesNavigator: feature(() => import('@/features/riderservices/RiderServicesNavigator')),
  ReportNavigator: feature(() => import('@/features/reports/ReportNavigator')),
  AccountSettingNavigator: feature(
    () => import('@/features/accountsettings/AccountSettingNavigator'),
  ),
  AirBnbNavigator: feature(() => import('@/features/rentals/AirBnbNavigator')),
  HomeRegistrationNavigator: feature(
    () => import('@/features/recruitment/HomeRegistrationNavigator'),
  ),
  HotelNavigator: feature(() => import('@/features/hotel/HotelNavigator')),
  ReferralNavigator: feature(() => import('@/features/recruitment/ReferralNavigator')),
  BankToBankNavigator: feature(() => import('@/features/banktobank/BankToBankNavigator')),
  Hotelsv2Navigator: feature(() => import('@/features/hotelsv2/Hotelsv2Navigator')),
  ...(usesStandIn ? { Gallery } : {}),
};

export const modals = ['Validation'];

type Routes = { LoginScreen: typeof LoginNavigator } & typeof otherLoggedOut & typeof loggedIn;

declare module '@/core/navigation/routeTypes' {
  interface RootRoutes extends Routes {}
}
