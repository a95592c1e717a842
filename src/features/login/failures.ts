import type { ApiError } from '@/core/api/http';
import { errorText, showError } from '@/core/errors';

/** Nobody is logged in yet, so a refusal never speaks of an ended session: its words alone are shown. */
export const showRefusal = (error: ApiError) => showError(errorText(error));
