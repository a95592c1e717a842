import { type Ref, useState } from 'react';
import type { View } from 'react-native';
import { lazyDialog } from '../dialogs/lazyDialog';
import type { FieldProps } from './FieldFrame';
import type { OptionSheetProps } from './OptionSheet';
import { type Option, optionText } from './option';
import { PickerField } from './PickerField';

type ChoiceFieldProps<T extends Option> = FieldProps & {
  /** The chosen element, or only its text. */
  value?: Option;
  options?: readonly T[];
  /** Receives the very element of `options` that was chosen. */
  onChange?: (option: T) => void;
  placeholder?: string;
  /** The box grows with a long answer, up to so many lines. */
  lines?: number;
  /** Shows flag and dialling code of countries. */
  hasFlag?: boolean;
  /** The label of a search field that even a short list then has. */
  search?: string;
  /** Told as the list opens, so that missing options can be asked for again. */
  onOpen?: () => void;
  ref?: Ref<View>;
};

/** Also for a choice that no field shows. */
export const OptionSheet = lazyDialog<OptionSheetProps<Option>>(
  async () => (await import('./OptionSheet')).OptionSheet,
);

/** A field that is filled from a list of options. */
export function ChoiceField<T extends Option>({
  value,
  options,
  onChange,
  hasFlag,
  search,
  onOpen,
  ...field
}: ChoiceFieldProps<T>) {
  const [open, setOpen] = useState(false);
  return (
    <>
      <PickerField
        {...field}
        text={optionText(value)}
        open={open}
        onOpen={() => {
          setOpen(true);
          onOpen?.();
        }}
        sideIcon="expand-more"
      />
      <OptionSheet
        visible={open}
        label={field.label}
        value={value}
        options={options}
        hasFlag={hasFlag}
        search={search}
        onSelected={(option) => onChange?.(option as T)}
        onClose={() => setOpen(false)}
      />
    </>
  );
}
