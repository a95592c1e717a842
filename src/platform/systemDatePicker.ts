import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';

export type DatePickerOptions = {
  value: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  mode: 'date' | 'time' | 'datetime';
  onPick: (date: Date) => void;
  onClose: () => void;
};

/** Without a minimum date, the picker turns days before 1970 into 1 January 1970. */
const earliest = new Date(1900, 0, 1);

/** Returns a function that closes the picker. */
export function openDatePicker(options: DatePickerOptions): () => void {
  const { value, minimumDate = earliest, maximumDate, mode, onPick, onClose } = options;
  if (mode === 'datetime') {
    // The phone has no picker for date and time together, so one follows the other.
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
  // The phone knows past daylight saving times that the JavaScript engine does not. At noon, the
  // difference can't change the day.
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
