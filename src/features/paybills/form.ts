import type { FieldSpec, Values } from '@/components/form/useForm';
import { isRecord, parseJson } from '@/core/api/http';
import { formatDate, parseDate, today } from '@/core/dates';
import type { PictureName } from '@/core/images';
import { toCentavos } from '@/core/money';
import { capitalized } from '@/core/text';
import type { Photo } from '@/platform/photos';
import type { Biller } from '@/shared/billers/billers';
import {
  buildTransactPayload,
  formatErrors,
  formatMonthYearValue,
  getHiddenFieldNames,
  getVisibleFields,
  isGovernmentBiller,
  prepareFields,
} from './government/rules';
import {
  type BillerField,
  type BillPayment,
  type Choice,
  type Entries,
  labelKey,
  textOf,
} from './records';

type Code = Biller['billerCode'];
type Fields = readonly BillerField[];

/** A biller from the catalogue, or a saved one with the values of the payment that saved it. */
export type ChosenBiller = Biller & Partial<BillPayment>;

const isAttachment = ({ fieldName }: BillerField) => fieldName === 'attachFile';
const isChoice = (field: BillerField) => field.fieldType === 'DropDown' && !isAttachment(field);
const isDate = (field: BillerField) => field.fieldType === 'date' && !isAttachment(field);

/**
 * Texts, dates and choices have different keys, so that a saved value is not filled into a field
 * whose type the server has changed.
 */
const keyOf = (field: BillerField) =>
  isChoice(field) ? labelKey(field.fieldName) : `${field.fieldName}${isDate(field) ? '_day' : ''}`;

/** Drops fields without a name. A government biller gets the app's own fields instead. */
export const fieldsOf = (code: Code, sent: unknown): Fields =>
  prepareFields(
    code,
    Array.isArray(sent) ? sent.filter((field) => typeof field?.fieldName === 'string') : [],
  );

function choicesOf({ fieldList }: BillerField): Choice[] {
  const list = typeof fieldList === 'string' ? parseJson(fieldList) : fieldList;
  if (!Array.isArray(list)) return [];
  return list.filter(isRecord).map(({ id, name }) => ({ id, name: textOf(name ?? id) }) as Choice);
}

/** If the server names no date format, it gets midnight with the phone's UTC offset. */
function formatDay(day: string, format?: string) {
  const date = parseDate(day);
  if (format || !date) return formatDate(day, format);
  const offset = -date.getTimezoneOffset();
  const time = new Date(Math.abs(offset) * 60_000).toISOString().slice(11, 16);
  return `${day}T00:00:00${offset < 0 ? '-' : '+'}${time}`;
}

function entriesOf(fields: Fields, values: Values): Entries {
  const entries: Entries = {};
  for (const field of fields) {
    const { fieldName } = field;
    const value = values[keyOf(field)];
    if (isAttachment(field)) entries[fieldName] = (value as Photo | undefined)?.uri;
    else if (isDate(field)) entries[fieldName] = formatDay(textOf(value), field.format);
    else if (isChoice(field)) {
      entries[fieldName] = (value as Choice | undefined)?.id;
      entries[labelKey(fieldName)] = (value as Choice | undefined)?.name;
    } else entries[fieldName] = value;
  }
  return entries;
}

/** Initial values for a saved biller's form, without the attached photo and past dates. */
export function savedValues(biller: ChosenBiller): Values {
  const values: Values = {};
  for (const field of biller.billerField ?? []) {
    const { fieldName, day = '' } = field;
    const key = keyOf(field);
    if (isChoice(field)) values[key] = { id: biller[fieldName], name: textOf(biller[key]) };
    else if (isDate(field)) values[key] = day >= today() ? day : '';
    else if (!isAttachment(field)) values[key] = textOf(biller[fieldName]);
  }
  return values;
}

/** If the server sends an invalid pattern, any text matches. */
function matches(pattern: string, text: string) {
  try {
    return new RegExp(pattern).test(text);
  } catch {
    return true;
  }
}

export function validate(code: Code, field: BillerField, entries: Entries) {
  const { fieldName, regex, fieldPlaceholder } = field;
  const text = textOf(entries[fieldName]);
  if (text === '') return 'This field is required';
  if (isGovernmentBiller(code)) return formatErrors(code, entries)[fieldName];
  if (fieldName === 'amount' && !(toCentavos(text) >= 1_00)) return 'Amount should not be 0.';
  if (regex && !matches(regex, text))
    return fieldPlaceholder ? `Invalid format (Ex. ${fieldPlaceholder})` : 'Invalid format';
}

function iconOf(code: Code, { fieldName, format, monthYearFormat }: BillerField): PictureName {
  if (format || (monthYearFormat && isGovernmentBiller(code))) return 'calendar';
  if (['account_no', 'accountno', 'accountNumber', 'bookid'].includes(fieldName)) return 'code';
  if (['mobile', 'mobileno'].includes(fieldName)) return 'mobile';
  return fieldName === 'amount' ? 'amount' : 'user';
}

function specOf(code: Code, fields: Fields, field: BillerField): FieldSpec {
  const { fieldName, fieldType, fieldFormat = '' } = field;
  const key = keyOf(field);
  if (isAttachment(field)) return { key, kind: 'photo', label: 'Upload Image' };

  const hiddenFieldNames = (values: Values) => getHiddenFieldNames(code, entriesOf(fields, values));
  const common = {
    key,
    label: capitalized(fieldFormat),
    placeholder: textOf(field.fieldPlaceholder),
    icon: iconOf(code, field),
    required: false,
    rules: [(_: unknown, values: Values) => validate(code, field, entriesOf(fields, values))],
    when: (values: Values) => !hiddenFieldNames(values).includes(fieldName),
  };
  if (isDate(field)) return { ...common, kind: 'date', format: field.format, minimumDate: today };
  const options = choicesOf(field);
  if (isChoice(field))
    return {
      ...common,
      kind: 'choice',
      options,
      lines: options.some(({ name }) => name.length > 28) ? 2 : 1,
      alsoSet: (choice, values) =>
        Object.fromEntries(
          hiddenFieldNames({ ...values, [key]: choice }).map((name) => [name, undefined]),
        ),
    };

  const maxLength = Number(field.fieldWidth) || undefined;
  if (fieldName === 'amount') return { ...common, kind: 'amount', maxLength };
  if (fieldType !== 'MonthYear')
    return { ...common, maxLength, keyboardType: fieldType === 'Numeric' ? 'numeric' : 'default' };
  return {
    ...common,
    keyboardType: 'numeric',
    maxLength: field.monthYearFormat === 'MMYYYY' ? 6 : 7,
    filter: (text) => formatMonthYearValue(code, fieldName, text),
  };
}

export const toFormFields = (code: Code, fields: Fields) =>
  [...fields.filter(isAttachment), ...fields.filter((field) => !isAttachment(field))].map((field) =>
    specOf(code, fields, field),
  );

/** A saved biller's own fee is used only if the biller is not in the loaded catalogue. */
export function withCurrentFee(biller: ChosenBiller, billers: readonly Biller[]): ChosenBiller {
  const listed = billers.find(({ billerCode }) => textOf(billerCode) === textOf(biller.billerCode));
  return biller.billerField && listed ? { ...biller, transFee: listed.transFee } : biller;
}

export function paymentOf(biller: ChosenBiller, fields: Fields, values: Values): BillPayment {
  const { billerCode, billerCategory, transFee, isForSave } = biller;
  const shown = getVisibleFields(billerCode, fields, entriesOf(fields, values));
  return {
    billerCode,
    billerCategory,
    transFee,
    isForSave,
    provider: biller.billerProvider || biller.provider,
    billerDesc: capitalized(biller.billerDesc),
    billerGroup: capitalized(biller.billerGroup),
    billerName: biller.billerName.trim(),
    // The phone keeps every paid bill. Leave out the options of choices, to save space.
    billerField: shown.map(({ fieldList, ...field }) =>
      isDate(field) ? { ...field, day: textOf(values[keyOf(field)]) } : field,
    ),
    ...entriesOf(shown, values),
  };
}

export const fieldRows = (bill: BillPayment, fields: Fields = bill.billerField) =>
  fields
    .filter((field) => !isAttachment(field))
    .map((field) => {
      const { fieldName, fieldFormat = '' } = field;
      return [
        fieldFormat,
        textOf(bill[isChoice(field) ? labelKey(fieldName) : fieldName]),
      ] as const;
    });

/** The code of a biller that also wants first, middle and last name joined in one field. */
const joinedNamesBiller = 851;

type PaymentExtras = {
  transpass: string;
  attachmentUrl?: string;
};

export function paymentBody(
  bill: BillPayment,
  { transpass, attachmentUrl }: PaymentExtras,
): Entries {
  const { billerField, transFee, billerGroup, billerDesc, isForSave, billerCategory, ...sent } =
    bill;
  const names = [sent.fname, sent.mname, sent.lname].map((name) => textOf(name).trim());
  return buildTransactPayload(bill.billerCode, {
    ...sent,
    ...(Number(bill.billerCode) === joinedNamesBiller && {
      subscribername: names.filter(Boolean).join(' '),
    }),
    ...(attachmentUrl && { attachFile: attachmentUrl }),
    transpass,
  });
}
