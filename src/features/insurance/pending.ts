import { toStatus } from '@/components/payment/afterPayment';
import type { StringOrNumber } from './requests';

const services = {
  FPG: 'Personal Accident Insurance - FPG',
  Malayan: 'Personal Accident Insurance - Malayan',
  MaxiCare: 'Prepaid Health - MaxiCare',
};

type Purchase = { name: string; contact: string; amount: StringOrNumber; TN?: string };

export const toPending = (
  insurer: keyof typeof services,
  { name, contact, amount, TN }: Purchase,
) =>
  toStatus(`${insurer}Pending`, {
    tag: 'INSURANCE',
    headline: 'Insurance Status',
    logo: 'personal',
    message: 'Transaction is being processed.',
    status: 'PENDING',
    rows: [
      ['Service', services[insurer]],
      insurer === 'MaxiCare' && ['Transaction Number: ', TN],
      ['Account Name', name],
      ['Contact #', contact],
      ['Total Amount', amount, 'money'],
    ],
    buttons: [{ label: 'Go to Home' }],
  });
