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
 * A card payment that is finished outside the app: its page is opened, and each return makes one check.
 * `messageFor` says what a status means; one without words leaves the payment open. `isAsked` there is
 * true where a press has asked, not a return. The pair after it holds the payment, as `useState`
 * does. `where` tells a member who has not come back in which list to look for it.
 *
 * Give `usePayment` the `end`, draw `over` after the checkout, and let `resume` take the place of
 * `start` once it is there, so that the card is not charged twice.
 */
export function useCardAuthentication(
  row: StatusCheck,
  messageFor: (status: string, isAsked: boolean) => string | undefined,
  [made, keep]: [CardPayment | undefined, Dispatch<CardPayment>],
  where = seeReportsMessage,
) {
  const [result, setResult] = useState<string>();
  const status = useRequest(row);
  const { isFocused } = useUntypedNavigation();
  const told = useRef(() => {});
  // A payment that is answered in the background waits for its member's return, to open its page then.
  const waits = useRef(false);

  async function check({ id }: CardPayment, isAsked: boolean) {
    const said = (await status.send({ request_payment_id: id }))?.data?.status;
    const words = said && messageFor(said, isAsked);
    if (!words) return;
    told.current();
    setResult(words);
  }
  // Below another screen, its words would be taken for that one's.
  useOnForeground(() => made && !waits.current && isFocused() && check(made, false));

  function goOn(payment: CardPayment) {
    waits.current = false;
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
      keep(data);
      waits.current = true;
      const isTold = new Promise<void>((resolve) => {
        told.current = resolve;
      });
      const outside = authenticationUrl(data)
        ? { message: paidOutsideMessage(where), until: isTold }
        : undefined;
      return stayOnPage(cardPaymentMessage(data, where), () => goOn(data), outside);
    },
    resume:
      made &&
      (async () => {
        goOn(made);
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
