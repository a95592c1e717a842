import type { NewReceipt } from '@/components/payment/afterPayment';
import type { Amount } from '@/core/money';
import type { Parties } from '@/shared/remittance/ClientParty';

export const clientReceipt = (
  partner: string,
  { sender, beneficiary }: Partial<Parties>,
  total: Amount | undefined,
): NewReceipt => ({
  tag: 'Send Money',
  headline: 'Transaction completed!',
  rows: [
    ['Service/Partner', partner],
    ['Sender', sender?.fullname],
    ['Beneficiary', beneficiary?.fullname],
    ['Currency', 'PHP - Philippine Peso'],
    ['Total Amount', total, 'money'],
  ],
});
