import { useSelector } from 'react-redux';
import { createReducer, LOGOUT } from '@/core/store/reducers';
import { type AppState, dispatch, getState } from '@/core/store/store';
import type { CardPayment } from '@/shared/cardPayment/payment';

type Payments = Record<string, CardPayment | undefined>;

const KEEP_PAYMENT = 'airbnb/types/KEEP_PAYMENT';

/**
 * Card payments by booking number. They outlast a logout, as a second one would charge the card
 * again.
 */
export const cardPayments = createReducer(
  { cardPayments: {} as Payments },
  {
    [LOGOUT]: (state) => state,
    [KEEP_PAYMENT]: (state, { data }) => ({
      cardPayments: { ...state.cardPayments, ...(data as Payments) },
    }),
  },
);

export const cardPaymentOf = (booking: string, { airbnb } = getState()) =>
  (airbnb.cardPayments as Payments)[booking];

/** Without `made`, removes the saved payment, so that the booking can be paid again. */
export const keepCardPayment = (booking: string, made?: CardPayment) =>
  // Save only these fields: the gateway's record has more card details than a phone should keep.
  dispatch({
    type: KEEP_PAYMENT,
    data: { [booking]: made && { id: made.id, actions: made.actions } },
  });

/** Works like `useState`: returns the booking's payment, and a function to save or remove it. */
export function useCardPayment(booking: string) {
  const payment = useSelector((state: AppState) => cardPaymentOf(booking, state));
  return [payment, (made?: CardPayment) => keepCardPayment(booking, made)] as const;
}
