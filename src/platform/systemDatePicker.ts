import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';

export type DatePickerOptions = {
  /** The date it opens on. */
  value: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  mode: 'date' | 'time';
  onPick: (date: Date) => void;
  onClose: () => void;
};

/** Opens the phone's own picker; the function it returns takes it away again. */
export function openDatePicker({ onPick, onClose, ...options }: DatePickerOptions): () => void {
  DateTimePickerAndroid.open({
    ...options,
    display: 'spinner',
    positiveButton: { label: options.mode === 'time' ? 'SET TIME' : 'SET DATE' },
    onValueChange: (_, date) => onPick(date),
    onDismiss: onClose,
    onError: onClose,
  });
  return () => void DateTimePickerAndroid.dismiss(options.mode);
}
