import { type MobileDetails, noMobile } from '@/core/mobile';
import { centavos } from '@/core/money';
import { Validators } from '@/core/validators';
import type { Photo } from '@/platform/photos';
import type { DateFieldProps } from './DateField';
import type { FieldProps } from './FieldFrame';
import type { Option } from './OptionSheet';
import type { TextFieldProps, TextKind } from './TextField';

/** What the form holds by key, for those who look at other fields than their own. */
export type Values = Record<string, unknown>;

/** What is wrong with a value: a message, `true` for a red field without a text, or nothing. */
export type Rule<Value> = (value: Value, values: Values) => string | boolean | undefined;

type Shared<Value> = Pick<FieldProps, 'icon' | 'look' | 'disabled'> & {
  key: string;
  label: string;
  /** Every field must be filled unless this is (or gives) false; a text replaces the usual message. */
  required?: boolean | string | ((values: Values) => boolean | string);
  /** Tried in this order on a filled field; the first that fails speaks. */
  rules?: readonly Rule<Value>[];
  /** The field is there only while this holds. */
  when?: (values: Values) => boolean;
  /** What else changes with it, as a city does with its province: `() => ({ city: undefined })`. */
  also?(value: Value): Values;
};

type TextSpec = Shared<string> &
  Pick<
    TextFieldProps,
    'filter' | 'maxLength' | 'placeholder' | 'lines' | 'eye' | 'keyboardType' | 'autoCapitalize'
  > & {
    kind?: TextKind;
  };

type DateSpec = Shared<string> &
  Pick<DateFieldProps, 'minimumDate' | 'maximumDate' | 'format' | 'placeholder' | 'dateTitle'> & {
    kind: 'date' | 'time';
  };

/** A Philippine number: ten digits after a fixed "+63". */
type MobileSpec = Shared<string> & { kind: 'mobile' };

/** A number of any country. */
type PhoneSpec = Shared<MobileDetails> & { kind: 'phone' };

type ChoiceSpec = Shared<Option> & {
  kind: 'choice';
  options: readonly Option[] | ((values: Values) => readonly Option[]);
  placeholder?: string;
  hasFlag?: boolean;
};

type PhotoSpec = Shared<Photo> & { kind: 'photo' };

export type FieldSpec = TextSpec | DateSpec | MobileSpec | PhoneSpec | ChoiceSpec | PhotoSpec;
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
      : string;
type KeyOf<Spec> = Spec extends { key: infer Key extends string } ? Key : never;

export type ValuesOf<List extends FieldList> = {
  [Spec in SpecIn<List[number]> as KeyOf<Spec>]: ValueOf<Spec>;
};
/** The same once the form was checked: what must be filled is there. */
export type CheckedOf<List extends FieldList> = {
  [Spec in SpecIn<List[number]> as KeyOf<Spec>]: Spec extends
    | { required: false }
    | { when: unknown }
    ? ValueOf<Spec>
    : NonNullable<ValueOf<Spec>>;
};

export type Errors = Record<string, string | boolean | undefined>;

/** A hidden field sends nothing of what it once held. */
export const onlyShown = (specs: FieldSpec[], values: Values) =>
  Object.fromEntries(
    specs.map((spec) => [spec.key, isShown(spec, values) ? values[spec.key] : emptyValue(spec)]),
  );

export const isShown = (spec: FieldSpec, values: Values): boolean => spec.when?.(values) ?? true;

export function emptyValue(spec: FieldSpec) {
  if (spec.kind === 'choice' || spec.kind === 'photo') return undefined;
  return spec.kind === 'phone' ? noMobile : '';
}

/** The messages of all fields that are shown and wrong. */
export function checkFields(specs: readonly FieldSpec[], values: Values): Errors {
  const found: Errors = {};
  for (const spec of specs) {
    const problem = isShown(spec, values) && firstProblem(spec, values);
    if (problem) found[spec.key] = problem;
  }
  return found;
}

function firstProblem(spec: FieldSpec, values: Values): string | boolean | undefined {
  const value = values[spec.key];
  if (isEmpty(value)) {
    const { required = true } = spec;
    const answer = typeof required === 'function' ? required(values) : required;
    return answer === true ? 'This field is required.' : answer;
  }
  if (spec.kind === 'amount' && Number.isNaN(centavos(value as string)))
    return 'Please enter a valid amount.';
  for (const rule of (spec.rules ?? []) as Rule<unknown>[]) {
    const problem = rule(value, values);
    if (problem) return problem;
  }
}

const isEmpty = (value: unknown) =>
  value === undefined ||
  value === '' ||
  (typeof value === 'object' && value !== null && (value as MobileDetails).mobile === '');

export const validEmail: Rule<string> = (value) =>
  !Validators.emailChecker(value) && 'Invalid Email';
