import type { ApiError } from '@/core/api/http';
import { errorText, showError } from '@/core/errors';

/** Shows only the message: before a login, an error code can't mean that the session has ended. */
export const showRefusal = (error: ApiError) => showError(errorText(error));
