import { alert } from '@/platform/alert';
import {
  type ApiError,
  isNotProcessed,
  isRecord,
  mayHaveActed,
  messageIn,
  serverError,
} from './api/http';
import { showSessionExpiredAlertOnce } from './sessionExpiredAlert';
import { dispatch } from './store/store';

const isSessionError = (code: unknown) => code === 'E_UNAUTHORIZED' || code === 410;

/** Whether the server has processed the request and refused it, with the session still valid. */
export const isRefusal = (error: ApiError) =>
  !mayHaveActed(error) &&
  !isSessionError(error.code) &&
  !isNotProcessed(error.code) &&
  error.code !== 411;

/** The message of an error from any of the servers. */
export function errorText(error: unknown): string {
  const message = messageOf(error);
  if (typeof message !== 'string') return JSON.stringify(message) ?? 'Error';
  // The server sends "Success" by habit, even in a reply that can't be used.
  return /^success\W*$/i.test(message) ? serverError.message : message;
}

function messageOf(error: unknown): unknown {
  if (Array.isArray(error) && isRecord(error[0]))
    return [error[0].param, error[0].msg].filter(Boolean).join(' ') || messageOf(error[0]);
  if (!isRecord(error)) return error;
  return messageIn(error) || error.message || serverError.message;
}

/** Shows an error to the member, who must log in again if the session has expired. */
export function showError(error: unknown) {
  const code = isRecord(error) ? error.code : undefined;
  if (isSessionError(code)) return showSessionExpiredAlertOnce(dispatch);
  alert('Error!', errorText(error));
}
