import { useSelector } from 'react-redux';
import { defineFields, LOGOUT } from '@/core/store/reducers';
import { type AppState, dispatch } from '@/core/store/store';
import type { CardPayment } from '@/shared/cardPayment/payment';

type Payments = Record<string, CardPayment | undefined>;

const KEEP_PAYMENT = 'airbnb/types/KEEP_PAYMENT';

/** By the number of their booking, which is one member's own: another payment would charge the card again. */
export const cardPayments = defineFields(
  { cardPayments: {} as Payments },
  {
    [LOGOUT]: (state) => state,
    [KEEP_PAYMENT]: (state, { data }) => ({
      cardPayments: { ...state.cardPayments, ...(data as Payments) },
    }),
  },
);

const selectPayments = ({ airbnb }: AppState) => airbnb.cardPayments as Payments;

/** As `useState` does: what was paid for this booking, and how to keep another payment or none. */
export function useCardPayment(booking: string) {
  const payments = useSelector(selectPayments);
  const keep = (payment?: CardPayment) =>
    // The gateway's record tells more of the card than a phone should keep.
    dispatch({
      type: KEEP_PAYMENT,
      data: { [booking]: payment && { id: payment.id, actions: payment.actions } },
    });
  return [payments[booking], keep] as const;
}
