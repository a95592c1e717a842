import type { ApiError } from '@/core/api/http';
import { showError } from '@/core/errors';
import { alert } from '@/platform/alert';

/** A refusal by the server (`API_ERROR`) means that the username is taken. */
export function showUsernameError(error: ApiError) {
  if (error.code !== 'API_ERROR') return showError(error);
  alert('Error!', 'Username has already taken. Please try different username!');
}
