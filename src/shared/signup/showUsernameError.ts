import type { ApiError } from '@/core/api/http';
import { showError } from '@/core/errors';
import { alert } from '@/platform/alert';

/** Says why the check of a new username failed: the server's own refusal means that it is taken. */
export function showUsernameError(error: ApiError) {
  if (error.code !== 'API_ERROR') return showError(error);
  alert('Error!', 'Username has already taken. Please try different username!');
}
