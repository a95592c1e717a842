import type { Biller } from '@/shared/billers/billers';

/** One field of a biller's form, as the server describes it. */
export type BillerField = {
  fieldName: string;
  /** The label. */
  fieldFormat?: string;
  fieldType?: string;
  /** The options of a "DropDown": a list, or that list as JSON text. */
  fieldList?: string | readonly Choice[];
  fieldWidth?: string | number;
  fieldPlaceholder?: string;
  monthYearFormat?: string;
  regex?: string;
  /** How a date is written. */
  format?: string;
  /** The app's own: the day that was picked, which the written date no longer gives back. */
  day?: string;
};

export type Choice = { id: string | number; name: string };

/** What was entered, by the fields' names; a choice has its id there and its label under `labelKey`. */
export type Entries = Record<string, unknown>;

export const labelKey = (fieldName: string) => `${fieldName}_ddname`;

export const textOf = (value: unknown) => String(value ?? '');

/** A filled form, with its entries beside the biller's own data. */
export type BillPayment = Biller &
  Entries & {
    /** The fields that the form showed. */
    billerField: BillerField[];
    isForSave?: boolean;
    amount?: string;
    /** Where the picture lies on the phone. */
    attachFile?: string;
  };

/** As a receipt, a recent payment and a saved biller have it. */
export type PaidBill = BillPayment & {
  total: number;
  balanceAfterSender?: string | number;
  trackingno?: string | number;
  createdAt: string;
};
