import { type ControlProps, type FormProps, FormRows } from './FormRows';
import { TextField, type TextFieldProps } from './TextField';
import type { FieldList } from './useForm';

/**
 * A form with text fields only. The login uses it, so that the app starts without loading all other
 * kinds of fields.
 */
export function TextForm<List extends FieldList>(props: FormProps<List>) {
  return <FormRows {...props} Control={TextControl} />;
}

export function TextControl({ spec, value, set, common, submit }: ControlProps) {
  return (
    <TextField
      {...(spec as TextFieldProps)}
      {...common}
      {...submit}
      value={value as string}
      onChangeText={set}
    />
  );
}
