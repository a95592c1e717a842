import type { Amount } from '@/core/money';
import type { Parties } from '@/shared/remittance/ClientParty';

/** An approved or a new ID; `expire` begins with "YYYY-MM-DD". */
export type ChosenId = { ids?: string | number; expire?: string | null; country?: string | null };

export type AdditionalInformation = Record<
  | 'city'
  | 'province'
  | 'postalCode'
  | 'occupation'
  | 'positionLevel'
  | 'relationshipToBeneficiary'
  | 'employer'
  | 'sourceOfFund'
  | 'country'
  | 'nationality',
  string
>;

/** Route parameters: each screen adds its part and passes everything on to the next. */
export type WithId = Parties & { idTypeSelected: ChosenId };
export type WithInformation = WithId & { additionalInformation: AdditionalInformation };
export type Order = WithInformation & {
  transactionDetails: { amount: string; countrycode?: string | null; transactionReason: string };
  charge: { C: Amount };
};

const shortened: Record<string, string> = {
  'Trade/Business Partner': 'Trade/BusinessPartner',
  'Donor/Receiver of Charitable Funds': 'Donor/Receiver of Ch',
  'Borrowed Funds/Loan': 'Borrowed Funds',
};

const shortChoice = (choice: string) => shortened[choice] ?? choice;

export function sendBody(order: Order) {
  const { idTypeSelected: id, additionalInformation: about, transactionDetails: details } = order;
  return {
    sender_id: order.sender.loyaltycardno,
    beneficiary_id: order.beneficiary.loyaltycardno,
    amount: details.amount,
    currency: 'PHP',
    primaryId: id.ids,
    secondaryId: id.ids,
    tertiaryId: id.ids,
    country: details.countrycode,
    occupation: about.occupation,
    relationbene: shortChoice(about.relationshipToBeneficiary),
    empname: about.employer,
    fundsrc: shortChoice(about.sourceOfFund),
    countrybirth: about.country,
    nationality: about.nationality,
    branch_location: 'VELMORA- VIDIDU AVE',
    city: about.city,
    province: about.province,
    postal_code: about.postalCode,
    position_level: about.positionLevel,
    transaction_reason: details.transactionReason,
    id_country_issued: id.country || 'Philippines',
    // Nobody enters an issue date, so this field has the expiry date as DDMMYYYY.
    issue_date: (id.expire ?? '').split(/[ T]/)[0].split('-').reverse().join(''),
    destination_country_code: 'Philippines',
    destination_currency_code: 'PHP',
    state_code: 'PH',
  };
}
