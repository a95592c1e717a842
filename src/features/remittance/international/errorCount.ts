import type { ApiError } from '@/core/api/http';
import { createReducer, LOGOUT } from '@/core/store/reducers';
import { dispatch, getState } from '@/core/store/store';

const SET = 'remittance/types/CEBUANA_ERROR_COUNT';
const RESET = 'remittance/types/RESET_ERROR_CEBUANA_ERROR_COUNT';

const initial = { CebuanaErrorCount: { data: 0 } };

/** Counts payouts refused with 402 since the last success, for all accounts on this phone. */
export const errorCount = createReducer(initial, {
  [SET]: (_, { data }) => ({ CebuanaErrorCount: { data: data as number } }),
  [RESET]: () => initial,
  [LOGOUT]: () => ({}),
});

/**
 * Counts a refusal with code 402. Returns true for the first, which offers to update the
 * beneficiary.
 */
export function countRefusal({ code }: ApiError): boolean {
  if (Number(code) !== 402) return false;
  const before = (getState().remittance as typeof initial).CebuanaErrorCount.data;
  dispatch({ type: SET, data: before + 1 });
  return before === 0;
}

export const resetErrorCount = () => dispatch({ type: RESET });
