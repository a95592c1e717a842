/*
 * Handles a Cebuana remittance payout in steps: look up by control number, pay out against an ID
 * and a one-time password, then confirm the amount paid. Lookup and payout both use findUnpaid,
 * while the confirmation uses findRemittance because it needs one that has been paid. The two
 * agreement and activation checks answer with an empty object.
 */
import { settings } from '../../src/core/settings.generated.ts';
import { formatPesos } from '../core/formats.ts';
import { consumeOtp } from '../core/otp.ts';
import { refuse } from '../core/refusal.ts';
import { action } from '../core/routes.ts';
import { oneOf, text } from '../core/validators.ts';
import { beneficiaryRecord, peso, senderRecord } from '../shared/cebuana.ts';
import { findId } from '../shared/payoutIds.ts';
import { findRemittance, findUnpaid, payOut } from './pendingRemittances.ts';

const payout = oneOf('payout');

export default [
  action('kzr_cebuana_service_tavik/check_user_agreement', { sign: 'session' }, () => ({})),
  action('kzr_wenzo_payout/check_payout_activation', { sign: 'session' }, () => ({})),

  action(
    'kzr_cebuana_service_tavik_own_payout/get_domestic_remittance_details_new_latest',
    { sign: 'control', schema: { ctrl_no: text, mode_mp: payout, type: payout } },
    ({ member, body }) => {
      const remittance = findUnpaid(member, 'cebuana', body.ctrl_no);
      // Written on the remittance object itself, so the lookup leaves a trace that outlasts this
      // request.
      remittance.wasLookedUp = true;
      return {
        T_DATA: {
          F: 'Available for payout',
          Sender: senderRecord({ id: '4001', ...remittance.sender }),
          Beneficiary: beneficiaryRecord({ id: '5001', ...remittance.beneficiary }),
          Rates: { ...peso, PA: formatPesos(remittance.amount) },
        },
      };
    },
  ),

  action(
    'kzr_cebuana_service_tavik/payout_domestic_new_latest_loan',
    {
      sign: 'transaction',
      schema: {
        ctrl_no: text,
        idone: text,
        // An empty string must be sent; leaving the field out is refused as well, since undefined
        // is not equal to it.
        idtwo: (value: unknown) => value === '' || refuse('idtwo must be empty.'),
      },
    },
    ({ member, body }) => {
      const remittance = findUnpaid(member, 'cebuana', body.ctrl_no);
      // Called for its refusal, as the result is unused. It comes before consumeOtp, so a wrong ID
      // does not use up the one-time password.
      findId(member, remittance.beneficiary, body.idone);
      // The purpose is the same string that biller payments pass to debit. The password is
      // consumed before the money moves, so a refusal here prevents the payout.
      consumeOtp(member.regcode, 'bills payment');
      payOut(member, remittance, remittance.amount);
      return { M: 'The remittance was paid out.' };
    },
  ),

  action(
    'kzr_cebuana_service/gettrno',
    { sign: 'tracking', schema: { trackno: text, ip_address: oneOf(settings.placeholderIp) } },
    ({ member, body }) => {
      // paid is unset until the remittance has been paid out, and its cash is the amount reported.
      const { paid, beneficiary } = findRemittance(member, 'cebuana', body.trackno);
      if (!paid) refuse('This remittance has not been paid out yet.');
      const { fname, lname } = beneficiary;
      return { M: `PHP ${formatPesos(paid.cash)} was paid out to ${fname} ${lname}.` };
    },
  ),
];
