import { formatPesos, manilaDateTime } from '../core/formats.ts';
import { credit, debit } from '../core/ledger.ts';
import { perMember } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { action, testControl } from '../core/routes.ts';
import { digits, ipAddress, matching, moneyInput, oneOf, text } from '../core/validators.ts';
import { clientOf, personOf } from '../shared/clients.ts';
import { countryCode, countryName } from '../shared/countries.ts';
import { findId } from '../shared/payoutIds.ts';
import { consumeTransferOtp } from '../shared/transactionOtp.ts';

const service = 'kzr_wenzo_service_nes';
const limit = 50_000_00;

const chargeOf = (amount: number) =>
  amount > limit
    ? refuse('The maximum amount for Western Union is PHP 50,000.00.')
    : amount > 1_000_00
      ? 99_75
      : 50_00;

type Remittance = {
  paid: number;
  record: Record<
    | 'trackingNumber'
    | 'status'
    | 'sender_name'
    | 'beneficiary_name'
    | 'currency'
    | 'amount'
    | 'createdDate',
    string
  >;
};

const remittancesOf = perMember((): Remittance[] => []);
const isOpen = ({ record }: Remittance) => ['PENDING', 'ONGOING'].includes(record.status);

const listRoute = (method: string, types: number[], open: boolean) =>
  action(`${service}/${method}`, { schema: { TYPE: oneOf(...types) } }, ({ member }) => {
    const T_DATA = remittancesOf(member)
      .filter((remittance) => isOpen(remittance) === open)
      .map(({ record }) => record);
    return T_DATA.length ? { T_DATA } : refuse('NO DATA');
  });

const pesos = oneOf('PHP');

// biome-ignore format: a table
const remittanceFields = {
  sender_id: text, beneficiary_id: text, amount: moneyInput, currency: pesos,
  primaryId: text, secondaryId: text, tertiaryId: text,
  id_country_issued: countryName, issue_date: matching(/^\d{8}$/, 'must be DDMMYYYY'),
  country: countryCode, countrybirth: countryName, nationality: countryName,
  city: text, province: matching(/^[A-Z -]+$/, 'must be a province'), postal_code: digits,
  occupation: text, empname: text, transaction_reason: text,
  position_level: oneOf('Entry Level', 'Mid-Level/Supervisory/Management', 'Senior Level/Executive', 'Owner'),
  relationbene: oneOf('Family', 'Friend', 'Trade/BusinessPartner', 'Employee/Employer', 'Donor/Receiver of Ch', 'Purchaser/Seller'),
  fundsrc: oneOf('Salary', 'Savings', 'Borrowed Funds', 'Gift', 'Pension/Governemnt/Welfare', 'Inheritance', 'Charitable Donations'),
  branch_location: oneOf('VELMORA- VIDIDU AVE'), state_code: oneOf('PH'),
  destination_country_code: oneOf('Philippines'), destination_currency_code: pesos,
  ip: ipAddress,
};

export default [
  listRoute('get_western_union_pending', [9], true),
  listRoute('get_western_union_donecancelled', [9, 10], false),

  action(
    `${service}/get_western_union_charge`,
    {
      schema: {
        amount: moneyInput,
        country: countryName,
        currency: pesos,
        bb_country: oneOf('DOMESTIC'),
        ip_address: ipAddress,
      },
    },
    ({ body }) => ({ C: formatPesos(chargeOf(body.amount)) }),
  ),

  action(
    `${service}/wenzo_to_western`,
    { sign: 'transaction', schema: remittanceFields },
    ({ member, body }) => {
      const { amount, primaryId } = body;
      const sender = clientOf(member, body.sender_id);
      const beneficiary = clientOf(member, body.beneficiary_id);
      if (body.secondaryId !== primaryId || body.tertiaryId !== primaryId)
        refuse('secondaryId and tertiaryId must equal primaryId.');
      const [year, month, day] = findId(member, personOf(sender), primaryId, {
        allowPending: true,
      }).expiry.split('-');
      if (body.issue_date !== day + month + year) refuse('issue_date does not match this ID.');
      consumeTransferOtp(member);
      const charge = chargeOf(amount);
      const { trackingNumber, createdAt } = debit(member, {
        type: 'western union',
        amount,
        charge,
      });
      remittancesOf(member).unshift({
        paid: amount + charge,
        record: {
          trackingNumber,
          status: 'PENDING',
          sender_name: sender.fullname,
          beneficiary_name: beneficiary.fullname,
          currency: 'PHP',
          amount: formatPesos(amount),
          createdDate: manilaDateTime(new Date(createdAt)),
        },
      });
      return { M: 'Your transaction is being processed.', TN: trackingNumber };
    },
  ),

  /** Does the back office's work: sets the status of all the member's open remittances. */
  testControl(
    'western',
    { schema: { status: oneOf('ONGOING', 'DONE', 'CANCELLED') } },
    ({ member, body: { status } }) => {
      const open = remittancesOf(member).filter(isOpen);
      for (const { paid, record } of open) {
        if (status === 'CANCELLED') credit(member, { type: 'western union refund', amount: paid });
        record.status = status;
      }
      return { sends: open.map(({ record }) => record) };
    },
  ),
];
