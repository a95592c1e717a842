import { type Dispatch, useRef, useState } from 'react';
import { Dialog } from '@/components/dialogs/Dialog';
import { Loading } from '@/components/dialogs/Loading';
import { stayOnPage } from '@/components/payment/afterPayment';
import { goHome } from '@/components/payment/Receipt';
import type { JsonReply } from '@/core/api/jsonApi';
import { useUntypedNavigation } from '@/core/navigation/untypedNavigation';
import type { RequestDefinition } from '@/core/requests/table';
import { useRequest } from '@/core/requests/useRequest';
import { useOnForeground } from '@/platform/useOnForeground';
import { openPaymentPage } from './openPaymentPage';
import {
  authenticationUrl,
  type CardPayment,
  cardPaymentMessage,
  paidOutsideMessage,
  seeReportsMessage,
} from './payment';

type StatusCheck = RequestDefinition<
  { request_payment_id: string },
  JsonReply<{ status?: string }>
>;

/**
 * Finishes a card payment on the gateway's page outside the app, and checks its status when the
 * member returns from it. `messageFor` returns the message for a final status, or undefined while
 * the payment is open; `isAsked` is true if the member pressed a button. `hint` says in which list
 * a member who has left can find the payment.
 *
 * Pass `onSuccess` to `usePayment` and render `dialogs` after the checkout. Once `resume` is
 * defined, call it instead of `start`, so that the card is not charged twice.
 */
export function useCardAuthentication(
  statusRequest: StatusCheck,
  messageFor: (status: string, isAsked: boolean) => string | undefined,
  [cardPayment, setCardPayment]: [CardPayment | undefined, Dispatch<CardPayment>],
  hint = seeReportsMessage,
) {
  const [result, setResult] = useState<string>();
  const status = useRequest(statusRequest);
  const { isFocused } = useUntypedNavigation();
  const onOutcomeShown = useRef(() => {});
  // Whether the web page of a new payment must still be opened. Until then, there is no status to
  // check when the member returns to the app.
  const mustOpenPage = useRef(false);

  async function check({ id }: CardPayment, isAsked: boolean) {
    const cardStatus = (await status.send({ request_payment_id: id }))?.data?.status;
    const message = cardStatus && messageFor(cardStatus, isAsked);
    if (!message) return;
    onOutcomeShown.current();
    setResult(message);
  }
  // Don't check the payment while another screen covers this one: the message would seem to belong
  // to that screen.
  useOnForeground(
    () => cardPayment && !mustOpenPage.current && isFocused() && check(cardPayment, false),
  );

  function continuePayment(payment: CardPayment) {
    mustOpenPage.current = false;
    const page = authenticationUrl(payment);
    if (page) openPaymentPage(page);
    else check(payment, true);
  }

  function leave() {
    setResult(undefined);
    goHome();
  }

  return {
    onSuccess({ data }: { data: CardPayment }) {
      setCardPayment(data);
      mustOpenPage.current = true;
      const outcomeShown = new Promise<void>((resolve) => {
        onOutcomeShown.current = resolve;
      });
      const outside = authenticationUrl(data)
        ? { message: paidOutsideMessage(hint), until: outcomeShown }
        : undefined;
      return stayOnPage(cardPaymentMessage(data, hint), () => continuePayment(data), outside);
    },
    resume:
      cardPayment &&
      (async () => {
        continuePayment(cardPayment);
        return true;
      }),
    dialogs: (
      <>
        <Loading isLoading={status.busy} />
        <Dialog
          visible={result !== undefined}
          message={result}
          onClose={leave}
          buttons={[{ label: 'Confirm', onPress: leave }]}
        />
      </>
    ),
  };
}
