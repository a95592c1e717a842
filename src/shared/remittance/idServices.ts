import { ApiConfig } from '@/core/api/config';
import { action, upload } from '@/core/requests/senders';
import { defineRequests, query, request } from '@/core/requests/table';
import { settings } from '@/core/settings.generated';
import { emptyIfNotFound } from './emptyIfNotFound';
import { fetchIdTypes, type IdType } from './ids';

export type IdHolder = Partial<Record<'fname' | 'mname' | 'lname' | 'birthdate', string | null>>;

/** An ID document that the server has for a person. */
export type ApprovedId = {
  id?: string | number;
  description?: string | null;
  number?: string | null;
  idtype?: string | null;
  expiry?: string | null;
  /** "VALID" while the ID may be used. */
  is_expired?: string | null;
  country?: string | null;
  secbank_code?: string | null;
};

export const idRegistered = 'The ID is registered.';

type IdRegistered = { M?: string; T_DATA?: { id?: string | number } };

const fetchIds = (method: string) =>
  emptyIfNotFound(action<IdHolder, { T_DATA?: ApprovedId[] }>(method, { sign: 'session' }));

const registration = (method: string, fixedFields?: { ip: string }) => ({
  key: 'addNewIdReponse',
  type: 'ADD_NEW_ID',
  startSuffix: 'INPROGRESS' as const,
  unknownOutcomeMessage:
    'We did not get a clear response, so this ID may have been registered. Please check the list before you try again. Some IDs need approval before they are listed.',
  send: {
    ...action<IdHolder & Record<string, unknown>, IdRegistered>(method, {
      sign: 'session',
      fixedFields,
    }),
    isSuccessWithoutCode: ({ T_DATA }: IdRegistered) => T_DATA?.id,
  },
});

const list = (key: string, type: string) => ({ key, type, startSuffix: 'INPROGRESS' }) as const;

export const { reducer: remittanceIdReducer, requests: remittanceIdRequests } = defineRequests(
  'sendmoney',
  {
    fetchUserIds: query({
      ...list('fetchIdReponse', 'FETCH_USER_ID'),
      keepNulls: true,
      send: fetchIds('kzr_wenzo_service/fetch_available_ids'),
    }),
    getIdTypes: query({
      ...list('idTypes', 'GET_ID_TYPE'),
      send: action<undefined, { T_DATA?: IdType[] }>('kzr_wenzo_service/fetch_secbank_id_types'),
    }),
    addNewId: request(
      registration('kzr_wenzo_service/create_remitpayout_id3', { ip: ApiConfig.placeholderIp }),
    ),

    FetchApprovedIdType: query({
      ...list('FetchApprovedIdTypeResponse', 'FETCH_APPROVED_ID_TYPE'),
      keepNulls: true,
      send: fetchIds('kzr_wenzo_payout/fetch_available_remitpayout_ids'),
    }),
    FetchIdType: query({ ...list('FetchIdTypeResponse', 'FETCH_ID_TYPE'), send: fetchIdTypes }),
    submitId: request(registration('kzr_wenzo_payout/create_remitpayout_id3')),

    uploadRemittanceImage: request({
      key: 'uploadRemittanceImageResponse',
      type: 'UPLOAD_REMITTANCE_IMAGE',
      send: upload('/src/upload/remittance', {
        name: 'DepositSlip.png',
        requiredInReply: ['url', 'filename'],
      }),
    }),
  },
);

/**
 * The requests with which one service lists and registers people's ID documents. `picture` returns
 * the fields that identify an uploaded photo.
 */
export type IdService = {
  ids: typeof remittanceIdRequests.fetchUserIds;
  types: typeof remittanceIdRequests.getIdTypes;
  register: typeof remittanceIdRequests.addNewId;
  picture: (stored: { url: string; filename: string }) => Record<string, string>;
};

export const bankIdService: IdService = {
  ids: remittanceIdRequests.fetchUserIds,
  types: remittanceIdRequests.getIdTypes,
  register: remittanceIdRequests.addNewId,
  picture: ({ filename }) => ({ sftp_dir: settings.sftpFolder + filename }),
};

/** The service that keeps people's IDs for Western Union, for Maya and for payouts. */
export const payoutIdService: IdService = {
  ids: remittanceIdRequests.FetchApprovedIdType,
  types: remittanceIdRequests.FetchIdType,
  register: remittanceIdRequests.submitId,
  picture: ({ url, filename }) => ({
    attachment: url,
    sftp_filename: filename,
    sftp_path: settings.sftpFolder + filename,
  }),
};

/** Most pages that register a person's ID with `payoutIdService` also send these settings. */
export const sftpSettings = {
  ftp_server: settings.sftpServer,
  ftp_port: settings.sftpPort,
  ftp_user: settings.sftpUser,
  sftp_pass: settings.sftpPassword,
};
