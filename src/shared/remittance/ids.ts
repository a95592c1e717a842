import { action, upload } from '@/core/requests/senders';

/** A kind of document; any `idtype` but "SECONDARY" counts as primary. */
export type IdType = {
  id: string | number;
  description: string;
  idtype?: string;
  expirable?: string;
};

export const askIdTypes = action<undefined, { T_DATA?: IdType[] }>(
  'kzr_wenzo_payout/fetch_remitpayout_id_types',
  { sign: 'session' },
);

/** The picture of a sender's ID; a registration names it by `kycLink`. */
export const kycUpload = upload('/src/upload/kyc/remittance', {
  name: 'DepositSlip.png',
  requiredInReply: ['filename'],
});

export const kycLink = (filename: string) => `/v1-sftp/kyc-remittance/${filename}`;

/** For a registration that no readable reply came to. */
export const unknownRegistration =
  'No answer came, so this registration may have gone through. Please go back and search again before you repeat it.';
