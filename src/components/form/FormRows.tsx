import { type ComponentType, Fragment, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextInput, View, type ViewStyle } from 'react-native';
import { useReveal } from '../page/ScrollArea';
import type { FieldProps } from './FieldFrame';
import { halves } from './TextField';
import {
  type FieldList,
  type FieldSpec,
  type FormState,
  isFieldVisible,
  resolveSetting,
  type Values,
} from './useForm';

export type FormProps<List extends FieldList> = {
  form: FormState<List>;
  /** Shows only these fields, for forms with other content between their fields. */
  only?: readonly (keyof FormState<List>['values'])[];
  below?: { [Key in keyof FormState<List>['values']]?: ReactNode };
  /** The variant of all fields that have none of their own. */
  variant?: FieldProps['variant'];
  /** Draws two text fields in one row as halves of one box. */
  joined?: boolean;
  disabled?: boolean;
  /** Keeps the fields editable while the form is being sent; changes don't affect what was sent. */
  editableWhileBusy?: boolean;
  /** Called by the keyboard's "done" key on the last text field. */
  onSubmit?: () => void;
  style?: StyleProp<ViewStyle>;
};

export type ControlProps = {
  spec: Unkeyed<FieldSpec>;
  value: unknown;
  values: Values;
  set: (value: unknown) => void;
  common: {
    disabled: boolean | undefined;
    error: string | boolean | undefined;
    style: ViewStyle;
    ref: (input: View | TextInput | null) => void;
  };
  submit: Pick<FormFieldProps, 'onNext' | 'onSubmit'>;
};

type Unkeyed<Spec> = Spec extends unknown ? Omit<Spec, 'key'> : never;

export function FormRows<List extends FieldList>({
  Control,
  form,
  only,
  below,
  variant,
  joined,
  disabled,
  editableWhileBusy,
  onSubmit,
  style,
}: FormProps<List> & Pick<FormFieldProps, 'Control'>) {
  const values: Values = form.values;
  const isShown = (spec: FieldSpec) =>
    isFieldVisible(spec, values) && (!only || (only as readonly string[]).includes(spec.key));
  const rows = form.fields
    .map((row) => [row].flat() as FieldSpec[])
    .filter((row) => row.some(isShown));
  const textFields = rows
    .flat()
    .filter(isShown)
    .filter(({ kind = 'text' }) => !kindsWithoutKeyboard.includes(kind));
  return (
    <View style={[styles.form, style]}>
      {rows.map((row) => (
        <Fragment key={row[0].key}>
          <View style={[styles.row, joined && styles.joined]}>
            {row.filter(isShown).map((spec, index) => {
              const half = joined &&
                row.length === 2 && { boxStyle: index ? halves.right : halves.left };
              const next = textFields[textFields.indexOf(spec) + 1];
              return (
                <Field
                  key={spec.key}
                  Control={Control}
                  spec={{ variant, ...spec, ...half }}
                  disabled={disabled || (form.busy && !editableWhileBusy)}
                  form={form as unknown as FormState}
                  onNext={next && (() => form.inputs.get(next.key)?.input.focus())}
                  onSubmit={onSubmit}
                />
              );
            })}
          </View>
          {row.map(({ key }) => (below as Record<string, ReactNode> | undefined)?.[key])}
        </Fragment>
      ))}
    </View>
  );
}

const kindsWithoutKeyboard: FieldSpec['kind'][] = [
  'choice',
  'date',
  'time',
  'radio',
  'checkbox',
  'photo',
  'counter',
];

type FormFieldProps = {
  Control: ComponentType<ControlProps>;
  spec: FieldSpec;
  form: FormState;
  disabled?: boolean;
  onNext?: () => void;
  onSubmit?: () => void;
};

function Field({ Control, spec: { key, ...spec }, form, disabled, ...submit }: FormFieldProps) {
  const values: Values = form.values;
  const reveal = useReveal();
  function set(value: unknown) {
    // Choosing the same value again must not reset the fields that depend on it.
    const isNew = JSON.stringify(value) !== JSON.stringify(values[key]);
    form.set({ ...(isNew && spec.alsoSet?.(value as never, values)), [key]: value } as object);
  }
  const common = {
    disabled: disabled || resolveSetting(spec.disabled, values),
    error: form.errors[key],
    style: styles.field,
    ref: (input: View | TextInput | null) => {
      if (input) form.inputs.set(key, { input, reveal: () => reveal(input as View) });
      else form.inputs.delete(key);
    },
  };
  return (
    <Control
      spec={spec}
      value={values[key]}
      values={values}
      set={set}
      common={common}
      submit={submit}
    />
  );
}

const styles = StyleSheet.create({
  form: { gap: 16 },
  row: { flexDirection: 'row', gap: 12 },
  joined: { gap: 0 },
  field: { flex: 1, minWidth: 0 },
});
