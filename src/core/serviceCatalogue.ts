import { ApiConfig } from './api/config';
import { groupsOf } from './groups';
import type { PictureName } from './images';

/** One service: a tile of a menu, and something that the search finds. */
export type CatalogueEntry = {
  /** What `AccessLevel` and a menu's own actions go by; compared exactly. */
  name: string;
  /** Stands on the tile in place of the name. */
  label?: string;
  icon: PictureName | `http${string}`;
  /** Shows when the icon's address gives no picture. */
  otherwise?: PictureName;
  /** The heading under which a menu or the search shows it. */
  category?: string;
  /** The service whose tile leads there: without access to it, this one is closed, too. */
  hub?: string;
  /** Where a press leads. Without a screen whoever shows the tile brings the action. */
  navigator?: string;
  screen?: string;
  params?: Record<string, unknown>;
};

export type CatalogueSection = { title: string; data: CatalogueEntry[] };

/** Entries that share a stack or a heading. */
const each = (common: Partial<CatalogueEntry>, entries: CatalogueEntry[]): CatalogueEntry[] =>
  entries.map((entry) => ({ ...common, ...entry }));

/** Entries under their categories. */
export const sectionsOf = (
  entries: readonly CatalogueEntry[],
  withoutCategory = '',
): CatalogueSection[] =>
  groupsOf(entries, ({ category = withoutCategory }) => category).map(({ title, items }) => ({
    title,
    data: items,
  }));

/** The home screen. The drawer finds a section by its title. */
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
    data: each({ navigator: 'CorvaneShopNavigator' }, [
      { name: 'Corvane Shop', icon: 'corvaneshop', screen: 'Shop' },
      { name: 'Buy Codes', icon: 'buycodes', screen: 'Packages' },
    ]),
  },
  {
    title: 'Tolvo',
    data: each({ navigator: 'RiderServicesNavigator' }, [
      { name: 'Courier', icon: 'courier', screen: 'Courier' },
      { name: 'Courier History', icon: 'history', screen: 'History' },
    ]),
  },
];

export const CashInServices = each({ navigator: 'CashInNavigator', category: 'Cash In' }, [
  { name: 'Online Banking', icon: 'banktransfer', screen: 'BankTransfer' },
  { name: 'E-wallet', icon: 'wallet', screen: 'PaynamicsWallet' },
  { name: 'Debit/Credit Card', icon: 'creditcard' },
  { name: 'QRPH', icon: 'remittance' },
  { name: 'Recent Transaction', icon: 'quotareport', screen: 'RecentTransaction' },
]);

/** The choices of the e-wallet cash-in. */
export const EWalletServices = ['Gcash', 'Maya', 'ShopeePay', 'GrabPay', 'Coins'];

export const SendMoneyServices = each({ navigator: 'SendMoneyNavigator' }, [
  { name: 'Send to CorvanePay', icon: 'kzr', screen: 'SendToCorvanePay' },
  { name: 'GCash', icon: 'gcash', screen: 'SendToGCash' },
  { name: 'PayMaya', icon: 'paymaya', screen: 'SendToPayMaya' },
  { name: 'CorvanePay to Maya', icon: 'paymaya', screen: 'CorvanePayToMaya' },
  { name: 'CorvanePay Padala', icon: 'kzr', screen: 'WenzopadalaSenderDetails' },
  { name: 'Cebuana', icon: 'cebuana', screen: 'WenzoToCebuana' },
  { name: 'Western Union', icon: 'western', screen: 'WesternUnion' },
  { name: 'Credit to Bank', icon: 'bank', screen: 'CreditToBank' },
  { name: 'Cash Out', icon: 'bank', navigator: 'BankToBankNavigator', screen: 'CashOut' },
  { name: 'Credit To Bank', icon: 'bank', navigator: 'BankToBankNavigator', screen: 'CashOut' },
  { name: 'Convert to Load Fund', icon: 'convert', screen: 'ConvertToLoadWallet' },
  { name: 'Tolvo Cash-In', icon: 'tolvo', screen: 'TolvoCashIn' },
  { name: 'Wenzo Conversion', icon: 'convert', screen: 'WenzoConversion' },
  { name: 'Forex Rates', icon: 'forex', screen: 'ForexRates' },
  { name: 'Forex Corvane Transfer', icon: 'send', screen: 'ForexWenzo' },
  { name: 'SGD Fund', icon: 'send', screen: 'SgdFund' },
  { name: 'Qatar Fund', icon: 'send', screen: 'QatarFund' },
  { name: 'HKD Fund', icon: 'send', screen: 'HkdFund' },
  { name: 'MYR Fund', icon: 'send', screen: 'MyrFund' },
]);

export const BuyloadServices = each({ navigator: 'BuyloadNavigator' }, [
  ...each({ category: 'Local' }, [
    { name: 'Regular Load', icon: 'mobile', screen: 'Regular' },
    { name: 'Special', icon: 'mobile', screen: 'Special' },
    { name: 'Prepaid', icon: 'mobile', screen: 'Prepaid' },
  ]),
  ...each({ category: 'International' }, [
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

export const RemittanceServices = each({ navigator: 'RemittanceNavigator' }, [
  { name: 'Corvane Padala', icon: 'kzr', screen: 'CorvanePayPadalaPayout' },
  { name: 'Cebuana', icon: 'cebuana', screen: 'Cebuana' },
  { name: 'Western Union', icon: 'western', screen: 'WesternUnionPayout' },
  { name: 'IRemit', icon: 'iremit', screen: 'IRemit' },
  { name: 'Tolvo Cash-Out', icon: 'tolvo', screen: 'TolvoCashOut' },
  { name: 'Credit to Bank', icon: 'wallet', screen: 'XenditCashout' },
]);

export const PortfolioServices = each({ navigator: 'PortfolioNavigator' }, [
  { name: 'Sefto', icon: 'portfolio', screen: 'Sefto', params: { title: 'Sefto' } },
  { name: 'Ravenholt', icon: 'portfolio', screen: 'Ravenholt' },
  { name: 'Ravenholt Property', icon: 'portfolio' },
  { name: 'Dashboard', icon: 'portfolio_dashboard', screen: 'PortfolioDashboard' },
]);

export const NetworkServices = each({ navigator: 'NetworkNavigator' }, [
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

export const MembersServices = each({ navigator: 'MembersNavigator' }, [
  { name: 'Chat', icon: 'chat', screen: 'Chat', params: { title: 'Chat' } },
]);

export const CorvaneShopServices = each({ navigator: 'CorvaneShopNavigator' }, [
  {
    name: 'MLM Product Selling',
    icon: 'corvaneshop',
    screen: 'MLMShop',
    params: { title: 'MLM Product Selling' },
  },
  { name: 'Buy Codes', icon: 'buycodes', screen: 'Packages', params: { title: 'Buy Codes' } },
]);

/** The menu of "MLM Product Selling", which asks for no permission. */
export const MLMShopServices = each({ navigator: 'CorvaneShopNavigator' }, [
  { name: 'Shop', icon: 'corvaneshop', screen: 'Shop' },
  { name: 'My Purchases', icon: 'quotareport', screen: 'MyPurchases' },
  { name: 'Transaction Reports', icon: 'quotareport', screen: 'TransactionReports' },
]);

export const InsuranceServices = each({ navigator: 'InsuranceNavigator' }, [
  { name: 'Personal Accident', icon: 'personal' },
  { name: 'CTPL Insurance', label: 'CTPL', icon: 'compulsory' },
  { name: 'Prepaid Health', icon: 'prepaidhealth' },
]);

/** The products of an insurance service, by its name. */
export const InsuranceDataServices = [
  {
    name: 'Personal Accident',
    data: each({ navigator: 'InsuranceNavigator' }, [
      { name: 'FPG', icon: 'fpgicon', screen: 'FPGPAI', params: { title: 'Personal Accident' } },
      { name: 'Malayan', icon: 'malayanicon' },
      { name: 'Malayan V2', icon: 'malayanicon2', screen: 'Malayanv2' },
    ]),
  },
  {
    name: 'Prepaid Health',
    data: each({ navigator: 'InsuranceNavigator' }, [
      {
        name: 'Maxicare',
        icon: 'maxicareicon',
        screen: 'Maxicare',
        params: { title: 'Prepaid Health' },
      },
    ]),
  },
];

export const FlightServices = each({ navigator: 'FlightsNavigator' }, [
  { name: 'Search Flight', icon: 'flights', screen: 'FlightBooking' },
  { name: 'Markup', icon: 'amount', screen: 'Markup' },
  { name: 'Issue Ticket', icon: 'ticketing', screen: 'BookingTransactions' },
]);

export const DomesticServices = each({ navigator: 'DomesticNavigator' }, [
  { name: 'Search Flight', icon: 'flights', screen: 'SearchFlight' },
  { name: 'Markup', icon: 'amount', screen: 'Markup' },
  { name: 'Issue Ticket', icon: 'ticketing', screen: 'DomesticIssueTicket' },
]);

export const InternationalServices = each({ navigator: 'InternationalNavigator' }, [
  { name: 'Book Flight', icon: 'flights', screen: 'BookFlight' },
  { name: 'Markup', icon: 'amount', screen: 'Markup' },
  { name: 'Issue Ticket', icon: 'ticketing', screen: 'InternationalIssueTicket' },
]);

/** The home rentals, whose menu asks for no permission. */
export const HotelsServices = each({ navigator: 'AirBnbNavigator' }, [
  { name: 'Booking', icon: 'booking' },
  { name: 'Owner', icon: 'hoteldashboard' },
  { name: 'History', icon: 'history', screen: 'History' },
]);

/** What a hub opens, under the name of its home tile. */
const inside = (hub: string, entries: CatalogueEntry[]) =>
  entries.filter(({ screen }) => screen).map((entry) => ({ ...entry, category: hub, hub }));

/** Name, category, icon, navigator, screen and hub of what no tile opens. */
const withoutTile = (
  [
    ['Bank to Bank', 'Send Money', 'bank', 'BankToBankNavigator', 'BankToBank', 'Send Money'],
    ...(ApiConfig.aedFundMethod
      ? ([
          ['AED Fund', 'Send Money', 'wallet', 'SendMoneyNavigator', 'AedFund', 'Send Money'],
        ] as const)
      : []),
    ['Cebuana', 'Proof of Disbursement', 'cebuana', 'RemittanceNavigator', 'CebuanaPod'],
    ['Book Flight', 'International Flights', 'flights', 'InternationalNavigator', 'International'],
    ['Hotel', 'Hotels Online', 'hotel', 'Hotelsv2Navigator', 'SearchAvailability'],
    ['Hotel', 'Partner Hotels', 'hotel', 'HotelNavigator', 'HotelBooking'],
    ['Hotel', 'Partner Hotel Bookings', 'booking', 'HotelNavigator', 'HotelTransactions'],
    ['AirBNB', 'Home Rentals', 'hotel', 'AirBnbNavigator', 'AirBnb'],
    [
      'Rider Services',
      'Rider Services',
      'courier',
      'RiderServicesNavigator',
      'RiderServices',
      'Courier',
    ],
    ['Rider Services', 'Pabili', 'pabili', 'RiderServicesNavigator', 'Pabili', 'Courier'],
    ['Shop', 'Corvane Shop', 'corvaneshop', 'CorvaneShopNavigator', 'CorvaneShop', 'Corvane Shop'],
  ] as const
).map(([name, category, icon, navigator, screen, hub]) => ({
  name,
  category,
  icon,
  navigator,
  screen,
  hub,
}));

/** What the search knows besides the billers. */
export const SearchableServices: CatalogueEntry[] = [
  ...DefaultService.flatMap(({ title, data }) => each({ category: title }, data)),
  ...inside('Cash In', CashInServices),
  ...inside('Send Money', SendMoneyServices),
  ...inside('Buy Load', BuyloadServices),
  ...inside('Remittance', RemittanceServices),
  ...inside('Portfolio', PortfolioServices),
  ...inside('Network', NetworkServices),
  ...withoutTile,
  {
    name: 'Market Place',
    category: 'Corvane Shop',
    hub: 'Corvane Shop',
    icon: 'marketplaceicon',
    navigator: 'CorvaneShopNavigator',
    screen: 'MarketPlace',
    params: { title: 'Market Place' },
  },
];

/** Every tile there is. */
export const everyService: CatalogueEntry[] = [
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
