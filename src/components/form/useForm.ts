import { useState } from 'react';
import type { DateLike } from '@/core/dates';
import { emptyMobile, fullNumber, type MobileDetails } from '@/core/mobile';
import { toCentavos } from '@/core/money';
import { Validators } from '@/core/validators';
import { alert } from '@/platform/alert';
import { isJpegOrPng, type Photo, wrongFormat } from '@/platform/photos';
import { useOnePress } from '../basics/useOnePress';
import type { DateFieldProps } from './DateField';
import type { FieldProps } from './FieldFrame';
import type { Option } from './option';
import type { TextFieldProps, TextKind } from './TextField';

/** All values of the form by key, for settings and rules that depend on other fields. */
export type Values = Record<string, unknown>;

/**
 * Returns what is wrong with a value: a message, `true` for a red field without text, or nothing.
 */
export type Rule<Value> = (value: Value, values: Values) => string | boolean | undefined;

/**
 * Which errors a change clears: that of the changed field, those of the whole form, or none, so that
 * they stay until the next press of the button.
 */
type ClearErrors = 'own' | 'all' | 'none';

type ValueOrFunction<T> = T | ((values: Values) => T);

export const resolveSetting = <T>(setting: ValueOrFunction<T>, values: Values): T =>
  typeof setting === 'function' ? (setting as (values: Values) => T)(values) : setting;

type CommonSpec<Value> = Pick<FieldProps, 'icon' | 'variant'> & {
  key: string;
  label: string;
  disabled?: ValueOrFunction<boolean>;
  /**
   * Fields are required unless this is false; a text replaces the usual message. A value of only
   * spaces counts as filled in: to refuse it, add the rule `notBlank`.
   */
  required?: boolean | string;
  /** Further rules, in this order after `required`. The first error is shown. */
  rules?: readonly Rule<Value>[];
  /** The field is shown only while this returns true. */
  when?: (values: Values) => boolean;
  /**
   * Other fields that change with this one, as a city does with its province:
   * `() => ({ city: undefined })`.
   */
  alsoSet?(value: Value, values: Values): Values;
  /** Overrides the form's `clearErrors` for changes of this field. A photo has 'own' by default. */
  clearErrors?: ClearErrors;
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

/** A Philippine mobile number: ten digits after a fixed "+63". */
type MobileSpec = CommonSpec<string> & { kind: 'mobile' };

/** A mobile number from any country. */
type PhoneSpec = CommonSpec<MobileDetails> & { kind: 'phone' };

type ChoiceSpec = CommonSpec<Option> & {
  kind: 'choice';
  options: ValueOrFunction<readonly Option[]>;
  placeholder?: string;
  lines?: number;
  hasFlag?: boolean;
  search?: string;
  keepsSearch?: boolean;
  onOpen?: () => void;
};

/** The value is the key of the chosen option. */
type RadioSpec = CommonSpec<string> & { kind: 'radio'; options: Readonly<Record<string, string>> };

/** The box must be checked, unless `required` is false. */
type CheckboxSpec = CommonSpec<boolean> & { kind: 'checkbox' };

type PhotoSpec = CommonSpec<Photo> & { kind: 'photo'; current?: string };

/**
 * A whole number between two buttons. Without an initial value, it starts at `min` if that is a
 * fixed number, otherwise at 0.
 */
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
/** Fields from top to bottom; a nested list is a row of fields side by side. */
export type FieldList = readonly (FieldSpec | readonly FieldSpec[])[];

type KeysOf<Union> = Union extends unknown ? keyof Union : never;

type UnknownOptions<Spec> = Exclude<KeysOf<Spec>, KeysOf<FieldSpec>>;

/** The fields of a form, in which a misspelt option doesn't compile. */
export type CheckedFields<List extends FieldList> = List & {
  [Place in keyof List]: [UnknownOptions<SpecIn<List[Place]>>] extends [never]
    ? unknown
    : { unknownOption: UnknownOptions<SpecIn<List[Place]>> };
};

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
/** The form's values after validation: a required field without `when` is never `undefined`. */
export type ValidatedValues<List extends FieldList> = {
  [Spec in SpecIn<List[number]> as KeyOf<Spec>]: Spec extends
    | { required: false }
    | { when: unknown }
    ? ValueOf<Spec>
    : NonNullable<ValueOf<Spec>>;
};

type Errors = Record<string, string | boolean | undefined>;
type FieldInput = { input: { focus: () => void }; reveal: () => void };

export type FormState<List extends FieldList = FieldList> = {
  fields: FieldList;
  values: FormValues<List>;
  errors: Errors;
  set: (changes: Partial<FormValues<List>>) => void;
  /**
   * Shows the errors and focuses the first invalid field. Returns the values, or `undefined` if
   * there is an error.
   */
  validate: () => ValidatedValues<List> | undefined;
  /**
   * Validates the form and passes its values to `onValid`. Further calls are ignored until
   * `onValid` has finished.
   */
  submit: (onValid: (checked: ValidatedValues<List>) => unknown) => Promise<void>;
  busy: boolean;
  /** Shows errors from elsewhere, such as the server, instead of the form's own. */
  setErrors: (errors: Errors) => void;
  reset: () => void;
  inputs: Map<string, FieldInput>;
};

export type FormSettings<Values> = {
  /**
   * Values that the member can't change. Unlike the initial values, they are updated on every
   * render.
   */
  fixedValues?: Partial<Values>;
  /** By default 'none'. */
  clearErrors?: ClearErrors;
  firstErrorOnly?: boolean;
  /**
   * Validation also shows one error in an alert with this title: the one that `first` picks, or the
   * topmost.
   */
  errorAlert?: { title: string; first?: (errors: Errors) => Errors[string] };
  /** Called on every change but a `reset`, for values that outlive the screen, as in a wizard. */
  onChange?: (changes: Partial<Values>) => void;
};

export function useForm<const List extends FieldList>(
  fields: CheckedFields<List>,
  initial: Partial<FormValues<List>> = {},
  {
    fixedValues,
    clearErrors = 'none',
    firstErrorOnly,
    errorAlert,
    onChange,
  }: FormSettings<FormValues<List>> = {},
): FormState<List> {
  const [changed, setChanged] = useState<Values>(initial);
  const [errors, setErrors] = useState<Errors>({});
  const [inputs] = useState(() => new Map<string, FieldInput>());
  const { busy, press } = useOnePress();
  const specs = fields.flat() as FieldSpec[];
  const allValues: Values = { ...changed, ...fixedValues };
  const values = Object.fromEntries(
    specs.map((spec) => [spec.key, allValues[spec.key] ?? emptyValue(spec)]),
  );
  const current = values as FormValues<List>;

  function validate() {
    const found = validateFields(specs, values, firstErrorOnly);
    const firstInvalid = specs.find(({ key }) => found[key]);
    setErrors(found);
    if (!firstInvalid) return visibleValues(specs, values) as ValidatedValues<List>;
    const field = inputs.get(firstInvalid.key);
    field?.input.focus();
    // Scroll to the error as well, because focusing only scrolls to the field.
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
    submit: async (onValid) => {
      // Ignore the call while `onValid` runs: it may have emptied fields after sending them.
      const checked = busy === undefined && validate();
      if (checked) await press('submit', () => onValid(checked));
    },
    setErrors,
    set: (changes) => {
      setChanged((before) => ({ ...before, ...changes }));
      onChange?.(changes);
      const after = { ...values, ...changes };
      setErrors((before) => errorsAfterChange(before, specs, values, after, clearErrors));
    },
    reset: () => {
      setChanged(initial);
      setErrors({});
    },
  };
}

/** The errors that are left when the fields' values change. */
export function errorsAfterChange(
  errors: Errors,
  specs: readonly FieldSpec[],
  before: Values,
  after: Values,
  formSetting: ClearErrors,
): Errors {
  const left = { ...errors };
  for (const spec of specs) {
    const { key, kind, clearErrors = kind === 'photo' ? 'own' : formSetting } = spec;
    // A new province also empties the town, but a town that was empty before keeps its error.
    if (typedValue(spec, before) === typedValue(spec, after)) continue;
    if (clearErrors === 'all') return {};
    if (clearErrors === 'own') delete left[key];
  }
  return left;
}

/** Choosing the country of a phone number leaves the errors. */
const typedValue = ({ key, kind }: FieldSpec, values: Values) =>
  kind === 'phone' ? (values[key] as MobileDetails).mobile : values[key];

/** A hidden field counts as empty, so that its old value is not sent. */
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
  return spec.kind === 'phone' ? emptyMobile : '';
}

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

/** Like `required`, but checked in its place among the `rules`. Set `required: false` with it. */
export const notEmpty: Rule<unknown> = (value) => isEmpty(value) && 'This field is required.';
export const notBlank: Rule<string> = (text, values) => notEmpty(text.trim(), values);
export const validEmail: Rule<string> = (value) =>
  !Validators.emailChecker(value) && 'Invalid Email';
export const elevenDigits: Rule<string> = (text) => text.length !== 11 && 'Invalid mobile number.';

/** Two mobile numbers are the same only if their country codes are the same, too. */
const isSame = (one: unknown, other: unknown) =>
  typeof one === 'object'
    ? fullNumber(one as MobileDetails) === fullNumber(other as MobileDetails)
    : one === other;

export const sameAs =
  (key: string, message: string): Rule<unknown> =>
  (value, values) =>
    !isSame(value, values[key]) && message;

export const differentFrom =
  (key: string, message: string): Rule<unknown> =>
  (value, values) =>
    isSame(value, values[key]) && message;
