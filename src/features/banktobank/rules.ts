import type { JsonReply } from '@/core/api/jsonApi';
import { recordsIn } from '@/core/api/recordsIn';
import { toCentavos } from '@/core/money';
import { capitalized } from '@/core/text';
import { fullName, joinTrimmed } from '@/shared/remittance/people';
import type { BankEntry, HistoryEntry, Parties, Settlement, TransferService } from './records';

export const bankName = ({ bank }: BankEntry) => bank || 'CANT FOUND';

export function amountError(amount: string, service: TransferService) {
  const value = toCentavos(amount);
  if (Number.isNaN(value)) return 'This field is required.';
  if (value < 100_00) return 'Amount must not be less than 100.00';
  if (value > 50_000_00 && service === 'INSTAPAY') return 'Amount must not be more than 50,000';
}

/** The fees are the same for both transfer services and for every amount. */
const rates = { charge: 15, income: 0, companyincome: 0, unilevel: 0 };

type TransferFormValues = Record<
  | 'accountName'
  | 'accountNumber'
  | 'purpose'
  | 'amount'
  | 'email'
  | 'address'
  | 'province'
  | 'city'
  | 'zipCode',
  string
>;

export type BankTransferParams = ReturnType<typeof transferBody>;

export function transferBody(parties: Parties, values: TransferFormValues) {
  const { bankinfo, senderDetails: sender, receiverDetails: receiver } = parties;
  const { accountName, accountNumber, purpose, address, province, city, zipCode } = values;
  return {
    sender_details: {
      customer_id: sender.customer_id,
      accountName: fullName(sender),
      accountNumber: String(sender.id ?? ''),
      mobileNumber: sender.mobile,
      email: sender.emailAdd,
      address: joinTrimmed(sender.address, sender.addressBrgy),
      province: sender.province,
      city: sender.addressCity,
      zipCode,
    },
    receiver_details: {
      accountName,
      accountNumber,
      mobileNumber: receiver.mobileno,
      email: receiver.emailadd || values.email,
      address,
      province,
      city,
      zipCode,
      bank: { name: bankinfo.bank, code: bankinfo.swift_bic || bankinfo.code },
      birthDate: receiver.birthdate,
    },
    transaction_details: {
      amount: toCentavos(values.amount) / 100,
      purpose,
      receiverType: 'INDIVIDUAL',
    },
    representative_details: {
      firstName: receiver.fname,
      middleName: receiver.mname ?? '',
      lastName: receiver.lname,
      suffix: receiver.suffix ?? '',
      mobileNumber: receiver.mobileno,
      email: receiver.emailadd,
    },
    rates,
  };
}

type TransferReply = JsonReply<Settlement>;

const trimmed = (value: unknown) => String(value ?? '').trim();
const upper = (value: unknown) => trimmed(value).toUpperCase();

const successStatuses = ['FORSETTLEMENT', 'SETTLED', 'SUCCESS', 'COMPLETED', 'APPROVED'];

/** Code 200 only means that the server accepted the order; the bank may still have rejected it. */
export function isNetbankTransactionSuccessful({ message, data }: TransferReply) {
  const status = upper(data?.status);
  if (successStatuses.includes(status)) return true;
  return !['REJECTED', 'FAILED'].includes(status) && message !== 'Transaction failed';
}

const formatTransactionStatus = (status: unknown) =>
  upper(status) === 'FORSETTLEMENT' ? 'For Settlement' : capitalized(trimmed(status));

export function getNetbankTransactionSuccessMessage(reply: TransferReply) {
  const message = trimmed(reply.message);
  const label = formatTransactionStatus(reply.data?.status);
  if (message.toLowerCase() === 'transaction created') return `Transaction ${label || 'Created'}`;
  return message || `Transaction ${label || 'Successful'}`;
}

const extractErrorCode = (text: unknown) => /^\d+/.exec(trimmed(text))?.[0];

export function getNetbankTransactionFailureMessage({ data }: TransferReply) {
  const details = recordsIn(data?.status_details);
  const code = extractErrorCode(
    details.find((each) => upper(each?.status) === 'REJECTED')?.message,
  );
  return code ? `Transaction Failed (Error Code ${code})` : 'Transaction Failed';
}

/** Transfers with an amount and the bank network's reference, newest first. */
export const listedTransfers = (entries: readonly HistoryEntry[]) =>
  entries
    .filter((entry) => entry?.i2i_reference !== undefined && toCentavos(entry.amount) !== 0)
    .sort((one, other) => trimmed(other.createdAt).localeCompare(trimmed(one.createdAt)));
