import { useState } from 'react';
import type { Row } from '@/components/lists/DetailRows';
import { StatusPage } from '@/components/payment/StatusPage';
import { formatDateTime } from '@/core/dates';
import type { Order } from './records';
import { orderRows } from './rules';

type Props = Order & { trackNo?: string };

const card = { tag: 'SEND MONEY', logo: 'cebuana_pending' } as const;

const rowsOf = (send: Props): Row[] => [
  ['Transaction No', send.trackNo],
  ['Service/Partner', 'Cebuana Send'],
  ...orderRows(send, 'PHP '),
];

export const Pending = (send: Props) => (
  <StatusPage
    {...card}
    headline="Transaction Verification"
    message="A code will be sent to your email address to verify your transaction."
    status="PENDING"
    rows={rowsOf(send)}
    buttons={[
      { label: 'Go to Verification', route: 'WenzoToCebuana' },
      { label: 'Cancel Transaction', route: 'CebuanaCancellation' },
    ]}
  />
);

export function Cancelled(send: Props) {
  const [now] = useState(() => formatDateTime(new Date()));
  return (
    <StatusPage
      {...card}
      icon="cancelicon"
      headline="Transaction Cancelled!"
      message={`This transaction was cancelled on ${now}`}
      status="CANCELLED"
      time={false}
      picture="cancelled"
      rows={rowsOf(send)}
      buttons={[{ label: 'Resubmit another transaction', route: 'WenzoToCebuana' }]}
    />
  );
}
