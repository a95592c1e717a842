import { useEffect } from 'react';
import { Receipt, type ReceiptRecord } from '@/components/payment/Receipt';
import { ApiConfig } from '@/core/api/config';
import { openPage } from '@/platform/openPage';

export function MalayanSuccessv2({ receipt }: { receipt: ReceiptRecord }) {
  const { number } = receipt;
  useEffect(() => {
    if (!number) return;
    const address = `${ApiConfig.reportsPortal}/portal/malayan_receipt/${encodeURIComponent(number)}`;
    // The page opens without a press, so a browser may block it.
    openPage(address).catch(() => {});
  }, [number]);
  return <Receipt {...receipt} />;
}
