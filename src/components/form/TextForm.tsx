import { type ControlProps, type FormProps, FormRows } from './FormRows';
import { TextField, type TextFieldProps } from './TextField';
import type { FieldList } from './useForm';

/** A `Form` of plain text fields alone: the login's, which thus starts without all the other kinds. */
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
