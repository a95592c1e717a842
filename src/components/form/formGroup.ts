import { useEffect, useState } from 'react';

type Validatable<Checked> = { validate: () => Checked | undefined };

/**
 * Validates forms, listed from top to bottom, and focuses the first invalid field. Returns the
 * values of all forms, or `undefined` if a field is invalid.
 */
export function validateAll<const All extends readonly unknown[]>(
  forms: {
    [Index in keyof All]: Validatable<All[Index]>;
  },
): All | undefined {
  // Validates from the bottom up, because the form that takes the focus last keeps it.
  const checked = [...forms]
    .reverse()
    .map((form) => form.validate())
    .reverse();
  return checked.includes(undefined) ? undefined : (checked as unknown as All);
}

export type FormGroup<Checked> = Validatable<readonly Checked[]> & {
  /** Returns a function that removes the form again. */
  add: (index: number, form: Validatable<Checked>) => () => void;
};

/**
 * Validates several forms with one button, if each has a component of its own, such as one per
 * passenger.
 */
export function useFormGroup<Checked>(): FormGroup<Checked> {
  const [forms] = useState(() => new Map<number, Validatable<Checked>>());
  return {
    validate: () =>
      validateAll<Checked[]>(
        [...forms].sort(([one], [other]) => one - other).map(([, form]) => form),
      ),
    add(index, form) {
      forms.set(index, form);
      return () => void forms.delete(index);
    },
  };
}

export function useFormInGroup<Checked>(
  group: FormGroup<Checked>,
  index: number,
  form: Validatable<Checked>,
) {
  useEffect(() => group.add(index, form), [group, index, form]);
}
