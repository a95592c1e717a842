import { settings } from '../../src/core/settings.generated.ts';
import { spendCode } from '../core/codes.ts';
import { pesoText } from '../core/formats.ts';
import { oneOf, text } from '../core/kinds.ts';
import { refuse } from '../core/refusal.ts';
import { action } from '../core/routes.ts';
import { peso, shownBeneficiary, shownSender } from '../shared/cebuana.ts';
import { idOf } from '../shared/payoutIds.ts';
import { payOut, remittanceOf, unpaid } from './waiting.ts';

const payout = oneOf('payout');

export default [
  action('kzr_cebuana_service_tavik/check_user_agreement', { sign: 'session' }, () => ({})),
  action('kzr_wenzo_payout/check_payout_activation', { sign: 'session' }, () => ({})),

  action(
    'kzr_cebuana_service_tavik_own_payout/get_domestic_remittance_details_new_latest',
    { sign: 'control', takes: { ctrl_no: text, mode_mp: payout, type: payout } },
    ({ member, body }) => {
      const remittance = unpaid(member, 'cebuana', body.ctrl_no);
      remittance.wasLookedUp = true;
      return {
        T_DATA: {
          F: 'Available for payout',
          Sender: shownSender({ id: '4001', ...remittance.sender }),
          Beneficiary: shownBeneficiary({ id: '5001', ...remittance.beneficiary }),
          Rates: { ...peso, PA: pesoText(remittance.amount) },
        },
      };
    },
  ),

  action(
    'kzr_cebuana_service_tavik/payout_domestic_new_latest_loan',
    {
      sign: 'transaction',
      takes: {
        ctrl_no: text,
        idone: text,
        idtwo: (value: unknown) => value === '' || refuse('A second ID is not asked for.'),
      },
    },
    ({ member, body }) => {
      const remittance = unpaid(member, 'cebuana', body.ctrl_no);
      idOf(member, remittance.beneficiary, body.idone);
      spendCode(member.regcode, 'bills payment');
      payOut(member, remittance, remittance.amount);
      return { M: 'The remittance was paid out.' };
    },
  ),

  action(
    'kzr_cebuana_service/gettrno',
    { sign: 'tracking', takes: { trackno: text, ip_address: oneOf(settings.placeholderIp) } },
    ({ member, body }) => {
      const { paid, beneficiary } = remittanceOf(member, 'cebuana', body.trackno);
      if (!paid) refuse('This remittance has not been paid out.');
      const { fname, lname } = beneficiary;
      return { M: `PHP ${pesoText(paid.cash)} was paid out to ${fname} ${lname}.` };
    },
  ),
];
