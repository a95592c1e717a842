import { formatPesosWithCommas } from './formats.ts';
import type { Member, ReportLine, WalletName } from './members.ts';
import { consumeOtp } from './otp.ts';
import { onRollback, refuse } from './refusal.ts';

type Order = {
  type: string;
  /** In centavos, like the charge and the income. */
  amount: number;
  wallet?: WalletName;
  charge?: number;
  income?: number;
  /** Only for orders that already have a tracking number; others get a new one. */
  trackingNumber?: string;
};

let count = 0;

const pesos = (centavos: number) => centavos / 100;

function changeWallet(member: Member, order: Order, change: number) {
  const { type, amount, wallet = 'Wallet', charge = 0, income = 0 } = order;
  if (![amount, charge, income].every((sum) => Number.isSafeInteger(sum) && sum >= 0)) {
    throw new Error(`${type}: amounts are whole centavos, not ${amount}, ${charge}, ${income}`);
  }
  const before = member.wallets[wallet];
  const after = before + change;
  if (after < 0) refuse('Insufficient balance.');
  count += 1;
  const line: ReportLine = {
    transType: type,
    trackingNumber: order.trackingNumber ?? `CV${String(count).padStart(8, '0')}`,
    createdAt: new Date().toISOString(),
    amount: pesos(amount),
    charge: pesos(charge),
    income: pesos(income),
    balanceBefore: pesos(before),
    balanceAfter: pesos(after),
  };
  const { report } = member;
  member.wallets[wallet] = after;
  member.report = [line, ...report];
  onRollback(() => {
    member.wallets[wallet] = before;
    member.report = report;
  });
  return line;
}

/** With `otpPurpose`, the payment uses up a verified OTP that was sent for this purpose. */
export function debit(member: Member, order: Order & { otpPurpose?: string }) {
  if (order.otpPurpose) consumeOtp(member.regcode, order.otpPurpose);
  return changeWallet(member, order, -(order.amount + (order.charge ?? 0)));
}

export function checkLimits(amount: number, minimum: number, maximum: number) {
  if (amount >= minimum && amount <= maximum) return amount;
  const [least, most] = [minimum, maximum].map(formatPesosWithCommas);
  return refuse(`The amount must be between PHP ${least} and PHP ${most}.`);
}

export const credit = (member: Member, order: Order) => changeWallet(member, order, order.amount);
