import { withoutNulls } from './api/withoutNulls';
import type { AppState } from './store/store';
import { joinWords } from './text';

/**
 * The account's record from the server, with fields that the app adds. It is there before the login
 * is complete, and empty after a logout.
 */
export type SessionRecord = {
  FIRSTNAME?: string;
  MIDDLENAME?: string;
  LASTNAME?: string;
  REGCODE?: string;
  EMAIL?: string;
  MOBILE?: string;
  USERLEVEL?: string | number;
  USER_KYC?: string;
  KYC_LEVEL?: string;
  IS_KYC?: { status?: string; kycLevel?: string };
  SYSTEM_KEY_TOKEN?: { token?: string };
  USER_ACCESS_LEVEL?: AccessFlags;
  isDormant?: boolean | number;
  isActivated?: boolean | number;
  [field: string]: unknown;
};

export type AccessFlags = Record<string, unknown>;

export type SessionCredentials = {
  session: string;
  regcode: string;
  fullname: string;
  mobile: string;
  email: string;
};

/** The session with its `null` fields, for requests that send all of it back to the server. */
export const selectRawSession = (state: AppState): SessionRecord => state.login.session;

let cleaned: { raw: SessionRecord; record: SessionRecord } | undefined;

export function selectSession(state: AppState): SessionRecord {
  const raw = selectRawSession(state);
  if (cleaned?.raw !== raw) cleaned = { raw, record: withoutNulls(raw) };
  return cleaned.record;
}

export const selectAccessFlags = (state: AppState): AccessFlags =>
  selectSession(state).USER_ACCESS_LEVEL ?? noFlags;

const noFlags: AccessFlags = {};

function credentialsOf(record: SessionRecord): SessionCredentials {
  const { FIRSTNAME, MIDDLENAME, LASTNAME } = record;
  return {
    session: record.SYSTEM_KEY_TOKEN?.token ?? '',
    regcode: record.REGCODE ?? '',
    fullname: joinWords(FIRSTNAME, MIDDLENAME, LASTNAME),
    mobile: record.MOBILE ?? '',
    email: record.EMAIL ?? '',
  };
}

let last: { record: SessionRecord; credentials: SessionCredentials } | undefined;

/**
 * `session` is the login's token, `regcode` the account code. Returns the same object until the
 * session changes.
 */
export function selectSessionCredentials(state: AppState): SessionCredentials {
  const record = selectSession(state);
  if (last?.record !== record) last = { record, credentials: credentialsOf(record) };
  return last.credentials;
}

export function selectCredentialsIfLoggedIn(state: AppState) {
  return state.login.isLoggedIn ? selectSessionCredentials(state) : undefined;
}

const verifiedLevels = ['SEMI', 'FULLY'];

export const isKycApproved = (record: SessionRecord) =>
  (record.IS_KYC?.status ?? record.USER_KYC) === 'APPROVED';

/**
 * To open services from the home screen or the search, except "Network", a member needs an approved
 * KYC or the KYC level "SEMI" or "FULLY".
 */
export const isVerifiedForServices = (record: SessionRecord) =>
  isKycApproved(record) ||
  verifiedLevels.includes(record.IS_KYC?.kycLevel ?? record.KYC_LEVEL ?? '');
