import type { PictureTile } from '@/components/lists/PictureGrid';
import type { ReceiptRecord } from '@/components/payment/Receipt';
import type { StatusRecord } from '@/components/payment/StatusPage';

export type Plan = { name: string; amount: number };

const plansOf = (title: string, count: number) => ({
  title,
  items: Array.from(
    { length: count },
    (_, index): Plan => ({ name: title, amount: 5 * (index + 1) }),
  ),
});

export const networks = [plansOf('SMART', 6), plansOf('GLOBE', 5000), plansOf('SUN', 0)];

export const products: PictureTile[] = [
  {
    picture: 'hotel_img',
    price: 'PHP 4,200.00',
    name: 'A weekend for two by the sea, with breakfast and a late check-out',
  },
  { picture: 'prima_gold', price: 'PHP 999.00', name: 'Gold card', soldOut: true },
  { picture: 'prima_silver', price: 'PHP 499.00', name: 'Silver card' },
  { price: 'PHP 100.75', name: 'Without a picture' },
  { picture: 'allset', price: 'PHP 50.00', name: 'Gift wrap' },
];

export const receipt: ReceiptRecord = {
  tag: 'BUY LOAD SPECIAL',
  headline: 'Buy load completed!',
  time: '2026-02-14T15:04:00',
  rows: [
    ['Network', 'SMART'],
    ['Load Type', 'UNLI CALLS AND TEXTS TO ALL NETWORKS WITH 2 GB DATA FOR 30 DAYS'],
    ['Mobile Number', '09171234567'],
    ['Total Amount', 299, 'money'],
  ],
  number: 'KZR0000123456',
  newTransaction: 'Gallery',
  buttons: ['Download', 'Share'],
};

export const pendingReceipt: ReceiptRecord = {
  headline: 'Booking Pending',
  subtitle: 'We will send you an email once it is confirmed.',
  time: false,
  rows: [['Total Amount', 4200, 'money']],
  numberLabel: 'Reference No.',
  number: 'R-1042',
  otherNumber: ['ECOC No.', 'E-77'],
  buttons: ['Save Image', 'Share'],
  shareText: 'Reference No. R-1042',
};

export const status: StatusRecord = {
  tag: 'SEND MONEY',
  headline: 'Transaction Processing',
  logo: 'western',
  message: 'Your fund will be credited once payment is confirmed.',
  status: 'PROCESSING',
  rows: [
    ['Transaction No', 'KZR0000123456'],
    ['Total Amount', 1500, 'money'],
  ],
  buttons: [{ label: 'Go to home page' }],
};
