import type { SendInPayment } from '@/core/requests/run';
import type { IdCaptureParams, IntlPayoutRates, PayoutParams } from './records';
import { requests } from './requests';

export type Payout = PayoutParams & { params: IdCaptureParams; rates: IntlPayoutRates };

export async function payOut(payout: Payout, transpass: string, send: SendInPayment) {
  const { partner, transactionInfo: found, params: id, rates } = payout;
  const photos = { front: id.imageFront, back: id.imageBack };
  const stored: Record<string, string> = {};
  for (const [side, { uri }] of Object.entries(photos)) {
    const { reply, error } = await send(requests.uploadCebuanaIntl, { uri });
    if (!reply) return { error };
    const { url, filename } = reply.data;
    stored[`id_${side}_attachment`] = url;
    stored[`id_${side}_sftp_filename`] = filename;
    stored[`id_${side}_sftp_path`] = `/v1-sftp/cebuana_international/${filename}`;
  }

  return send(requests.CebuanaIntlPayout, {
    transpass,
    controlnumber: found.ControlNumber,
    beneficiaryid: found.BeneficiaryID,
    transactionamount: found.PrincipalAmount,
    identificationtypeid: id.idObj.IdentificationTypeID,
    identificationnumber: id.idNumber,
    passportidissuedcountry: found.CountryAddress?.CountryID ?? 0,
    passportidissuedstate: found.StateIDAddress?.OccupationID ?? 0,
    transactionpartnercode: partner.PartnerCode,
    idissuingcountry: id.countryObj.CountryName,
    idFront: photos.front.uri,
    idBack: photos.back.uri,
    charge: rates.kzrServiceCharge,
    companyIncome: rates.netRevenue,
    income: rates.outletnet,
    unilevel: rates.grossPerUnilevel,
    ...stored,
  });
}
