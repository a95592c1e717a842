import { isRecord } from '@/core/api/http';
import { alert } from '@/platform/alert';
import { payer } from './paymentNotes';

const underWay = new Set<string>();

/** A password or a code that is typed anew makes no other order. */
const proof = /pass(word)?$|^otp(_?(code|id))?$/i;

const textOf = (order: unknown) =>
  JSON.stringify(order, (_, value) => {
    if (!isRecord(value)) return value;
    const names = Object.keys(value).filter((name) => !proof.test(name));
    return Object.fromEntries(names.sort().map((name) => [name, value[name]]));
  });

/** Until the outcome of an order is known, its member cannot pay the same one again. */
export async function oncePerOrder<Result>(order: unknown, pay: () => Promise<Result>) {
  const name = textOf([payer(), order]);
  if (underWay.has(name)) {
    alert('Notice', 'This payment is already on its way. You will read here how it ends.');
    return;
  }
  underWay.add(name);
  try {
    return await pay();
  } finally {
    underWay.delete(name);
  }
}
