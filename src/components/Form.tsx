/*
 * Draws a form from its field specs and ties each field to the shared form state. `Form` picks the
 * rows to show and works out which typed field follows which; `Field` chooses the component for a
 * spec's kind, reads value and error by key and writes changes back with `form.set`. Inputs are
 * registered in `form.inputs` under their key, and moving on to the next field looks up its input
 * there.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { MobileDetails } from '@/core/mobile';
import type { Photo } from '@/platform/photos';
import { ChoiceField } from './ChoiceField';
import { DateField } from './DateField';
import type { FieldProps } from './FieldFrame';
import { type FieldList, type FieldSpec, isShown, type Values } from './formFields';
import { MobileField, PhoneField } from './PhoneField';
import { PhotoField } from './PhotoField';
import { TextField } from './TextField';
import type { FormState } from './useForm';

type Props<List extends FieldList> = {
  form: FormState<List>;
  /** Draws these fields alone, where a form has something else between its fields. */
  only?: readonly (keyof FormState<List>['values'])[];
  /** The look of fields that name none of their own. */
  look?: FieldProps['look'];
  disabled?: boolean;
  /** The keyboard's key on the last typed field. */
  onSubmit?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The fields of a form, one under the other. */
export function Form<List extends FieldList>({
  form,
  only,
  look,
  disabled,
  onSubmit,
  style,
}: Props<List>) {
  const values: Values = form.values;
  // A field must pass `isShown` for the current values and, where `only` is given, be listed in
  // it; an empty `only` hides them all.
  const isHere = (spec: FieldSpec) =>
    isShown(spec, values) && (!only || (only as readonly string[]).includes(spec.key));
  // An entry is one spec or an array of specs sharing a line; wrapping and flattening makes arrays
  // of both. A row stays while at least one of its fields is shown.
  const rows = form.fields
    .map((row) => [row].flat() as FieldSpec[])
    .filter((row) => row.some(isHere));
  // Typed fields in drawing order: with a text, a date and a phone field shown, this holds text
  // and phone, so focus skips the date.
  const typed = rows
    .flat()
    .filter(isHere)
    .filter(({ kind }) => !notTyped.includes(kind));
  return (
    <View style={[styles.form, style]}>
      {rows.map((row) => (
        <View key={row[0].key} style={styles.row}>
          {row.filter(isHere).map((spec) => {
            // The last typed field has no `next`. For a field that is not typed, indexOf gives -1
            // and `next` is the first typed one, but `Field` does not pass `onNext` on to those
            // kinds.
            const next = typed[typed.indexOf(spec) + 1];
            return (
              <Field
                key={spec.key}
                spec={{ look, ...spec, disabled: disabled || spec.disabled }}
                form={form as unknown as FormState}
                onNext={next && (() => form.inputs.get(next.key)?.focus())}
                onSubmit={onSubmit}
              />
            );
          })}
        </View>
      ))}
    </View>
  );
}

const notTyped: FieldSpec['kind'][] = ['choice', 'date', 'time', 'photo'];

type One = { spec: FieldSpec; form: FormState; onNext?: () => void; onSubmit?: () => void };

function Field({ spec, form, ...submit }: One) {
  const { key } = spec;
  const values: Values = form.values;
  // Values that `also` derives from the new one are set in the same call; the field's own value is
  // spread last, so `also` cannot replace it.
  const set = (value: unknown) =>
    form.set({ ...spec.also?.(value as never), [key]: value } as object);
  const common = {
    error: form.errors[key],
    style: styles.field,
    // React calls this with null when the input goes, so hidden fields leave the map and cannot be
    // focused.
    ref: (input: { focus: () => void } | null) => {
      if (input) form.inputs.set(key, input);
      else form.inputs.delete(key);
    },
  };
  switch (spec.kind) {
    case 'choice':
      return (
        <ChoiceField
          {...spec}
          {...common}
          options={typeof spec.options === 'function' ? spec.options(values) : spec.options}
          value={values[key] as string}
          onChange={set}
        />
      );
    // The View takes the ref in place of an input, and tabIndex -1 lets code focus it without
    // adding a tab stop.
    case 'photo':
      return (
        <View ref={common.ref} tabIndex={-1} style={styles.field}>
          <PhotoField
            label={spec.label}
            value={values[key] as Photo | undefined}
            onChange={set}
            error={common.error}
            busy={spec.disabled}
          />
        </View>
      );
    case 'date':
    case 'time':
      return (
        <DateField
          {...spec}
          {...common}
          mode={spec.kind}
          value={values[key] as string}
          onChange={set}
        />
      );
    case 'phone':
      return (
        <PhoneField
          {...spec}
          {...common}
          {...submit}
          value={values[key] as MobileDetails}
          onChange={set}
        />
      );
    case 'mobile':
      return (
        <MobileField
          {...spec}
          {...common}
          {...submit}
          value={values[key] as string}
          onChangeText={set}
        />
      );
    default:
      return (
        <TextField
          {...spec}
          {...common}
          {...submit}
          value={values[key] as string}
          onChangeText={set}
        />
      );
  }
}

const styles = StyleSheet.create({
  form: { gap: 16 },
  row: { flexDirection: 'row', gap: 12 },
  field: { flex: 1, minWidth: 0 },
});
