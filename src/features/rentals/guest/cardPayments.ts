import { useSelector } from 'react-redux';
import { createReducer, LOGOUT } from '@/core/store/reducers';
import { type AppState, dispatch, getState } from '@/core/store/store';
import type { CardPayment } from '@/shared/cardPayment/payment';

type Payments = Record<string, CardPayment | undefined>;

const SAVE_PAYMENT = 'airbnb/types/SAVE_PAYMENT';

/**
 * Card payments by booking number. They outlast a logout, because paying again would charge the
 * card twice.
 */
export const cardPayments = createReducer(
  { cardPayments: {} as Payments },
  {
    [LOGOUT]: (state) => state,
    [SAVE_PAYMENT]: (state, { data }) => ({
      cardPayments: { ...state.cardPayments, ...(data as Payments) },
    }),
  },
);

export const cardPaymentOf = (booking: string, { airbnb } = getState()) =>
  (airbnb.cardPayments as Payments)[booking];

/** Without `payment`, removes the saved payment, so that the booking can be paid again. */
export const saveCardPayment = (booking: string, payment?: CardPayment) =>
  // Save only these fields: the full record has more card details than a phone should keep.
  dispatch({
    type: SAVE_PAYMENT,
    data: { [booking]: payment && { id: payment.id, actions: payment.actions } },
  });

export function useCardPayment(booking: string) {
  const payment = useSelector((state: AppState) => cardPaymentOf(booking, state));
  return [payment, (newPayment?: CardPayment) => saveCardPayment(booking, newPayment)] as const;
}
