import { isWebUrl } from '@/platform/links';

/**
 * The gateway's record of a card payment; its first action is the page that authenticates the card.
 */
export type CardPayment = { id: string; actions?: { url?: string }[] };

export const seeReportsMessage = 'Refresh "Reports" to see it.';

const notCompleted = {
  title: 'Card payment not completed',
  message: 'You left before the payment page opened, so this payment is not complete.',
};

/** This message must not say "start again": the member may have paid on the page already. */
export const paidOutsideMessage = (hint = seeReportsMessage) =>
  `If you have already paid, your payment will still go through. ${hint}`;

export const authenticationUrl = ({ actions }: CardPayment) => [actions?.[0]?.url].find(isWebUrl);

/** The message for a member who has left the screen before the reply arrives. */
export const cardPaymentMessage = (payment: CardPayment, hint = seeReportsMessage) =>
  authenticationUrl(payment) ? notCompleted : { title: 'Card payment sent', message: hint };
