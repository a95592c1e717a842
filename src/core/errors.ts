import { alert } from '@/platform/alert';
import { type ApiError, isNotProcessed, isRecord, mayHaveActed, serverError } from './api/http';
import { showSessionExpiredAlertOnce } from './sessionExpiredAlert';
import { dispatch } from './store/store';

const isSessionError = (code: unknown) => code === 'E_UNAUTHORIZED' || code === 410;

/** The server has looked at what was asked and said no: nothing broke, and the session stands. */
export const isRefusal = (error: ApiError) =>
  !mayHaveActed(error) &&
  !isSessionError(error.code) &&
  !isNotProcessed(error.code) &&
  error.code !== 411;

/** The words of an error, whichever server it comes from. */
export function errorText(error: unknown): string {
  const message = messageOf(error);
  if (typeof message !== 'string') return JSON.stringify(message) ?? 'Error';
  // The server says so by habit, even in a reply that is of no use.
  return /^success\W*$/i.test(message) ? serverError.message : message;
}

function messageOf(error: unknown): unknown {
  if (Array.isArray(error) && isRecord(error[0]))
    return [error[0].param, error[0].msg].filter(Boolean).join(' ') || error;
  if (!isRecord(error) && !(error instanceof Error)) return error;
  const fields = error as Record<string, unknown>;
  const { message } = fields;
  // A partner's refusal may come wrapped, as an action's reply.
  return (isRecord(message) && message.M) || message || fields.Error || fields.error || error;
}

/** Tells the member what went wrong; an ended session leads to the login. */
export function showError(error: unknown) {
  const code = isRecord(error) ? error.code : undefined;
  if (isSessionError(code)) return showSessionExpiredAlertOnce(dispatch);
  alert('Error!', errorText(error));
}
