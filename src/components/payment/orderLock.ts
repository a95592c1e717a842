import { alert } from '@/platform/alert';

const underWay = new Set<string>();

/** Until the outcome of an order is known, the same one is not paid again, whatever screen asks. */
export async function oncePerOrder<Result>(order: string, pay: () => Promise<Result>) {
  if (underWay.has(order)) {
    alert('Notice', 'This payment is already on its way. You will read here how it ends.');
    return;
  }
  underWay.add(order);
  try {
    return await pay();
  } finally {
    underWay.delete(order);
  }
}
