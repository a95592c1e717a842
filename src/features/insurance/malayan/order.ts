import type { NewReceipt } from '@/components/payment/afterPayment';
import { formatDate } from '@/core/dates';
import { type Amount, formatPhp, sumAmounts, toNumber } from '@/core/money';
import { joinTrimmed } from '@/shared/remittance/people';
import type { StringOrNumber } from '../requests';
import type { FormDetails } from './fields';
import { periods } from './plans';
import type { PurchaseReply, Rates } from './senders';

/** Returns the first amount that is present, even 0. Anything that is not a number counts as 0. */
function firstAmount(...amounts: unknown[]) {
  const amount = toNumber(amounts.find((each) => each !== undefined && each !== null) as Amount);
  return Number.isFinite(amount) ? amount : 0;
}

/** A discount can make the total 0. If there is no premium either, the total is unknown: NaN. */
export function mapSummaryRatesFromApi(rates: Rates, ownPremium?: StringOrNumber) {
  const base = firstAmount(ownPremium);
  const premium =
    firstAmount(rates.amount, rates.premium, rates.premium_cost, rates.premiumCost) || base;
  const discount = firstAmount(rates.discount, rates.discount_amount, rates.discountAmount);
  const fee = firstAmount(rates.charge, rates.transaction_fee, rates.transactionFee, rates.fee);
  const statedTotal = firstAmount(
    rates.totalCharge,
    rates.total,
    rates.total_amount,
    rates.totalAmount,
  );
  const total = Math.max(statedTotal || sumAmounts(premium, -discount, fee) || base, 0);
  return { premium, discount, fee, total: premium || total ? total : Number.NaN };
}

export function orderOf(formDetails: FormDetails, ratesRaw: Rates = {}) {
  const { malayanSelectedPolicy: policy, ...form } = formDetails;
  return {
    ...mapSummaryRatesFromApi(ratesRaw, policy.premium),
    policyOption: form.malayanOptionName,
    coveragePeriod: periods.find(({ months }) => months === policy.duration)?.name,
    insuredName: joinTrimmed(form.firstname, form.middlename, form.lastname),
    beneficiaryName: joinTrimmed(form.beneName, form.beneMiddlename, form.beneLastname),
    ratesRaw,
    formDetails,
  };
}

/** `time` is when the member pressed "Review & Pay". */
export type ReceiptContext = ReturnType<typeof orderOf> & { time: number };

const trimmed = (fields: Record<string, string>) =>
  Object.fromEntries(Object.entries(fields).map(([name, text]) => [name, text.trim()]));

export const proceedBodyOf = ({
  formDetails: form,
  ratesRaw: rates,
  premium,
  fee,
}: ReceiptContext) => ({
  policy: String(form.malayanSelectedPolicy.policynumber ?? '').trim(),
  personal_details: trimmed({
    firstname: form.firstname,
    middlename: form.middlename,
    lastname: form.lastname,
    dateofbirth: form.date,
    occupation: form.occupation,
    email: form.emailaddress,
    mobilenumber: form.mobileno,
    region: form.selectedRegion,
    province: form.selectedProvince,
    city: form.selectedCity,
    unit: form.streetLine,
    zipcode: form.zipCode,
  }),
  beneficiary: trimmed({
    firstname: form.beneName,
    middlename: form.beneMiddlename,
    lastname: form.beneLastname,
    relationship: form.beneLast,
  }),
  charge: {
    amount: firstAmount(rates.amount, rates.premium, premium),
    charge: firstAmount(rates.charge, rates.transaction_fee, rates.fee, fee),
    outletNet: firstAmount(rates.outletNet, rates.outlet_net),
    netRevenue: firstAmount(rates.netRevenue, rates.net_revenue),
    grossPerUnilevel: firstAmount(rates.grossPerUnilevel, rates.gross_per_unilevel),
  },
});

const service = 'Personal Accident Insurance - Malayan';

const firstText = (...values: (StringOrNumber | undefined)[]) =>
  values.map((value) => String(value || '').trim()).find(Boolean);

export function receiptOf(order: ReceiptContext, reply: PurchaseReply): NewReceipt {
  const { trackingNo, client_reference_code: clientCode, ecoc_number } = reply;
  const { time, total } = order;
  const ownId = `FPGAI-${formatDate(time, 'YYYY')}-${String(time).slice(-6)}`;
  const reference = firstText(clientCode, ecoc_number, trackingNo);
  const ecoc = firstText(ecoc_number);
  return {
    tag: 'INSURANCE',
    headline: 'Transaction Completed!',
    picture: 'success_icon_malayan',
    subtitle: formatDate(time, 'MMMM D, YYYY, h:mm A'),
    time: false,
    rows: [
      ['Service', service],
      [
        'Transaction ID',
        firstText(trackingNo, clientCode, reply.TN, reply.transaction_id) ?? ownId,
      ],
      ecoc !== undefined && ['ECOC No.', ecoc],
      ['Date of Purchase', formatDate(time, 'MMMM D, YYYY')],
      ['Policy Option', order.policyOption],
      ['Coverage Period', order.coveragePeriod],
      ['Insured Name', order.insuredName],
      ['Beneficiary Name', order.beneficiaryName],
      ['Premium Cost', total, 'money'],
    ],
    number: reference,
    numberLabel: 'Reference No.',
    logo: 'corvane_logo_malayan',
    buttons: ['Download', 'Share'],
    showClose: true,
    shareText: `Malayan PA — ${service}\nRef ${reference}\nTotal ${formatPhp(total)}`,
  };
}

/** Shows "09171234567" or "639171234567" as "+63 917 123 4567". */
export function formatDisplayMobile(mobile: string) {
  const digits = mobile.replace(/\D/g, '').replace(/^(63|0)/, '');
  return `+63 ${joinTrimmed(digits.slice(0, 3), digits.slice(3, 6), digits.slice(6, 10)) || '—'}`;
}
