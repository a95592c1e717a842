import type { Row } from '@/components/lists/DetailRows';
import { HistoryScreen } from '@/components/lists/HistoryScreen';
import { recordsIn } from '@/core/api/recordsIn';
import { formatDate } from '@/core/dates';
import { useQuery, useRequest } from '@/core/requests/useRequest';
import type { HistoryEntry } from './records';
import { requests } from './requests';
import { listedTransfers } from './rules';

const rowsOf = ({ trackingNo, amount, status, createdAt }: HistoryEntry, more?: Row): Row[] => [
  ['Txn ID', trackingNo],
  more,
  ['Amount', amount, { prefix: 'PHP ' }],
  ['Status', status, { color: status === 'SUCCESS' ? 'green04' : 'red' }],
  ['Date', formatDate(createdAt, 'MMMM D, YYYY h:mm A')],
];

export function BankTransactionsHistory() {
  const history = useQuery(requests.TransactionHistory);
  const inquiry = useRequest(requests.InquireUBX);

  async function inquire({ i2i_reference, trackingNo }: HistoryEntry) {
    const inquiryReply = await inquiry.send({
      i2iReference: i2i_reference,
      senderReference: trackingNo,
    });
    if (inquiryReply) history.refetch();
    return inquiryReply;
  }

  return (
    <HistoryScreen
      title="Credit to bank Transactions"
      items={listedTransfers(recordsIn(history.reply?.data))}
      query={history}
      rows={(entry) => rowsOf(entry)}
      details={(entry) => rowsOf(entry, ['i2i Reference', entry.i2i_reference])}
      isPending={({ status }) => status === 'PENDING'}
      inquire={inquire}
    />
  );
}
