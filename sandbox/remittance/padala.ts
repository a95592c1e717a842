/*
 * Serves the lookup and the payout confirmation of two services, `padala` and `iremit`. A lookup
 * marks the member's stored remittance as looked up; the confirmation fetches the same object and
 * passes it to `payOut`, which refuses without that mark. The services differ in the cash
 * credited: `padala` deducts a charge, while `iremit` pays the full amount.
 */
import { settings } from '../../src/core/settings.generated.ts';
import { formatPesos } from '../core/formats.ts';
import type { Member } from '../core/members.ts';
import { consumeOtp } from '../core/otp.ts';
import { refuse } from '../core/refusal.ts';
import { action } from '../core/routes.ts';
import { digits, oneOf, text } from '../core/validators.ts';
import { findIdByName, type Person } from '../shared/payoutIds.ts';
import { findUnpaid, payOut, type Service } from './pendingRemittances.ts';

const placeholder = oneOf(settings.placeholderIp);
/**
 * In centavos, so 15 pesos. The lookup shows the amount less this charge and the confirmation
 * credits the same sum: 1,000 pesos become 985.
 */
const charge = 15_00;

/**
 * The filter drops a missing or empty middle name, which would otherwise leave two spaces.
 */
const nameOf = ({ fname, mname, lname }: Person) => [fname, mname, lname].filter(Boolean).join(' ');
/**
 * Derived from the number alone, so the confirmation can recompute the ids instead of storing
 * them: "1025050" gives "S1025050" and "B1025050".
 */
const partiesOf = (number: string) => ({ sender_id: `S${number}`, bene_id: `B${number}` });

/** Looking up a remittance uses up the OTP, so the payout needs none. */
function lookUp(member: Member, service: Service, number: string) {
  // Comes before the OTP is consumed, so an unknown or paid number does not use it up.
  const remittance = findUnpaid(member, service, number);
  consumeOtp(member.regcode, 'bills payment');
  remittance.wasLookedUp = true;
  return remittance;
}

export default [
  action(
    'kzr_wenzo_payout/remittance_wenzo_padala_payout_checkref',
    { sign: 'transaction', schema: { reference_no: text } },
    ({ member, body }) => {
      // The server returns the reference number in capitals, and the payout must send it like that.
      const remittance = lookUp(member, 'padala', body.reference_no.toUpperCase());
      const { number, amount, sender, beneficiary } = remittance;
      return {
        TN: number,
        sender: nameOf(sender),
        bene_name: nameOf(beneficiary),
        bene_fname: beneficiary.fname,
        bene_mname: beneficiary.mname ?? null,
        bene_lname: beneficiary.lname,
        principal_amount: formatPesos(amount),
        payout_charge: charge / 100,
        Amount: formatPesos(amount - charge),
        ...partiesOf(number),
      };
    },
  ),

  action(
    'kzr_wenzo_payout/remittance_wenzo_padala_payout_confirm_latest',
    {
      sign: 'transaction',
      schema: {
        reference_no: text,
        idone: text,
        idtwo: oneOf('test'),
        sender_id: text,
        bene_id: text,
        ip: placeholder,
      },
    },
    ({ member, body }) => {
      // The number is not capitalized here. Keys are case-sensitive, so the request must carry the
      // TN from the lookup.
      const remittance = findUnpaid(member, 'padala', body.reference_no);
      const { sender_id, bene_id } = partiesOf(remittance.number);
      if (body.sender_id !== sender_id || body.bene_id !== bene_id)
        refuse('sender_id and bene_id do not match the remittance.');
      // The result is not needed, but the call must stay ahead of `payOut`, so that a refusal
      // leaves the remittance unpaid.
      findIdByName(member, remittance.beneficiary, body.idone);
      return { TN: payOut(member, remittance, remittance.amount - charge).trackingNumber };
    },
  ),

  action(
    'kzr_wenzo_payout_own_payout/remittance_iremit_payout_checkref2',
    { sign: 'transaction', schema: { reference_no: digits, ip_address: placeholder } },
    ({ member, body }) => {
      const { number, amount, sender, beneficiary } = lookUp(member, 'iremit', body.reference_no);
      return {
        ReferenceID: number,
        Address: '18 Mabini Street, Batangas City',
        Sender: nameOf(sender),
        Beneficiary: `${beneficiary.lname}, ${beneficiary.fname}`,
        Amount: formatPesos(amount),
      };
    },
  ),

  action(
    'kzr_wenzo_payout/remittance_iremit_payout_confirm_latest',
    {
      sign: 'transaction',
      schema: { reference_no: digits, idone: text, idtwo: text, ip: placeholder },
    },
    ({ member, body }) => {
      const remittance = findUnpaid(member, 'iremit', body.reference_no);
      // The app registers the beneficiary's IDs without a middle name: the lookup returns none.
      const names = { ...remittance.beneficiary, mname: '' };
      // Both IDs are looked up before any money moves. `names` is a copy, so the stored
      // beneficiary keeps the middle name.
      for (const id of [body.idone, body.idtwo]) findIdByName(member, names, id);
      payOut(member, remittance, remittance.amount);
      return {};
    },
  ),
];
