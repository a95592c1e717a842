import { type Ref, useState } from 'react';
import type { View } from 'react-native';
import { lazyDialog } from '../dialogs/lazyDialog';
import type { FieldProps } from './FieldFrame';
import type { OptionSheetProps } from './OptionSheet';
import { type Option, optionText } from './option';
import { PickerField } from './PickerField';

type ChoiceFieldProps<T extends Option> = FieldProps & {
  /** The chosen option, or only its text. */
  value?: Option;
  options?: readonly T[];
  onChange?: (option: T) => void;
  placeholder?: string;
  /** Maximum number of lines: the box grows with a long text. */
  lines?: number;
  /** Shows flags and dialling codes, for a list of countries. */
  hasFlag?: boolean;
  /** Label of the search field. If set, even a short list has one. */
  search?: string;
  /** If set, the list opens again with the text of its last search. */
  keepsSearch?: boolean;
  onOpen?: () => void;
  ref?: Ref<View>;
};

export const OptionSheet = lazyDialog<OptionSheetProps<Option>>(
  async () => (await import('./OptionSheet')).OptionSheet,
);

export function ChoiceField<T extends Option>({
  value,
  options,
  onChange,
  hasFlag,
  search,
  keepsSearch,
  onOpen,
  ...field
}: ChoiceFieldProps<T>) {
  const [open, setOpen] = useState(false);
  const [searchedText, setSearchedText] = useState('');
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
        searchedText={searchedText}
        onSearch={keepsSearch ? setSearchedText : undefined}
        onSelected={(option) => onChange?.(option as T)}
        onClose={() => setOpen(false)}
      />
    </>
  );
}
