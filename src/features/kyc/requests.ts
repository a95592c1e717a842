import { recordsIn } from '@/core/api/recordsIn';
import { toIsoDay } from '@/core/dates';
import { jsonGet, jsonPost, upload, uploadForFilename } from '@/core/requests/senders';
import { defineRequests, query, type RequestState, request } from '@/core/requests/table';
import { createReducer, joinReducers } from '@/core/store/reducers';
import { type AppState, dispatch, getState } from '@/core/store/store';
import { DefaultIdTypes, type IdType } from './idTypes';

/** What the verification collects before its last step, the form about the member. */
type Application = {
  idName?: string;
  kycLevel?: 'BASIC' | 'SEMI';
  /** Despite their names, `idType` and `selfieId` are the URLs of the uploaded pictures. */
  idType?: string;
  selfieId?: string;
};

type Answers = {
  idNumber: string;
  nationality: string;
  civilStatus: string;
  bdate: string;
  bprovince: string;
  bcity: string;
  bbrgy: string;
  addressProvince: string;
  addressCity: string;
  addressBrgy: string;
  addressZip: string;
  address: string;
  employmentType: string;
  role: string;
  employer: string;
  natureOfWork: string;
};

type KycRecord = Partial<Answers> & {
  status?: string;
  kycLevel?: string;
  remarks?: string;
};

export type Submission = Answers &
  Application & {
    fname: string;
    mname: string;
    lname: string;
    mobile: string;
    emailAdd: string;
    id_attachment: string;
    selfie_attachment: string;
    birthProvinceCode?: string;
    birthCityCode?: string;
    addressProvinceCode?: string;
    addressCityCode?: string;
  };

export type AccountUpdate = Record<string, unknown> & { birthdate?: string };

const accountUpdate = jsonPost<AccountUpdate, unknown>('/account/update');

/** The server wants a date without a time, and the names of places without their codes. */
function updateBody({ birthdate, ...update }: AccountUpdate): AccountUpdate {
  const codes = ['birthCityCode', 'birthProvinceCode', 'addressProvinceCode', 'addressCityCode'];
  const fields = Object.entries(update).filter(([name]) => !codes.includes(name));
  return { ...Object.fromEntries(fields), ...(birthdate && { birthdate: toIsoDay(birthdate) }) };
}

const { reducer, requests } = defineRequests('kyc', {
  // No screen sends this request yet.
  getIDs: query({
    key: 'identification',
    type: 'GET_IDS',
    startSuffix: 'LOAD',
    initial: DefaultIdTypes,
    keepOnError: true,
    successAction: ({ data }: { data?: { identifications?: IdType[] } }) => ({
      data: recordsIn(data?.identifications),
    }),
    send: jsonGet<undefined, { identifications?: IdType[] }>('/identifications/get'),
  }),
  kycdetails: query({
    key: 'kycdetails',
    type: 'GET_USER_DETAILS',
    startSuffix: 'LOAD',
    clearOnStart: true,
    // The session's reducer also reads this action, for the status of the verification.
    successAction: ({ data = {} }: { data?: KycRecord }) => ({ data }),
    send: jsonGet<undefined, KycRecord>((_, { regcode }) => `/users/kyc/${regcode}`),
  }),
  // A `query`, so that a late reply is ignored: a member who has gone back may choose another ID.
  upload: query({
    key: 'upload',
    type: 'UPLOADING',
    startSuffix: 'LOAD',
    clearOnStart: true,
    send: upload('/src/upload/v2-kyc', {
      name: 'ID.png',
      extraFields: ({ uri }) => ({ uri }),
    }),
  }),
  uploadFace: query({
    key: 'uploadFace',
    type: 'UPLOADING_FACE',
    send: uploadForFilename('/src/upload', { name: 'selfieId.png', quality: 0.6 }),
  }),
  submit: request({
    key: 'submission',
    type: 'SUBMIT',
    send: jsonPost<Submission, unknown>('/users/kyc-create', { autoFields: ['regcode'] }),
  }),
  resendCode: request({
    key: 'resendCode',
    type: 'RESEND_CODE',
    send: jsonPost<{ requestType: string }, unknown>('/otp-number/request'),
  }),
  updateProfile: request({
    key: 'updateProfile',
    type: 'UPDATE_PROFILE',
    startSuffix: 'LOAD',
    send: { ...accountUpdate, send: (body) => accountUpdate.send(updateBody(body)) },
  }),
  changePassword: request({
    key: 'changePassword',
    type: 'CHANGE_PASSWORD',
    startSuffix: 'LOAD',
    send: jsonPost<AccountUpdate, unknown>('/password/update'),
  }),
});

export { requests };

const application = createReducer<{ editProfileInput: Application }>(
  { editProfileInput: {} },
  {
    'kyc/types/SET_EDIT_PROFILE': (_, { data }) => ({ editProfileInput: data as Application }),
    'kyc/types/UPDATE_PROFILE_SUCCESS': () => ({ editProfileInput: {} }),
  },
);

export const kyc = joinReducers(reducer, application);

export const selectApplication = (state: AppState) => state.kyc.editProfileInput as Application;

export const selectIdTypes = (state: AppState) =>
  (state.kyc.identification as RequestState<IdType[]>).data;

/** The member's answers, as last loaded from the server or submitted in the app. */
export const selectKycRecord = (state: AppState) =>
  (state.kyc.kycdetails as RequestState<KycRecord>).data;

const setApplication = (data: Application) =>
  dispatch({ type: 'kyc/types/SET_EDIT_PROFILE', data });

export const startApplication = () => setApplication({});

export const addToApplication = (changes: Application) =>
  setApplication({ ...selectApplication(getState()), ...changes });

/** Puts submitted answers into the Redux store, as if the server had just sent them. */
export const processing = (data: KycRecord) =>
  dispatch({ type: 'kyc/types/GET_USER_DETAILS_SUCCESS', data });
