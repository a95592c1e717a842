import { useEffect, useState } from 'react';

type Validatable<Checked> = { validate: () => Checked | undefined };

/** Checks forms, given from top to bottom, and goes to the first wrong field; gives their values when there is none. */
export function validateAll<const All extends readonly unknown[]>(
  forms: {
    [Place in keyof All]: Validatable<All[Place]>;
  },
): All | undefined {
  // From the bottom up: the last form to ask for the focus keeps it.
  const checked = [...forms]
    .reverse()
    .map((form) => form.validate())
    .reverse();
  return checked.includes(undefined) ? undefined : (checked as unknown as All);
}

export type FormGroup<Checked> = Validatable<readonly Checked[]> & {
  /** Gives the way to leave again. */
  join: (place: number, form: Validatable<Checked>) => () => void;
};

/** For one button over forms that live in components of their own, such as one for each passenger. */
export function useFormGroup<Checked>(): FormGroup<Checked> {
  const [forms] = useState(() => new Map<number, Validatable<Checked>>());
  return {
    validate: () =>
      validateAll<Checked[]>(
        [...forms].sort(([one], [other]) => one - other).map(([, form]) => form),
      ),
    join(place, form) {
      forms.set(place, form);
      return () => void forms.delete(place);
    },
  };
}

/** The form is checked with its group for as long as it is shown. */
export function useInGroup<Checked>(
  group: FormGroup<Checked>,
  place: number,
  form: Validatable<Checked>,
) {
  useEffect(() => group.join(place, form), [group, place, form]);
}
