import { action, upload } from '@/core/requests/senders';

/** A type of ID document; `idtype` is usually "PRIMARY" or "SECONDARY". */
export type IdType = {
  id: string | number;
  description: string;
  idtype?: string;
  expirable?: string;
};

export const fetchIdTypes = action<undefined, { T_DATA?: IdType[] }>(
  'kzr_wenzo_payout/fetch_remitpayout_id_types',
  { sign: 'session' },
);

/** Uploads the photo of a sender's ID. Registrations send its path, which `kycLink` returns. */
export const kycUpload = upload('/src/upload/kyc/remittance', {
  name: 'DepositSlip.png',
  requiredInReply: ['filename'],
});

export const kycLink = (filename: string) => `/v1-sftp/kyc-remittance/${filename}`;

export const unknownRegistration =
  'We did not get a clear response, so this registration may have gone through. Please go back and check before you register again.';
