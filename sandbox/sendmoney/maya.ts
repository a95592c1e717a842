import { formatPesos } from '../core/formats.ts';
import { debit } from '../core/ledger.ts';
import { type Member, perMember } from '../core/members.ts';
import { testOtp } from '../core/otp.ts';
import { refuse } from '../core/refusal.ts';
import { action, jsonPost } from '../core/routes.ts';
import { day, digits, matching, moneyInput, oneOf, optional, text } from '../core/validators.ts';
import { countryName } from '../shared/countries.ts';
import { giveIds, idOf } from '../shared/payoutIds.ts';

const channel = 'v2-smartmoney-paymaya';
const holdAbove = 5_000_00;
const chargeOf = (amount: number) => (amount > 1_000_00 ? 22_50 : 15_00);

type Named = { firstName: string; middleName: string; lastName: string };
type Sender = Named & { birthDate: string; mobileNumber: string; occupation: string };
type Transfer = { amount: number; status: 'OTP' | 'APPROVED' };

let count = 1000;

const personOf = ({ firstName, middleName, lastName, birthDate }: Sender) => ({
  fname: firstName,
  mname: middleName,
  lname: lastName,
  birthdate: birthDate,
});

const booksOf = perMember(() => ({
  senders: [] as (Sender & { customerId: number })[],
  beneficiaries: [] as (Named & { beneficiaryId: number })[],
  transfers: new Map<string, Transfer>(),
}));

/** Each member begins with two senders: Ana, who has approved IDs, and Ben, who has none. */
function books(member: Member) {
  const own = booksOf(member);
  if (own.senders.length) return own;
  const reyes = { middleName: 'Santos', lastName: 'Reyes' };
  const ana = { ...reyes, firstName: 'Ana', birthDate: '1988-04-12', occupation: 'Nurse' };
  const ben = { ...reyes, firstName: 'Ben', birthDate: '1993-11-30', occupation: 'Driver' };
  own.senders.push(
    { ...ana, mobileNumber: '9175550201', customerId: ++count },
    { ...ben, mobileNumber: '9175550202', customerId: ++count },
  );
  giveIds(member, personOf(own.senders[1]), []);
  own.beneficiaries.push({
    firstName: 'Cora',
    middleName: 'Lim',
    lastName: 'Diaz',
    beneficiaryId: ++count,
  });
  return own;
}

const nameOf = ({ firstName, lastName }: Named) => `${firstName} ${lastName}`.toLowerCase();

function refuseKnown(known: Named[], person: Named) {
  if (
    known.some((each) => nameOf(each) === nameOf(person) && each.middleName === person.middleName)
  )
    refuse('This person is already registered.');
}

function logOf(trackingNumber: string, { status }: Transfer) {
  const remarks =
    status === 'OTP'
      ? 'Please enter the code to complete this transfer.'
      : `Transfer ${trackingNumber} was sent to the Maya account.`;
  return { data: { smartpaymayaLog: { status, trackingNumber, remarks } } };
}

function held(member: Member, trackno: string) {
  const transfer = books(member).transfers.get(trackno);
  return transfer?.status === 'OTP'
    ? transfer
    : refuse('We could not find a transfer on hold with this number.');
}

function release(member: Member, trackingNumber: string, transfer: Transfer) {
  const { amount } = transfer;
  debit(member, { type: 'corvane to maya', amount, charge: chargeOf(amount), trackingNumber });
  transfer.status = 'APPROVED';
}

const texts = (...names: string[]): object => Object.fromEntries(names.map((name) => [name, text]));

const registration = (method: string) => ({
  actionId: oneOf(`${channel}/${method}`),
  session: text,
  dev_id: text,
  firstName: text,
  middleName: text,
  lastName: text,
  mobileNumber: matching(/^9\d{9}$/, 'must be ten digits that begin with 9'),
});

const id = (value: unknown) => digits(String(value));

export default [
  jsonPost(
    `/${channel}/searchSmartpaymaya`,
    {
      schema: {
        dev_id: text,
        option: oneOf('0', '1', '2'),
        name: optional(String),
        trackno: optional(String),
      },
    },
    ({ member, body: { option, name, trackno = '' } }) => {
      const { senders, beneficiaries, transfers } = books(member);
      if (option === '2')
        return logOf(trackno, transfers.get(trackno) ?? refuse('Unknown tracking number.'));
      const key = (name ?? refuse('name is required')).trim().toLowerCase();
      const found = (people: Named[]) => ({
        rows: people.filter((one) => nameOf(one).includes(key)),
      });
      return {
        data:
          option === '0'
            ? { smartpaymayaCustomerSenders: found(senders) }
            : { smartpaymayaCustomerBeneficiaries: found(beneficiaries) },
      };
    },
  ),

  jsonPost(
    `/${channel}/createSmartmoneySender`,
    {
      schema: {
        ...registration('createSmartmoneySender'),
        ...texts('nationality', 'sourceOfIncome', 'placeOfBirth'),
        ...texts('phouseNumber', 'pstreet', 'pbarangay', 'pcity', 'pprovince', 'pzipcode'),
        ...texts('ahouseNumber', 'astreet', 'abarangay', 'acity', 'aprovince', 'azipcode'),
        birthDate: day,
        occupation: text,
        pcountry: countryName,
        acountry: text,
      },
    },
    ({ member, body }) => {
      const { firstName, middleName, lastName, birthDate, mobileNumber, occupation } = body;
      const { senders } = books(member);
      refuseKnown(senders, body);
      senders.push({
        firstName,
        middleName,
        lastName,
        birthDate,
        mobileNumber,
        occupation,
        customerId: ++count,
      });
    },
  ),

  jsonPost(
    `/${channel}/createSmartmoneyBeneficiary`,
    {
      schema: {
        ...registration('createSmartmoneyBeneficiary'),
        ...texts('bHouseNumber', 'bStreet', 'bBarangay', 'bCity', 'bProvince', 'bZipcode'),
        bCountry: countryName,
      },
    },
    ({ member, body }) => {
      const { firstName, middleName, lastName } = body;
      const { beneficiaries } = books(member);
      refuseKnown(beneficiaries, body);
      beneficiaries.push({ firstName, middleName, lastName, beneficiaryId: ++count });
    },
  ),

  jsonPost(
    `/${channel}/smartpayamayaRates`,
    { sign: 'session', schema: { dev_id: text, amount: moneyInput } },
    ({ body }) => [{ service_charge: formatPesos(chargeOf(body.amount)) }],
  ),

  jsonPost(
    `/${channel}/submitSmartpaymaya`,
    {
      sign: 'transaction',
      passwordKey: 'transactionPassword',
      schema: {
        dev_id: text,
        session: text,
        id,
        beneficiaryId: id,
        senderId: id,
        type: text,
        idNumber: text,
        idExpiry: day,
        accountNumber: digits,
        totalAmount: moneyInput,
      },
    },
    ({ member, body }) => {
      const { senders, beneficiaries, transfers } = books(member);
      const sender =
        senders.find(({ customerId }) => `${customerId}` === body.id) ?? refuse('Unknown sender.');
      if (!beneficiaries.some(({ beneficiaryId }) => `${beneficiaryId}` === body.beneficiaryId))
        refuse('Unknown beneficiary.');
      const { description, number, expiry } = idOf(member, personOf(sender), body.senderId);
      if (description !== body.type || number !== body.idNumber || expiry !== body.idExpiry)
        refuse('The details do not match this ID.');
      if (!/^\d{11,16}$/.test(body.accountNumber))
        refuse('The Smart Money number must have 11 to 16 digits.');
      const amount = body.totalAmount;
      if (amount + chargeOf(amount) > member.wallets.Wallet) refuse('Insufficient balance.');

      const trackingNumber = `MY${String(transfers.size + 1).padStart(6, '0')}`;
      const transfer: Transfer = { amount, status: 'OTP' };
      if (amount <= holdAbove) release(member, trackingNumber, transfer);
      transfers.set(trackingNumber, transfer);
      return logOf(trackingNumber, transfer);
    },
  ),

  jsonPost(
    `/${channel}/smartpayamayaUnhold`,
    { schema: { session: text, verificationCode: text, trackno: text } },
    ({ member, body: { verificationCode, trackno } }) => {
      const transfer = held(member, trackno);
      if (verificationCode !== testOtp) refuse('Invalid verification code.');
      release(member, trackno, transfer);
      return logOf(trackno, transfer);
    },
  ),

  action(
    'kzr_paymaya_service_rev2/wenzo_to_paymaya_otp_resend',
    { sign: 'session', schema: { trackno: text } },
    ({ member, body }) => {
      held(member, body.trackno);
      return { M: 'We have sent a new code.' };
    },
  ),
];
