import { useState } from 'react';
import type { DateLike } from '@/core/dates';
import { fullNumber, type MobileDetails, noMobile } from '@/core/mobile';
import { toCentavos } from '@/core/money';
import { Validators } from '@/core/validators';
import { alert } from '@/platform/alert';
import { isJpegOrPng, type Photo, wrongFormat } from '@/platform/photos';
import { useOnePress } from '../basics/useOnePress';
import type { DateFieldProps } from './DateField';
import type { FieldProps } from './FieldFrame';
import type { Option } from './option';
import type { TextFieldProps, TextKind } from './TextField';

/** What the form holds by key, for those who look at other fields than their own. */
export type Values = Record<string, unknown>;

/** What is wrong with a value: a message, `true` for a red field without a text, or nothing. */
export type Rule<Value> = (value: Value, values: Values) => string | boolean | undefined;

/** Fixed, or worked out from what the form holds. */
type ValueOrFunction<T> = T | ((values: Values) => T);

export const resolveSetting = <T>(setting: ValueOrFunction<T>, values: Values): T =>
  typeof setting === 'function' ? (setting as (values: Values) => T)(values) : setting;

type CommonSpec<Value> = Pick<FieldProps, 'icon' | 'variant'> & {
  key: string;
  label: string;
  disabled?: ValueOrFunction<boolean>;
  /** Every field must be filled unless this is false; a text replaces the usual message. */
  required?: boolean | string;
  /** Tried in this order after that; the first that fails speaks. */
  rules?: readonly Rule<Value>[];
  /** The field is there only while this holds. */
  when?: (values: Values) => boolean;
  /** What else changes with it, as a city does with its province: `() => ({ city: undefined })`. */
  alsoSet?(value: Value, values: Values): Values;
};

type TextSpec = CommonSpec<string> &
  Pick<
    TextFieldProps,
    | 'before'
    | 'filter'
    | 'maxLength'
    | 'placeholder'
    | 'lines'
    | 'keyboardType'
    | 'autoCapitalize'
    | 'autoComplete'
  > & {
    kind?: TextKind;
  };

type DateSpec = CommonSpec<string> &
  Pick<DateFieldProps, 'format' | 'placeholder' | 'dateTitle'> & {
    kind: 'date' | 'time';
    minimumDate?: ValueOrFunction<DateLike>;
    maximumDate?: ValueOrFunction<DateLike>;
  };

/** A Philippine number: ten digits after a fixed "+63". */
type MobileSpec = CommonSpec<string> & { kind: 'mobile' };

/** A number of any country. */
type PhoneSpec = CommonSpec<MobileDetails> & { kind: 'phone' };

type ChoiceSpec = CommonSpec<Option> & {
  kind: 'choice';
  options: ValueOrFunction<readonly Option[]>;
  placeholder?: string;
  lines?: number;
  hasFlag?: boolean;
  search?: string;
  onOpen?: () => void;
};

/** One of a few answers that are all in sight; the value is the answer's key. */
type RadioSpec = CommonSpec<string> & { kind: 'radio'; options: Readonly<Record<string, string>> };

/** A box to tick; a required one must be ticked. */
type CheckboxSpec = CommonSpec<boolean> & { kind: 'checkbox' };

type PhotoSpec = CommonSpec<Photo> & { kind: 'photo'; current?: string };

/** A whole number between two buttons; it begins at a fixed `least`, else at 0. */
type CounterSpec = CommonSpec<number> & {
  kind: 'counter';
  detail?: string;
  min?: ValueOrFunction<number>;
  max?: ValueOrFunction<number>;
  editable?: boolean;
};

export type FieldSpec =
  | TextSpec
  | DateSpec
  | MobileSpec
  | PhoneSpec
  | ChoiceSpec
  | RadioSpec
  | CheckboxSpec
  | PhotoSpec
  | CounterSpec;
/** Fields from top to bottom; a list within the list is a row of fields side by side. */
export type FieldList = readonly (FieldSpec | readonly FieldSpec[])[];

type SpecIn<Row> = Row extends readonly (infer Spec)[] ? Spec : Row;
type OptionIn<Options> = Options extends readonly (infer T)[]
  ? T
  : Options extends (values: Values) => readonly (infer T)[]
    ? T
    : never;
type ValueOf<Spec> = Spec extends { kind: 'choice'; options: infer Options }
  ? OptionIn<Options> | undefined
  : Spec extends { kind: 'phone' }
    ? MobileDetails
    : Spec extends { kind: 'photo' }
      ? Photo | undefined
      : Spec extends { kind: 'checkbox' }
        ? boolean
        : Spec extends { kind: 'counter' }
          ? number
          : string;
type KeyOf<Spec> = Spec extends { key: infer Key extends string } ? Key : never;

export type FormValues<List extends FieldList> = {
  [Spec in SpecIn<List[number]> as KeyOf<Spec>]: ValueOf<Spec>;
};
/** The same once the form was checked: what must be filled is there. */
export type ValidatedValues<List extends FieldList> = {
  [Spec in SpecIn<List[number]> as KeyOf<Spec>]: Spec extends
    | { required: false }
    | { when: unknown }
    ? ValueOf<Spec>
    : NonNullable<ValueOf<Spec>>;
};

type Errors = Record<string, string | boolean | undefined>;
type Shown = { input: { focus: () => void }; reveal: () => void };

export type FormState<List extends FieldList = FieldList> = {
  fields: FieldList;
  values: FormValues<List>;
  errors: Errors;
  set: (changes: Partial<FormValues<List>>) => void;
  /** Shows every message and goes to the first wrong field; gives the values when there is none. */
  validate: () => ValidatedValues<List> | undefined;
  /** Checks and goes on with the values; until that is done, further calls do nothing. */
  submit: (step: (checked: ValidatedValues<List>) => unknown) => Promise<void>;
  /** Something that was submitted is under way. */
  busy: boolean;
  /** Shows messages from elsewhere, as from a server, in place of the form's own. */
  setErrors: (errors: Errors) => void;
  /** Back to the first values. */
  reset: () => void;
  inputs: Map<string, Shown>;
};

export type FormSettings<Values> = {
  /** What the fields show that the member cannot change; it follows its source. */
  fixedValues?: Partial<Values>;
  /** Which messages go when a value changes: as a rule the field's own; with 'none' all stay until the next check. */
  clearErrors?: 'own' | 'all' | 'none' | ((changes: Partial<Values>, before: Values) => boolean);
  /** A check speaks of the first wrong field alone. */
  firstErrorOnly?: boolean;
  /** A check also says one message in an alert of this title: the one that `first` picks, else the topmost. */
  errorAlert?: { title: string; first?: (errors: Errors) => Errors[string] };
  /** Told of every change, where the values outlive the screen: the steps of a wizard. */
  onChange?: (changes: Partial<Values>) => void;
};

/** The values and messages of a form, kept in its memory alone. */
export function useForm<const List extends FieldList>(
  fields: List,
  initial: Partial<FormValues<List>> = {},
  {
    fixedValues,
    clearErrors = 'own',
    firstErrorOnly,
    errorAlert,
    onChange,
  }: FormSettings<FormValues<List>> = {},
): FormState<List> {
  const [changed, setChanged] = useState<Values>(initial);
  const [errors, setErrors] = useState<Errors>({});
  const [inputs] = useState(() => new Map<string, Shown>());
  const { busy, press } = useOnePress();
  const specs = fields.flat() as FieldSpec[];
  const held: Values = { ...changed, ...fixedValues };
  const values = Object.fromEntries(
    specs.map((spec) => [spec.key, held[spec.key] ?? emptyValue(spec)]),
  );
  const current = values as FormValues<List>;

  function validate() {
    const found = validateFields(specs, values, firstErrorOnly);
    const wrong = specs.find(({ key }) => found[key]);
    setErrors(found);
    if (!wrong) return visibleValues(specs, values) as ValidatedValues<List>;
    const field = inputs.get(wrong.key);
    field?.input.focus();
    // The focus brings the field into sight, but not the message below it.
    field?.reveal();
    const message = [errorAlert?.first?.(found), ...Object.values(found)].find(
      (each) => typeof each === 'string',
    );
    if (errorAlert && message) alert(errorAlert.title, message);
  }

  return {
    fields,
    values: current,
    errors,
    inputs,
    validate,
    busy: busy !== undefined,
    submit: async (step) => {
      // What a running step has sent may be emptied by now.
      const checked = busy === undefined && validate();
      if (checked) await press('submit', () => step(checked));
    },
    setErrors,
    set: (changes) => {
      setChanged((before) => ({ ...before, ...changes }));
      onChange?.(changes);
      if (
        clearErrors === 'all' ||
        (typeof clearErrors === 'function' && clearErrors(changes, current))
      )
        setErrors({});
      if (clearErrors === 'own') setErrors((before) => without(before, Object.keys(changes)));
    },
    reset: () => {
      setChanged(initial);
      setErrors({});
    },
  };
}

const without = (errors: Errors, keys: string[]) =>
  Object.fromEntries(Object.entries(errors).filter(([key]) => !keys.includes(key)));

/** A hidden field sends nothing of what it once held. */
export const visibleValues = (specs: FieldSpec[], values: Values) =>
  Object.fromEntries(
    specs.map((spec) => [
      spec.key,
      isFieldVisible(spec, values) ? values[spec.key] : emptyValue(spec),
    ]),
  );

export const isFieldVisible = (spec: FieldSpec, values: Values): boolean =>
  spec.when?.(values) ?? true;

function emptyValue(spec: FieldSpec) {
  if (spec.kind === 'choice' || spec.kind === 'photo') return undefined;
  if (spec.kind === 'checkbox') return false;
  if (spec.kind === 'counter') return typeof spec.min === 'number' ? spec.min : 0;
  return spec.kind === 'phone' ? noMobile : '';
}

/** The messages of all fields that are shown and wrong, or of the first of them. */
export function validateFields(
  specs: readonly FieldSpec[],
  values: Values,
  firstErrorOnly = false,
): Errors {
  const found: Errors = {};
  for (const spec of specs) {
    const error = isFieldVisible(spec, values) && firstError(spec, values);
    if (error) found[spec.key] = error;
    if (error && firstErrorOnly) break;
  }
  return found;
}

function firstError(spec: FieldSpec, values: Values): string | boolean | undefined {
  const value = values[spec.key];
  const { required = 'This field is required.' } = spec;
  if (required && isEmpty(value)) return required;
  if (spec.kind === 'photo' && value && !isJpegOrPng(value as Photo)) return wrongFormat;
  for (const rule of (spec.rules ?? []) as Rule<unknown>[]) {
    const error = rule(value, values);
    if (error) return error;
  }
  if (spec.kind === 'amount' && Number.isNaN(toCentavos(value as string))) return invalidAmount;
}

export const invalidAmount = 'Invalid. Please input a valid amount.';

const isEmpty = (value: unknown) =>
  value === undefined ||
  value === '' ||
  value === false ||
  (typeof value === 'object' && value !== null && (value as MobileDetails).mobile === '');

/** For a field with `required: false` whose own rules speak before this one. */
export const notEmpty: Rule<unknown> = (value) => isEmpty(value) && 'This field is required.';
export const validEmail: Rule<string> = (value) =>
  !Validators.emailChecker(value) && 'Invalid Email';
export const elevenDigits: Rule<string> = (text) => text.length !== 11 && 'Invalid mobile number.';

/** Numbers count with their country. */
const isSame = (one: unknown, other: unknown) =>
  typeof one === 'object'
    ? fullNumber(one as MobileDetails) === fullNumber(other as MobileDetails)
    : one === other;

/** For a text or a mobile number that is typed again. */
export const sameAs =
  (key: string, message: string): Rule<unknown> =>
  (value, values) =>
    !isSame(value, values[key]) && message;

/** For a new one in place of another. */
export const differentFrom =
  (key: string, message: string): Rule<unknown> =>
  (value, values) =>
    isSame(value, values[key]) && message;
