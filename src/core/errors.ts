import { alert, untilAlertsClosed } from '@/platform/alert';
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

export const isSessionError = (code: unknown) => code === 'E_UNAUTHORIZED' || code === 410;

/** Whether the server has processed the request and refused it, with the session still valid. */
export const isRefusal = (error: ApiError) =>
  !mayHaveActed(error) &&
  !isSessionError(error.code) &&
  !isNotProcessed(error.code) &&
  error.code !== 411;

export const errorText = (error: unknown) => messageIn(error) || serverError.message;

/** Adds what has failed, for a member who has left the page: "GCash: No funds". */
export const describeError = (error: ApiError, description: string): ApiError =>
  error.code === 'E_UNAUTHORIZED'
    ? error
    : { ...error, message: `${description}: ${errorText(error)}` };

export function showError(error: unknown) {
  const code = isRecord(error) ? error.code : undefined;
  if (isSessionError(code)) return showSessionExpiredAlertOnce(dispatch);
  alert('Error!', errorText(error));
}

const openMessages = new Set<string>();

/**
 * Shows a query's error, unless the same message is still open: several queries often fail at once
 * for the same reason.
 */
export async function showQueryError(error: unknown) {
  const message = errorText(error);
  if (openMessages.has(message)) return;
  openMessages.add(message);
  showError(error);
  await untilAlertsClosed();
  openMessages.delete(message);
}
