import { useState } from 'react';
import { Dialog } from '@/components/dialogs/Dialog';
import { HistoryScreen } from '@/components/lists/HistoryScreen';
import { useQuery, useRequest } from '@/core/requests/useRequest';
import { requests } from '../requests';
import { inquiryMessage, paymentsOf, statusOf } from './rules';

export function TransactionsHistory() {
  const [page, setPage] = useState(1);
  const [result, setResult] = useState<string>();
  const history = useQuery(requests.FetchTransHistory, { body: { page } });
  const inquiry = useRequest(requests.DragonpayInquiry);

  const reply = history.reply?.message === 'No Existing Transaction' ? undefined : history.reply;
  const total = Number(reply?.total_pages);
  if (total === 0 && page !== 0) setPage(0);

  function closeResult() {
    setResult(undefined);
    history.refetch();
  }

  return (
    <>
      <HistoryScreen
        title="Dragonpay Transactions"
        items={reply ? paymentsOf(reply) : []}
        query={history}
        pages={total >= 0 ? { page, total, onChange: setPage } : undefined}
        rows={(payment) => [
          ['Txn ID', payment.txnid],
          ['Status', statusOf(payment)],
        ]}
        details={(payment) => [
          ['Txn ID', payment.txnid],
          ['Ref No.', payment.refno],
          ['Amount', payment.amount, { prefix: payment.ccy && `${payment.ccy} ` }],
          ['Charge', payment.charge],
          ['Status', statusOf(payment)],
        ]}
        remark={({ message }) => message}
        isPending={({ status }) => status === 'P'}
        inquire={async ({ txnid }) => {
          const inquiryReply = await inquiry.send({ txnid });
          if (inquiryReply) setResult(inquiryMessage(inquiryReply, txnid));
          return inquiryReply;
        }}
      />
      <Dialog visible={result !== undefined} message={result} onClose={closeResult} />
    </>
  );
}
