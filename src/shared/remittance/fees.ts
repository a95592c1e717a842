import { serverError } from '@/core/api/http';
import { areOptionalAmounts, type MaybeAmount } from '@/core/money';
import type { Sender } from '@/core/requests/table';

/** A line of the `FeePanel` with the fee as the server sent it. */
export const feeAsReceived = (label: string, fee: MaybeAmount) =>
  [label, fee, `Php ${(fee ?? '') === '' ? '0.00' : fee}`] as const;

/** Makes a request fail if a fee in its reply is not a number; missing fees are allowed. */
export const withFees = <Body, Reply>(
  sender: Sender<Body, Reply>,
  feesIn: (reply: Reply) => MaybeAmount[],
): Sender<Body, Reply> => ({
  ...sender,
  refusal: (reply) => (areOptionalAmounts(...feesIn(reply)) ? undefined : serverError),
});
