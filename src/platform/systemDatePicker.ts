import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';

export type DatePickerOptions = {
  /** The date it opens on. */
  value: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  mode: 'date' | 'time' | 'datetime';
  onPick: (date: Date) => void;
  onClose: () => void;
};

/** Left to itself the picker turns earlier days into the first of 1970. */
const earliest = new Date(1900, 0, 1);

/** Opens the phone's own picker; the function it returns takes it away again. */
export function openDatePicker(options: DatePickerOptions): () => void {
  const { value, minimumDate = earliest, maximumDate, mode, onPick, onClose } = options;
  if (mode === 'datetime') {
    // The phone has no picker for both, so the time follows the day.
    let close = openDatePicker({
      ...options,
      mode: 'date',
      onPick(day) {
        const next = new Date(day);
        next.setHours(value.getHours(), value.getMinutes());
        close = openDatePicker({ ...options, mode: 'time', value: next });
      },
    });
    return () => close();
  }
  // The phone knows summer times of the past that the app's engine does not: at noon the day stays.
  const shown = new Date(value);
  if (mode === 'date') shown.setHours(12);
  DateTimePickerAndroid.open({
    value: shown,
    minimumDate,
    maximumDate,
    mode,
    display: 'spinner',
    positiveButton: { label: mode === 'time' ? 'SET TIME' : 'SET DATE' },
    onValueChange: (_, date) => onPick(date),
    onDismiss: onClose,
    onError: onClose,
  });
  return () => void DateTimePickerAndroid.dismiss(mode);
}
