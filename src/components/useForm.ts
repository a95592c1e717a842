import { useState } from 'react';
import {
  type CheckedOf,
  checkFields,
  type Errors,
  emptyValue,
  type FieldList,
  type FieldSpec,
  onlyShown,
  type Values,
  type ValuesOf,
} from './formFields';

type Focusable = { focus: () => void };

export type FormState<List extends FieldList = FieldList> = {
  fields: FieldList;
  values: ValuesOf<List>;
  errors: Errors;
  set: (changes: Partial<ValuesOf<List>>) => void;
  /** Shows every message and goes to the first wrong field; gives the values when there is none. */
  check: () => CheckedOf<List> | undefined;
  /** Shows messages from elsewhere, as from a server, in place of the form's own. */
  setErrors: (errors: Errors) => void;
  /** Back to the first values. */
  reset: () => void;
  inputs: Map<string, Focusable>;
};

type Settings = {
  /** Which messages go when a value changes; without it they stay until the next check. */
  clears?: 'own' | 'all';
};

/** The values and messages of a form, kept in its memory alone. */
export function useForm<const List extends FieldList>(
  fields: List,
  initial: Partial<ValuesOf<List>> = {},
  { clears }: Settings = {},
): FormState<List> {
  const [changed, setChanged] = useState<Values>(initial);
  const [errors, setErrors] = useState<Errors>({});
  const [inputs] = useState(() => new Map<string, Focusable>());
  const specs = fields.flat() as FieldSpec[];
  const values = Object.fromEntries(
    specs.map((spec) => [spec.key, changed[spec.key] ?? emptyValue(spec)]),
  );

  return {
    fields,
    values: values as ValuesOf<List>,
    errors,
    inputs,
    setErrors,
    set: (changes) => {
      setChanged((before) => ({ ...before, ...changes }));
      if (clears === 'all') setErrors({});
      if (clears === 'own') setErrors((before) => without(before, Object.keys(changes)));
    },
    reset: () => {
      setChanged(initial);
      setErrors({});
    },
    check: () => {
      const found = checkFields(specs, values);
      setErrors(found);
      const wrong = specs.find(({ key }) => found[key]);
      if (wrong) inputs.get(wrong.key)?.focus();
      else return onlyShown(specs, values) as CheckedOf<List>;
    },
  };
}

const without = (errors: Errors, keys: string[]) =>
  Object.fromEntries(Object.entries(errors).filter(([key]) => !keys.includes(key)));
