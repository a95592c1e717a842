import { ApiConfig } from './api/config';
import { groupBy } from './groupBy';
import type { PictureName, PictureNameOrUrl } from './images';
import type { NavigatorName, RouteIn } from './navigation/routeTypes';

/** Without `screen`, the page that shows the tile handles the press. */
type Target<Name extends NavigatorName> = {
  navigator: Name;
  screen?: RouteIn<Name>;
  params?: Record<string, unknown>;
};

/** One service: a tile in a menu, an entry in the search, or both. */
export type CatalogueEntry = Tile &
  (
    | { [Name in NavigatorName]: Target<Name> }[NavigatorName]
    | { navigator?: undefined; screen?: undefined; params?: undefined }
  );

type Tile = {
  /** `accessLevel.ts` and some menus find the service by this name. */
  name: string;
  /** Replaces the name on the tile. */
  label?: string;
  icon: PictureNameOrUrl;
  fallback?: PictureName;
  /** The heading above the entry, in a menu or in the search. */
  category?: string;
  /** Another service that the account also needs access to, for entries in the search. */
  parentService?: string;
};

export type CatalogueSection = { title: string; data: CatalogueEntry[] };

const withCategory = <const Entry extends object>(category: string, entries: readonly Entry[]) =>
  entries.map((entry) => ({ category, ...entry }));

export const withNavigator = <Name extends NavigatorName>(
  navigator: Name,
  entries: readonly (Tile & Omit<Target<Name>, 'navigator'>)[],
) => entries.map((entry) => ({ navigator, ...entry })) as CatalogueEntry[];

export const sectionsOf = (
  entries: readonly CatalogueEntry[],
  withoutCategory = '',
): CatalogueSection[] =>
  groupBy(entries, ({ category = withoutCategory }) => category).map(({ title, items }) => ({
    title,
    data: items,
  }));

/** Sections of the home screen. The drawer must list the same titles. */
export const DefaultService: CatalogueSection[] = [
  {
    title: 'CorvanePay',
    data: [
      { name: 'Cash In', icon: 'cashin', navigator: 'CashInNavigator', screen: 'CashIn' },
      { name: 'Send Money', icon: 'send', navigator: 'SendMoneyNavigator', screen: 'SendMoney' },
      { name: 'Buy Load', icon: 'mobile', navigator: 'BuyloadNavigator', screen: 'BuyLoad' },
      { name: 'Bills', icon: 'bills', navigator: 'BillsPaymentNavigator', screen: 'Bills' },
      {
        name: 'Remittance',
        icon: 'remittance',
        navigator: 'RemittanceNavigator',
        screen: 'Remittance',
      },
      {
        name: 'Portfolio',
        icon: 'portfolio',
        navigator: 'PortfolioNavigator',
        screen: 'Portfolio',
      },
      {
        name: 'Insurance',
        icon: 'insurance',
        navigator: 'InsuranceNavigator',
        screen: 'Insurance',
      },
    ],
  },
  {
    title: 'Velmora',
    data: [
      { name: 'Network', icon: 'network', navigator: 'NetworkNavigator', screen: 'Network' },
      { name: 'Members', icon: 'members', navigator: 'MembersNavigator', screen: 'Members' },
      { name: 'Flights', icon: 'flights', navigator: 'FlightsNavigator', screen: 'Flight' },
      { name: 'Domestic', icon: 'ticketing', navigator: 'DomesticNavigator', screen: 'Domestic' },
      { name: 'Hotel', icon: 'hotel', navigator: 'HotelNavigator', screen: 'Hotel' },
      { name: 'Need Help?', icon: 'help_icon' },
    ],
  },
  {
    title: 'Marketplace',
    data: withNavigator('CorvaneShopNavigator', [
      { name: 'Corvane Shop', icon: 'corvaneshop', screen: 'Shop' },
      { name: 'Buy Codes', icon: 'buycodes', screen: 'Packages' },
    ]),
  },
  {
    title: 'Tolvo',
    data: withNavigator('RiderServicesNavigator', [
      { name: 'Courier', icon: 'courier', screen: 'Courier' },
      { name: 'Courier History', icon: 'history', screen: 'History' },
    ]),
  },
];

export const CashInServices = withNavigator(
  'CashInNavigator',
  withCategory('Cash In', [
    { name: 'Online Banking', icon: 'banktransfer', screen: 'BankTransfer' },
    { name: 'E-wallet', icon: 'wallet', screen: 'PaynamicsWallet' },
    { name: 'Debit/Credit Card', icon: 'creditcard' },
    { name: 'QRPH', icon: 'remittance' },
    { name: 'Recent Transaction', icon: 'quotareport', screen: 'RecentTransaction' },
  ]),
);

export const EWalletServices = ['Gcash', 'Maya', 'ShopeePay', 'GrabPay', 'Coins'];

export const SendMoneyServices = [
  ...withNavigator('SendMoneyNavigator', [
    { name: 'Send to CorvanePay', icon: 'kzr', screen: 'SendToCorvanePay' },
    { name: 'GCash', icon: 'gcash', screen: 'SendToGCash' },
    { name: 'PayMaya', icon: 'paymaya', screen: 'SendToPayMaya' },
    { name: 'CorvanePay to Maya', icon: 'paymaya', screen: 'CorvanePayToMaya' },
    { name: 'CorvanePay Padala', icon: 'kzr', screen: 'WenzopadalaSenderDetails' },
    { name: 'Cebuana', icon: 'cebuana', screen: 'WenzoToCebuana' },
    { name: 'Western Union', icon: 'western', screen: 'WesternUnion' },
    { name: 'Credit to Bank', icon: 'bank', screen: 'CreditToBank' },
  ]),
  ...withNavigator('BankToBankNavigator', [
    { name: 'Cash Out', icon: 'bank', screen: 'CashOut' },
    { name: 'Credit To Bank', icon: 'bank', screen: 'CashOut' },
  ]),
  ...withNavigator('SendMoneyNavigator', [
    { name: 'Convert to Load Fund', icon: 'convert', screen: 'ConvertToLoadWallet' },
    { name: 'Tolvo Cash-In', icon: 'tolvo', screen: 'TolvoCashIn' },
    { name: 'Wenzo Conversion', icon: 'convert', screen: 'WenzoConversion' },
    { name: 'Forex Rates', icon: 'forex', screen: 'ForexRates' },
    { name: 'Forex Corvane Transfer', icon: 'send', screen: 'ForexWenzo' },
    { name: 'SGD Fund', icon: 'send', screen: 'SgdFund' },
    { name: 'Qatar Fund', icon: 'send', screen: 'QatarFund' },
    { name: 'HKD Fund', icon: 'send', screen: 'HkdFund' },
    { name: 'MYR Fund', icon: 'send', screen: 'MyrFund' },
  ]),
];

export const BuyloadServices = withNavigator('BuyloadNavigator', [
  ...withCategory('Local', [
    { name: 'Regular Load', icon: 'mobile', screen: 'Regular' },
    { name: 'Special', icon: 'mobile', screen: 'Special' },
    { name: 'Prepaid', icon: 'mobile', screen: 'Prepaid' },
  ]),
  ...withCategory('International', [
    { name: 'Etisalat', icon: 'international', screen: 'Etisalat' },
    { name: 'UAE', icon: 'international', screen: 'UAE' },
    { name: 'QATAR', icon: 'international', screen: 'QATAR' },
    { name: 'SGD', icon: 'international', screen: 'SGD' },
    { name: 'HKD', icon: 'international', screen: 'HKD' },
    { name: 'International/UAE', icon: 'ding', screen: 'Ding' },
    { name: 'International/SGD', icon: 'ding', screen: 'Npn' },
    { name: 'International/MYR', icon: 'ding', screen: 'Myr' },
  ]),
]);

export const RemittanceServices = withNavigator('RemittanceNavigator', [
  { name: 'Corvane Padala', icon: 'kzr', screen: 'CorvanePayPadalaPayout' },
  { name: 'Cebuana', icon: 'cebuana', screen: 'Cebuana' },
  { name: 'Western Union', icon: 'western', screen: 'WesternUnionPayout' },
  { name: 'IRemit', icon: 'iremit', screen: 'IRemit' },
  { name: 'Tolvo Cash-Out', icon: 'tolvo', screen: 'TolvoCashOut' },
  { name: 'Credit to Bank', icon: 'wallet', screen: 'XenditCashout' },
]);

export const PortfolioServices = withNavigator('PortfolioNavigator', [
  { name: 'Sefto', icon: 'portfolio', screen: 'Sefto', params: { title: 'Sefto' } },
  { name: 'Ravenholt', icon: 'portfolio', screen: 'Ravenholt' },
  { name: 'Ravenholt Property', icon: 'portfolio' },
  { name: 'Dashboard', icon: 'portfolio_dashboard', screen: 'PortfolioDashboard' },
]);

export const NetworkServices = withNavigator('NetworkNavigator', [
  { name: 'Network Dashboard', icon: 'summary', screen: 'NetworkDashboard' },
  { name: 'Genealogy', icon: 'genealogy', screen: 'Genealogy' },
  { name: 'Network Income', icon: 'networkincome', screen: 'NetworkIncome' },
  { name: 'My Points', icon: 'mypoints', screen: 'MyPoints', params: { title: 'My Points' } },
  { name: 'My Transaction', icon: 'history', screen: 'TransactionReport' },
  {
    name: 'My Direct Referrals',
    icon: 'directreferrals',
    screen: 'NetworkReferrals',
    params: { type: 0 },
  },
  {
    name: 'My Indirect Referrals',
    icon: 'indirectreferrals',
    screen: 'NetworkReferrals',
    params: { type: 1 },
  },
  { name: 'My Network Reports', icon: 'quotareport', screen: 'NetworkReport' },
  { name: 'My Earnings Reports', icon: 'sales', screen: 'EarningsReport' },
  { name: 'My Vouchers', icon: 'reward', screen: 'MyVouchers' },
]);

export const MembersServices = withNavigator('MembersNavigator', [
  { name: 'Chat', icon: 'chat', screen: 'Chat', params: { title: 'Chat' } },
]);

export const CorvaneShopServices = withNavigator('CorvaneShopNavigator', [
  {
    name: 'MLM Product Selling',
    icon: 'corvaneshop',
    screen: 'MLMShop',
    params: { title: 'MLM Product Selling' },
  },
  { name: 'Buy Codes', icon: 'buycodes', screen: 'Packages', params: { title: 'Buy Codes' } },
]);

/** The menu of "MLM Product Selling", which checks no access flags. */
export const MLMShopServices = withNavigator('CorvaneShopNavigator', [
  { name: 'Shop', icon: 'corvaneshop', screen: 'Shop' },
  { name: 'My Purchases', icon: 'quotareport', screen: 'MyPurchases' },
  { name: 'Transaction Reports', icon: 'quotareport', screen: 'TransactionReports' },
]);

export const InsuranceServices = withNavigator('InsuranceNavigator', [
  { name: 'Personal Accident', icon: 'personal' },
  { name: 'CTPL Insurance', label: 'CTPL', icon: 'compulsory' },
  { name: 'Prepaid Health', icon: 'prepaidhealth' },
]);

/** The providers of an insurance service, by the service's name. */
export const InsuranceDataServices = [
  {
    name: 'Personal Accident',
    data: withNavigator('InsuranceNavigator', [
      { name: 'FPG', icon: 'fpgicon', screen: 'FPGPAI', params: { title: 'Personal Accident' } },
      { name: 'Malayan', icon: 'malayanicon' },
      { name: 'Malayan V2', icon: 'malayanicon2', screen: 'Malayanv2' },
    ]),
  },
  {
    name: 'Prepaid Health',
    data: withNavigator('InsuranceNavigator', [
      {
        name: 'Maxicare',
        icon: 'maxicareicon',
        screen: 'Maxicare',
        params: { title: 'Prepaid Health' },
      },
    ]),
  },
];

export const FlightServices = withNavigator('FlightsNavigator', [
  { name: 'Search Flight', icon: 'flights', screen: 'FlightBooking' },
  { name: 'Markup', icon: 'amount', screen: 'Markup' },
  { name: 'Issue Ticket', icon: 'ticketing', screen: 'BookingTransactions' },
]);

export const DomesticServices = withNavigator('DomesticNavigator', [
  { name: 'Search Flight', icon: 'flights', screen: 'SearchFlight' },
  { name: 'Markup', icon: 'amount', screen: 'Markup' },
  { name: 'Issue Ticket', icon: 'ticketing', screen: 'DomesticIssueTicket' },
]);

export const InternationalServices = withNavigator('InternationalNavigator', [
  { name: 'Book Flight', icon: 'flights', screen: 'BookFlight' },
  { name: 'Markup', icon: 'amount', screen: 'Markup' },
  { name: 'Issue Ticket', icon: 'ticketing', screen: 'InternationalIssueTicket' },
]);

/** The menu of the home rentals, which checks no access flags. */
export const HotelsServices = withNavigator('AirBnbNavigator', [
  { name: 'Booking', icon: 'booking' },
  { name: 'Owner', icon: 'hoteldashboard' },
  { name: 'History', icon: 'history', screen: 'History' },
]);

/** Prepares a menu's entries for the search, which also checks access to the menu itself. */
const withParentService = (parentService: string, entries: CatalogueEntry[]) =>
  entries
    .filter(({ screen }) => screen)
    .map((entry): CatalogueEntry => ({ ...entry, category: parentService, parentService }));

const aedFund: CatalogueEntry = {
  name: 'AED Fund',
  category: 'Send Money',
  icon: 'wallet',
  navigator: 'SendMoneyNavigator',
  screen: 'AedFund',
  parentService: 'Send Money',
};

const searchOnlyServices: CatalogueEntry[] = [
  {
    name: 'Bank to Bank',
    category: 'Send Money',
    icon: 'bank',
    navigator: 'BankToBankNavigator',
    screen: 'BankToBank',
    parentService: 'Send Money',
  },
  ...(ApiConfig.aedFundMethod ? [aedFund] : []),
  {
    name: 'Cebuana',
    category: 'Proof of Disbursement',
    icon: 'cebuana',
    navigator: 'RemittanceNavigator',
    screen: 'CebuanaPod',
  },
  {
    name: 'Book Flight',
    category: 'International Flights',
    icon: 'flights',
    navigator: 'InternationalNavigator',
    screen: 'International',
  },
  {
    name: 'Hotel',
    category: 'Hotels Online',
    icon: 'hotel',
    navigator: 'Hotelsv2Navigator',
    screen: 'SearchAvailability',
  },
  {
    name: 'Hotel',
    category: 'Partner Hotels',
    icon: 'hotel',
    navigator: 'HotelNavigator',
    screen: 'HotelBooking',
  },
  {
    name: 'Hotel',
    category: 'Partner Hotel Bookings',
    icon: 'booking',
    navigator: 'HotelNavigator',
    screen: 'HotelTransactions',
  },
  {
    name: 'AirBNB',
    category: 'Home Rentals',
    icon: 'hotel',
    navigator: 'AirBnbNavigator',
    screen: 'AirBnb',
  },
  {
    name: 'Rider Services',
    category: 'Rider Services',
    icon: 'courier',
    navigator: 'RiderServicesNavigator',
    screen: 'RiderServices',
    parentService: 'Courier',
  },
  {
    name: 'Rider Services',
    category: 'Pabili',
    icon: 'pabili',
    navigator: 'RiderServicesNavigator',
    screen: 'Pabili',
    parentService: 'Courier',
  },
  {
    name: 'Shop',
    category: 'Corvane Shop',
    icon: 'corvaneshop',
    navigator: 'CorvaneShopNavigator',
    screen: 'CorvaneShop',
    parentService: 'Corvane Shop',
  },
];

/** Everything that the search finds, except billers. */
export const SearchableServices: CatalogueEntry[] = [
  ...DefaultService.flatMap(({ title, data }) => withCategory(title, data)),
  ...withParentService('Cash In', CashInServices),
  ...withParentService('Send Money', SendMoneyServices),
  ...withParentService('Buy Load', BuyloadServices),
  ...withParentService('Remittance', RemittanceServices),
  ...withParentService('Portfolio', PortfolioServices),
  ...withParentService('Network', NetworkServices),
  ...searchOnlyServices,
  {
    name: 'Market Place',
    category: 'Corvane Shop',
    parentService: 'Corvane Shop',
    icon: 'marketplaceicon',
    navigator: 'CorvaneShopNavigator',
    screen: 'MarketPlace',
    params: { title: 'Market Place' },
  },
];

/** All entries in this file. Some features define more tiles for menus of their own. */
export const allServices: CatalogueEntry[] = [
  ...SearchableServices,
  ...CashInServices,
  ...PortfolioServices,
  ...MembersServices,
  ...CorvaneShopServices,
  ...MLMShopServices,
  ...InsuranceServices,
  ...InsuranceDataServices.flatMap(({ data }) => data),
  ...FlightServices,
  ...DomesticServices,
  ...InternationalServices,
  ...HotelsServices,
];
