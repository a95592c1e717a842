import { Fragment, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextInput, View, type ViewStyle } from 'react-native';
import type { MobileDetails } from '@/core/mobile';
import type { Photo } from '@/platform/photos';
import { useReveal } from '../page/ScrollArea';
import { ChoiceField } from './ChoiceField';
import { Counter } from './Counter';
import { DateField } from './DateField';
import type { FieldProps } from './FieldFrame';
import { MobileField, PhoneField } from './PhoneField';
import { PhotoField } from './PhotoField';
import { Radios } from './Radios';
import { TextField } from './TextField';
import { Tick } from './Tick';
import {
  type FieldList,
  type FieldSpec,
  type FormState,
  follow,
  isShown,
  type Values,
} from './useForm';

type Props<List extends FieldList> = {
  form: FormState<List>;
  /** Draws these fields alone, where a form has something else between its fields. */
  only?: readonly (keyof FormState<List>['values'])[];
  /** What stands below single fields, by their keys. */
  below?: { [Key in keyof FormState<List>['values']]?: ReactNode };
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
  below,
  look,
  disabled,
  onSubmit,
  style,
}: Props<List>) {
  const values: Values = form.values;
  const isHere = (spec: FieldSpec) =>
    isShown(spec, values) && (!only || (only as readonly string[]).includes(spec.key));
  const rows = form.fields
    .map((row) => [row].flat() as FieldSpec[])
    .filter((row) => row.some(isHere));
  const typed = rows
    .flat()
    .filter(isHere)
    .filter(({ kind = 'text' }) => !pressed.includes(kind));
  return (
    <View style={[styles.form, style]}>
      {rows.map((row) => (
        <Fragment key={row[0].key}>
          <View style={styles.row}>
            {row.filter(isHere).map((spec) => {
              const next = typed[typed.indexOf(spec) + 1];
              return (
                <Field
                  key={spec.key}
                  spec={{ look, ...spec }}
                  disabled={disabled}
                  form={form as unknown as FormState}
                  onNext={next && (() => form.inputs.get(next.key)?.focus())}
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

const pressed: FieldSpec['kind'][] = [
  'choice',
  'date',
  'time',
  'radio',
  'tick',
  'photo',
  'counter',
];

type One = {
  spec: FieldSpec;
  form: FormState;
  disabled?: boolean;
  onNext?: () => void;
  onSubmit?: () => void;
};

function Field({ spec: { key, ...spec }, form, disabled, ...submit }: One) {
  const { kind = 'text' } = spec;
  const values: Values = form.values;
  const reveal = useReveal();
  const set = (value: unknown) =>
    form.set({ ...spec.also?.(value as never, values), [key]: value } as object);
  const common = {
    disabled: disabled || follow(spec.disabled, values),
    error: form.errors[key],
    style: styles.field,
    ref: (input: View | TextInput | null) => {
      if (!input) form.inputs.delete(key);
      else if (!pressed.includes(kind)) form.inputs.set(key, input);
      else
        form.inputs.set(key, {
          focus() {
            reveal(input as View);
            input.focus();
          },
        });
    },
  };
  switch (spec.kind) {
    case 'choice':
      return (
        <ChoiceField
          {...spec}
          {...common}
          options={follow(spec.options, values)}
          value={values[key] as string}
          onChange={set}
        />
      );
    case 'photo':
      return (
        <View ref={common.ref} tabIndex={-1} style={styles.field}>
          <PhotoField
            label={spec.label}
            current={spec.current}
            value={values[key] as Photo | undefined}
            onChange={set}
            error={common.error}
            busy={common.disabled}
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
          minimumDate={follow(spec.minimumDate, values)}
          maximumDate={follow(spec.maximumDate, values)}
          value={values[key] as string}
          onChange={set}
        />
      );
    case 'counter':
      return (
        <Counter
          {...spec}
          {...common}
          least={follow(spec.least, values)}
          most={follow(spec.most, values)}
          value={values[key] as number}
          onChange={set}
        />
      );
    case 'radio':
      return <Radios {...spec} {...common} value={values[key] as string} onChange={set} />;
    case 'tick':
      return <Tick {...spec} {...common} ticked={Boolean(values[key])} onChange={set} />;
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
