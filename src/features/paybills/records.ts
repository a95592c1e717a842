import type { Biller } from '@/shared/billers/billers';

export type BillerField = {
  fieldName: string;
  /** The field's label. */
  fieldFormat?: string;
  fieldType?: string;
  /** The options of a "DropDown": a list, or that list as JSON text. */
  fieldList?: string | readonly Choice[];
  fieldWidth?: string | number;
  fieldPlaceholder?: string | number;
  monthYearFormat?: string;
  regex?: string;
  /** How the server wants a date, such as "MMMM DD, YYYY". */
  format?: string;
  /** The picked day, which the app adds because it can't be read back from the formatted date. */
  day?: string;
};

export type Choice = { id: string | number; name: string };

/** The entered values by field name. A choice has its ID there, and its label under `labelKey`. */
export type Entries = Record<string, unknown>;

export const labelKey = (fieldName: string) => `${fieldName}_ddname`;

export const textOf = (value: unknown) => String(value ?? '');

export type BillPayment = Biller &
  Entries & {
    /** The fields that the form showed. */
    billerField: BillerField[];
    isForSave?: boolean;
    amount?: string;
    /** The picture's path on the phone. */
    attachFile?: string;
  };

export type PaidBill = BillPayment & {
  total: number;
  balanceAfterSender?: string | number;
  trackingno?: string | number;
  createdAt: string;
};
