import { formatPesos } from '../core/formats.ts';
import { debit } from '../core/ledger.ts';
import { type Member, perMember } from '../core/members.ts';
import { testOtp } from '../core/otp.ts';
import { refuse } from '../core/refusal.ts';
import { action, jsonPost } from '../core/routes.ts';
import { day, digits, matching, moneyInput, oneOf, optional, text } from '../core/validators.ts';
import { countryName } from '../shared/countries.ts';
import { findId, setIds } from '../shared/payoutIds.ts';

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

/** Ana has approved IDs, Ben has none. */
const recordsOf = perMember((member) => {
  const reyes = { middleName: 'Santos', lastName: 'Reyes' };
  const ana = { ...reyes, firstName: 'Ana', birthDate: '1988-04-12', occupation: 'Nurse' };
  const ben = { ...reyes, firstName: 'Ben', birthDate: '1993-11-30', occupation: 'Driver' };
  const senders = [
    { ...ana, mobileNumber: '9175550201', customerId: ++count },
    { ...ben, mobileNumber: '9175550202', customerId: ++count },
  ];
  setIds(member, personOf(senders[1]), []);
  const cora = { firstName: 'Cora', middleName: 'Lim', lastName: 'Diaz', beneficiaryId: ++count };
  return { senders, beneficiaries: [cora], transfers: new Map<string, Transfer>() };
});

const nameOf = ({ firstName, lastName }: Named) => `${firstName} ${lastName}`.toLowerCase();

function refuseDuplicate(registered: Named[], person: Named) {
  if (
    registered.some(
      (each) => nameOf(each) === nameOf(person) && each.middleName === person.middleName,
    )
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

function findOnHold(member: Member, trackno: string) {
  const transfer = recordsOf(member).transfers.get(trackno);
  return transfer?.status === 'OTP'
    ? transfer
    : refuse('We could not find a transfer on hold with this number.');
}

function completeTransfer(member: Member, trackingNumber: string, transfer: Transfer) {
  const { amount } = transfer;
  debit(member, { type: 'corvane to maya', amount, charge: chargeOf(amount), trackingNumber });
  transfer.status = 'APPROVED';
}

const textFields = (...names: string[]): object =>
  Object.fromEntries(names.map((name) => [name, text]));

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
      const { senders, beneficiaries, transfers } = recordsOf(member);
      if (option === '2')
        return logOf(trackno, transfers.get(trackno) ?? refuse('Tracking number not found.'));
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
        ...textFields('nationality', 'sourceOfIncome', 'placeOfBirth'),
        ...textFields('phouseNumber', 'pstreet', 'pbarangay', 'pcity', 'pprovince', 'pzipcode'),
        ...textFields('ahouseNumber', 'astreet', 'abarangay', 'acity', 'aprovince', 'azipcode'),
        birthDate: day,
        occupation: text,
        pcountry: countryName,
        acountry: text,
      },
    },
    ({ member, body }) => {
      const { firstName, middleName, lastName, birthDate, mobileNumber, occupation } = body;
      const { senders } = recordsOf(member);
      refuseDuplicate(senders, body);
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
        ...textFields('bHouseNumber', 'bStreet', 'bBarangay', 'bCity', 'bProvince', 'bZipcode'),
        bCountry: countryName,
      },
    },
    ({ member, body }) => {
      const { firstName, middleName, lastName } = body;
      const { beneficiaries } = recordsOf(member);
      refuseDuplicate(beneficiaries, body);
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
      const { senders, beneficiaries, transfers } = recordsOf(member);
      const sender =
        senders.find(({ customerId }) => `${customerId}` === body.id) ??
        refuse('Sender not found.');
      if (!beneficiaries.some(({ beneficiaryId }) => `${beneficiaryId}` === body.beneficiaryId))
        refuse('Beneficiary not found.');
      const { description, number, expiry } = findId(member, personOf(sender), body.senderId);
      if (description !== body.type || number !== body.idNumber || expiry !== body.idExpiry)
        refuse('The details do not match this ID.');
      if (!/^\d{11,16}$/.test(body.accountNumber))
        refuse('The Smart Money number must have 11 to 16 digits.');
      const amount = body.totalAmount;
      if (amount + chargeOf(amount) > member.wallets.Wallet) refuse('Insufficient balance.');

      const trackingNumber = `MY${String(transfers.size + 1).padStart(6, '0')}`;
      const transfer: Transfer = { amount, status: 'OTP' };
      if (amount <= holdAbove) completeTransfer(member, trackingNumber, transfer);
      transfers.set(trackingNumber, transfer);
      return logOf(trackingNumber, transfer);
    },
  ),

  jsonPost(
    `/${channel}/smartpayamayaUnhold`,
    { schema: { session: text, verificationCode: text, trackno: text } },
    ({ member, body: { verificationCode, trackno } }) => {
      const transfer = findOnHold(member, trackno);
      if (verificationCode !== testOtp) refuse('Invalid verification code.');
      completeTransfer(member, trackno, transfer);
      return logOf(trackno, transfer);
    },
  ),

  action(
    'kzr_paymaya_service_rev2/wenzo_to_paymaya_otp_resend',
    { sign: 'session', schema: { trackno: text } },
    ({ member, body }) => {
      findOnHold(member, body.trackno);
      return { M: 'We have sent a new code.' };
    },
  ),
];
