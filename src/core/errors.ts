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

export const errorText = (error: unknown) => messageIn(error) || serverError.message;

/** Says what the error is about, for a member who is elsewhere. An ended session keeps its usual message. */
export const describeError = (error: ApiError, what: string): ApiError =>
  error.code === 'E_UNAUTHORIZED' ? error : { ...error, message: `${what}: ${errorText(error)}` };

/** Shows an error to the member, who must log in again if the session has expired. */
export function showError(error: unknown) {
  const code = isRecord(error) ? error.code : undefined;
  if (isSessionError(code)) return showSessionExpiredAlertOnce(dispatch);
  alert('Error!', errorText(error));
}
