import { type Amount, sumAmounts, toCentavos } from '@/core/money';
import type { Parties } from '@/shared/remittance/ClientParty';

export type ActiveBank = { BANK_ID?: string | number; BANK_DESCRIPTION?: string; group?: string };

/**
 * The server's name for the group of banks that have requests of their own, with more details about
 * the sender.
 */
const specialGroup = 'ZIVIZUDORU';

export const isSpecial = (bank?: ActiveBank) => bank?.group === specialGroup;

/** Details about the sender that only the banks of `specialGroup` need. */
type SenderDetails = Partial<
  Record<
    'birthplace' | 'work' | 'sourceOfFund' | 'id1' | 'idtype1' | 'idCategory' | 'country',
    string | null
  >
>;

/** `TN` is the transaction number, `C` the charge, `I` the commission. */
export type Quote = { TN?: string | number; C?: Amount; I?: Amount };

export type Order = Parties & {
  sender: SenderDetails;
  amount1: string;
  bankInfo: ActiveBank & { accNumber: string };
  quote: Quote;
};

type Priced = Pick<Order, 'amount1' | 'quote'>;

export const summaryTotal = ({ amount1, quote }: Priced) =>
  (toCentavos(amount1) + toCentavos(quote.C) - toCentavos(quote.I)) / 100;

/** What the sender pays. Unlike in `summaryTotal`, the member's commission is not deducted. */
export const receiptTotal = ({ amount1, quote }: Priced) => sumAmounts(amount1, quote.C);

export const confirmationOf = ({ sender, beneficiary, amount1, bankInfo, quote }: Order) => ({
  transno: quote.TN,
  bene_id: beneficiary.loyaltycardno,
  sender_id: sender.loyaltycardno,
  bank_id: bankInfo.BANK_ID,
  bene_name: beneficiary.fullname,
  amount: amount1,
  accountno: bankInfo.accNumber,
  ...(isSpecial(bankInfo) && {
    senderfname: sender.fname,
    sendermname: sender.mname ?? '',
    senderlname: sender.lname,
    senderBirthdate: sender.bdate,
    sender_address: sender.address,
    senderContactDetails: sender.mobileno,
    sender_birthplace: sender.birthplace,
    sender_nationality: sender.nationality,
    sender_work: sender.work,
    SourceofFund: sender.sourceOfFund,
    benefname: beneficiary.fname,
    benemname: beneficiary.mname ?? '',
    benelname: beneficiary.lname,
    beneBirthdate: beneficiary.bdate,
    id1: sender.id1,
    id2: '',
    idtype1: sender.idtype1,
    idtype2: '',
    idCategory: sender.idCategory,
    country: sender.country,
  }),
});
