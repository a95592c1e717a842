import { useState } from 'react';
import type { Row } from '@/components/lists/DetailRows';
import { Receipt } from '@/components/payment/Receipt';
import { StatusPage, StatusScreen } from '@/components/payment/StatusPage';
import { formatDateTime } from '@/core/dates';
import { capitalized } from '@/core/text';
import { beingProcessed } from '../requests';
import { accountAt, bankLogo, bankTag } from './accounts';

type Deposit = { bankName?: string; amount?: string | number; transnumber?: string };

const rowsOf = ({ transnumber, bankName, amount }: Deposit, asReceived = false): Row[] => [
  ['Transaction No', transnumber],
  ['Bank Name', bankName],
  asReceived ? ['Amount', amount] : ['Amount', amount ?? 0, 'money'],
];

const resubmit = ({ bankName }: Deposit) => [
  { label: 'Resubmit Proof of Payment', route: 'CashinViaBank', params: accountAt(bankName) },
];

export function BankTransPending(deposit: Deposit) {
  return (
    <StatusScreen
      status={{
        tag: bankTag,
        headline: beingProcessed.title,
        message: beingProcessed.message,
        logo: bankLogo(deposit.bankName),
        status: 'PENDING',
        rows: rowsOf(deposit),
        buttons: [{ label: 'Okay' }],
      }}
    />
  );
}

/** Stands in for the time of the transaction, which the server does not send yet. */
export const sampleTime = '2022-05-05 11:55';

export function BankTransRejected(deposit: Deposit) {
  return (
    <StatusPage
      tag={bankTag}
      icon="rejectedalert"
      headline="Transaction Rejected!"
      logo="kzr"
      message="Sorry! We were unable to verify your top up due to Remarks"
      status="REJECTED"
      time={sampleTime}
      picture="rejected"
      rows={rowsOf(deposit, true)}
      buttons={resubmit(deposit)}
    />
  );
}

export function BankTransCancel(deposit: Deposit) {
  const [now] = useState(() => new Date());
  return (
    <StatusPage
      tag={bankTag}
      icon="cancelicon"
      headline="Transaction Cancelled!"
      logo={bankLogo(deposit.bankName)}
      message={`This transaction was cancelled on ${formatDateTime(now)}`}
      status="CANCELLED"
      time={now}
      picture="cancelled"
      rows={rowsOf(deposit)}
      buttons={resubmit(deposit)}
    />
  );
}

export const topUp = {
  headline: 'Top up completed!',
  logo: 'corvanev2',
  newTransaction: 'BankTransfer',
  buttons: ['Download', 'Share'],
} as const;

type TopUp = {
  username?: string;
  receiverRegcode?: string;
  total?: string | number;
  trackingno?: string;
};

export function BankTransSuccess({
  username = '',
  receiverRegcode,
  total = 0,
  trackingno = '',
}: TopUp) {
  return (
    <Receipt
      {...topUp}
      tag={bankTag}
      rows={[
        ['Sent to', capitalized(username)],
        ['Destination', receiverRegcode],
        ['Total Amount', total, 'money'],
      ]}
      number={trackingno}
    />
  );
}
