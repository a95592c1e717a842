import { pictureReply, rawReply } from '../core/rawReply.ts';
import { refuse } from '../core/refusal.ts';
import { jsonGet, webGet } from '../core/routes.ts';

const fixedCodes: Record<string, number> = { PAYAPA: 851, PAGIBIG: 1245, SSS: 1260 };

/** Columns: name, description, category, group, fee and, if there is a logo, its colour. */
export const billers = (
  [
    ['LUZONEL', 'LUZON ELECTRIC', 'ELECTRIC', 'Electric', 10, '#c2410c'],
    ['VISPOWER', 'VISAYAS POWER COOPERATIVE', 'ELECTRIC', 'Electric', 10, '#b45309'],
    ['MINGRID', 'MINDANAO GRID', 'ELECTRIC', 'Electric', 12, '#a16207'],
    ['MANILAWTR', 'MANILA BAY WATER', 'WATER', 'Water', 5, '#0369a1'],
    ['CEBUWTR', 'CEBU HILLS WATER DISTRICT', 'WATER', 'Water', 5, '#0e7490'],
    ['LINKTEL', 'LINKTEL FIBER', 'CABLE_TV INTERNET', 'Internet', 0, '#6d28d9'],
    ['PALMNET', 'PALMNET BROADBAND', 'CABLE_TV INTERNET', 'Internet', 0, '#15803d'],
    ['ISLACABLE', 'ISLA CABLE TV', 'CABLE_TV INTERNET', 'Internet', 5, '#be185d'],
    ['BAYANTEL', 'BAYANI TELECOM', 'TELECOM', 'Telecom', 0, '#1d4ed8'],
    ['SAMPAGCARD', 'SAMPAGUITA BANK CREDIT CARD', 'CREDIT_CARDS', 'Credit cards', 15, '#0f766e'],
    ['NARRALIFE', 'NARRA LIFE INSURANCE', 'INSURANCE', 'Insurance', 0, '#4d7c0f'],
    ['SANMATEO', 'SAN MATEO COLLEGE', 'SCHOOLS', 'Schools', 20, '#7f1d1d'],
    ['CAGELCO I', 'CAGELCO I', 'ELECTRIC', 'Electric', 10, '#9a3412'],
    ['TARSIERAIR', 'TARSIER AIR', 'AIRLINE', 'Airline', 25, '#075985'],
    ['MOLAVEBANK', 'MOLAVE RURAL BANK', 'BANKS', 'Banks', 15, '#1e3a8a'],
    ['TULAYPAY', 'TULAY PAY', 'PAYMENT_GATEWAY', 'Payment gateway', 10, '#4338ca'],
    ['DAANTAG', 'DAAN TOLL TAG', 'TOP_UP', 'Top up', 12, '#047857'],
    ['ACACIAHOMES', 'ACACIA HOMES', 'REAL_ESTATE', 'Real estate', 20, '#92400e'],
    ['AGAPAY', 'AGAPAY LENDING', 'FINANCIAL_SERVICES', 'Financial services', 15, '#115e59'],
    ['KALINGA', 'KALINGA CHILDREN FUND', 'CHARITY', 'Charity', undefined, ''],
    ['PAYAPA', 'PAYAPA MEMORIAL PLANS', 'MEMORIAL', 'Memorial', 10, '#57534e'],
    ['PAGIBIG', 'PAG-IBIG FUND', 'GOVERNMENT', 'Government', 7, ''],
    ['SSS', 'SSS', 'GOVERNMENT', 'Government', 8, ''],
    ['HABAGAT', 'HABAGAT FERRIES', 'TRANSPORTATION', 'Transportation', 10, '#155e75'],
    ['TALAHOA', 'TALA HOMEOWNERS', 'OTHERS', 'Others', 5, ''],
  ] as const
).map(([billerName, billerDesc, billerCategory, billerGroup, transFee, colour], index) => ({
  billerCode: fixedCodes[billerName] ?? 101 + index,
  billerName,
  billerDesc,
  billerCategory,
  billerGroup,
  transFee,
  provider: 'CORVANE',
  colour,
}));

const initials = (text: string) =>
  text
    .split(' ')
    .slice(0, 2)
    .map((word) => word[0])
    .join('');

export default [
  jsonGet('/v2-billspayment/billers', {}, () =>
    rawReply({
      code: 200,
      data: billers.map(({ colour, ...biller }) => biller),
      maxCount: billers.length,
    }),
  ),

  webGet('/src/files/bills/:name', { isPublic: true }, ({ params }) => {
    const biller = billers.find(({ billerName }) => `${billerName}.png` === params.name);
    if (!biller?.colour) refuse('File not found.', 404);
    return pictureReply(
      `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48">
        <rect width="48" height="48" rx="14" fill="${biller.colour}"/>
        <text x="24" y="31" text-anchor="middle" fill="#fff"
          font-family="Arial, sans-serif" font-size="19" font-weight="700">${initials(biller.billerDesc)}</text>
      </svg>`,
    );
  }),
];
