import { useSelector } from 'react-redux';
import { createReducer, LOGOUT } from '@/core/store/reducers';
import { type AppState, dispatch, getState } from '@/core/store/store';
import type { CardPayment } from '@/shared/cardPayment/payment';

type Payments = Record<string, CardPayment | undefined>;

const KEEP_PAYMENT = 'airbnb/types/KEEP_PAYMENT';

/** By the number of their booking, which is one member's own: another payment would charge the card again. */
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

/** Without a payment, another can be begun for this booking. */
export const keepCardPayment = (booking: string, made?: CardPayment) =>
  // The gateway's record tells more of the card than a phone should keep.
  dispatch({
    type: KEEP_PAYMENT,
    data: { [booking]: made && { id: made.id, actions: made.actions } },
  });

/** As `useState` does: the payment that was begun for this booking, and what keeps another or none. */
export function useCardPayment(booking: string) {
  const payment = useSelector((state: AppState) => cardPaymentOf(booking, state));
  return [payment, (made?: CardPayment) => keepCardPayment(booking, made)] as const;
}
