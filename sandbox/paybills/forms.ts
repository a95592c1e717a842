/*
 * Describes, for each biller, the input fields the app is given and the validators for what it
 * sends back. Simple forms derive both from one Field list through schemaOf, while PAGIBIG and SSS
 * spell out a schema whose names differ from their fields. A schema is built from the sent values,
 * because some rules depend on other answers. payments.ts also calls schemaFor with an empty
 * object to collect field names, so it must cope with missing values and return the same keys
 * whatever was sent.
 */
import {
  exactly,
  matching,
  mobile,
  moneyInput,
  must,
  oneOf,
  type Schema,
  text,
  type Validator,
} from '../core/validators.ts';
import { wasUploaded } from '../shared/files.ts';

type Field = {
  fieldName: string;
  fieldFormat: string;
  fieldType: string;
  fieldWidth?: number;
  fieldPlaceholder?: string;
  fieldList?: string;
  monthYearFormat?: string;
  format?: string;
  regex?: string;
};

type Sent = Record<string, unknown>;

/** The app shows these `fields`, except for PAGIBIG and SSS, where it shows its own. */
type Form = { fields: Field[]; schemaFor: (sent: Sent) => Schema };

const field = (fieldName: string, fieldFormat: string, fieldType: string, more = {}): Field => ({
  fieldName,
  fieldFormat,
  fieldType,
  ...more,
});

/**
 * The pattern is a string because it travels to the app with the field; schemaOf compiles the same
 * string for the check here.
 */
const account = field('accountno', 'ACCOUNT NUMBER', 'Numeric', {
  fieldWidth: 10,
  fieldPlaceholder: '1234567890',
  regex: '^\\d{10}$',
});
const name = field('accountname', 'Account Name', 'Text', { fieldWidth: 40 });
const amount = field('amount', 'Amount', 'Numeric', { fieldWidth: 10 });
const dueDate = field('duedate', 'Due Date', 'date', { format: 'MMMM DD, YYYY' });
const month = field('billmonth', 'Bill Month', 'MonthYear', {
  monthYearFormat: 'MMYYYY',
  fieldPlaceholder: 'MMYYYY',
  regex: '^(0[1-9]|1[0-2])\\d{4}$',
});
/**
 * fieldList is JSON text inside the field, and schemaOf parses it back to learn the permitted ids.
 */
const service = field('service', 'Service Type', 'DropDown', {
  fieldList: JSON.stringify([
    { id: 'R', name: 'Residential' },
    { id: 'C', name: 'Commercial' },
  ]),
});

/**
 * Having the right path is not enough: the address must also be one that wasUploaded knows.
 */
const uploaded: Validator<unknown> = (value) =>
  must(
    /^http.*\/src\/files\/cagelco\//.test(text(value)) && wasUploaded(text(value)),
    'was not uploaded',
  );

/**
 * The order of the tests matters. amount and attachFile are picked out by name first, since their
 * field types would otherwise lead them to the plain pattern check.
 */
function schemaOf({ fieldName, fieldType, fieldList, regex }: Field, sent: Sent): Schema {
  if (fieldName === 'amount') return { amount: moneyInput };
  if (fieldName === 'attachFile') return { attachFile: uploaded };
  if (fieldType === 'date')
    return { [fieldName]: matching(/^[A-Z][a-z]+ \d\d, \d{4}$/, 'must be a date') };
  // Without a regex the pattern is empty and matches any string, so accountname may hold any text.
  if (!fieldList) return { [fieldName]: matching(new RegExp(regex ?? ''), 'has the wrong format') };
  // A drop-down is sent as two values that must agree: service R needs service_ddname Residential.
  const options: { id: string; name: string }[] = JSON.parse(fieldList);
  return {
    [fieldName]: oneOf(...options.map(({ id }) => id)),
    [`${fieldName}_ddname`]: exactly(options.find(({ id }) => id === sent[fieldName])?.name),
  };
}

const simpleForm = (fields: Field[], extraSchema = (_: Sent): Schema => ({})): Form => ({
  fields,
  // Later schemas win on equal names, so extraSchema can replace a rule derived from a field.
  schemaFor: (sent) =>
    Object.assign({}, ...fields.map((each) => schemaOf(each, sent)), extraSchema(sent)),
});

/** A field that doesn't apply to the payment must be sent, but empty. */
const onlyIf = (applies: boolean, kind: Validator<unknown>) => (applies ? kind : exactly(''));
const period = matching(/^\d\d \d{4}$/, 'must be MM YYYY');
/**
 * moneyInput gives centavos, so 5_00 is five pesos.
 */
const fivePesos: Validator<unknown> = (value) =>
  must(moneyInput(value) >= 5_00, 'must be at least 5');

const pagibig: Form = {
  fields: [
    field('select1', 'Payment Type', 'DropDown'),
    field('accountno', 'Membership ID', 'Text', { fieldWidth: 14 }),
    field('area_code', 'Area Code', 'Numeric'),
    field('contact_no', 'Contact Number', 'Numeric'),
    field('date1', 'Period From', 'date'),
    field('date2', 'Period To', 'date'),
    amount,
  ],
  // The account pattern counts digits and ignores what stands between them: 1234-5678-9012 passes.
  // first_field must then repeat account_no exactly as sent, separators included.
  schemaFor: (sent) => ({
    payment_type: oneOf('1', '2', '3', '4'),
    payor_type: oneOf('1', '2'),
    payment_option: onlyIf(sent.payment_type === '2', oneOf('E', 'R')),
    account_no: matching(/^\D*(\d\D*){12}$/, 'must have 12 digits'),
    first_field: exactly(sent.account_no),
    second_field: exactly(' '),
    per_cov1: period,
    per_cov2: period,
    mobile,
    amount: fivePesos,
  }),
};

const sss: Form = {
  fields: [field('accountNumber', 'PRN', 'Text', { fieldWidth: 14 }), name, amount],
  // The answers form a chain. Payment type 1 asks for payor_type, payor type 1 asks for
  // individual_method, and method 3 asks for both months. With type 2 a loan_type is needed
  // instead, payor_type must be empty, and so the method and months must be empty too.
  schemaFor({ payment_type: type, payor_type, individual_method, account_no, identifier }) {
    const forMonths = onlyIf(individual_method === '3', period);
    return {
      payment_type: oneOf('1', '2', '3', '4', '5'),
      payor_type: onlyIf(type === '1', oneOf('1', '2')),
      individual_method: onlyIf(payor_type === '1', oneOf('1', '3')),
      membership_type: onlyIf(type !== '4', oneOf('1', '2', '3', '4', '5', '6', '7')),
      loan_type: onlyIf(type === '2', oneOf('SL', 'CL', 'EL', 'RL')),
      account_no: text,
      first_field: exactly(account_no),
      identifier: matching(/^[a-z\d ]{1,25}$/i, 'must be a name'),
      second_field: exactly(identifier),
      subscriber_name: exactly(identifier),
      applicable_month_from: forMonths,
      applicable_month_to: forMonths,
      amount: fivePesos,
    };
  },
};

export const defaultForm = simpleForm([account, name, amount]);

/**
 * Keys must equal the biller's billerName exactly, or the lookup falls back to defaultForm. For
 * PAYAPA the three name parts are trimmed and joined with single spaces, so an empty middle name
 * leaves two spaces: Ana, nothing and Cruz must be sent as "Ana  Cruz".
 */
export const forms: Record<string, Form> = {
  MANILAWTR: simpleForm([account, service, amount, name, dueDate]),
  LINKTEL: simpleForm([account, month, amount]),
  'CAGELCO I': simpleForm([account, field('attachFile', 'Statement', 'file'), name, amount]),
  PAYAPA: simpleForm(
    [
      account,
      field('fname', 'First Name', 'Text'),
      field('mname', 'Middle Name', 'Text'),
      field('lname', 'Last Name', 'Text'),
      amount,
    ],
    ({ fname, mname, lname }) => ({
      subscribername: exactly([fname, mname, lname].map((part) => String(part).trim()).join(' ')),
    }),
  ),
  PAGIBIG: pagibig,
  SSS: sss,
};
