import { type Ref, useState } from 'react';
import type { View } from 'react-native';
import { clampDate, type DateLike, formatDate, parseDate } from '@/core/dates';
import { lazyDialog } from '../dialogs/lazyDialog';
import type { FieldProps } from './FieldFrame';
import { PickerField } from './PickerField';

export type DateFieldProps = FieldProps & {
  value?: DateLike;
  /** Receives "YYYY-MM-DD" for a date, "HH:mm" for a time, or "YYYY-MM-DDTHH:mm:ss" for both. */
  onChange?: (value: string) => void;
  mode?: keyof typeof modes;
  minimumDate?: DateLike;
  maximumDate?: DateLike;
  /** Pattern for the text in the field. The value keeps its own format. */
  format?: string;
  placeholder?: string;
  lines?: number;
  dateTitle?: string;
  ref?: Ref<View>;
};

const modes = {
  date: { title: 'Select Date', displayFormat: undefined, valueFormat: 'YYYY-MM-DD' },
  time: { title: 'Select Time', displayFormat: 'hh:mm A', valueFormat: 'HH:mm' },
  datetime: {
    title: 'Select Date and Time',
    displayFormat: 'MMMM DD, YYYY, hh:mm A',
    valueFormat: 'YYYY-MM-DDTHH:mm:ss',
  },
};

const DatePicker = lazyDialog(async () => (await import('./DatePicker')).DatePicker);

export function DateField(props: DateFieldProps) {
  const {
    value,
    onChange,
    mode = 'date',
    minimumDate,
    maximumDate,
    format,
    dateTitle,
    ...field
  } = props;
  const [open, setOpen] = useState(false);
  const isTime = mode === 'time';
  const bounds = { minimumDate: parseDate(minimumDate), maximumDate: parseDate(maximumDate) };
  return (
    <>
      <PickerField
        {...field}
        text={formatDate(value, format ?? modes[mode].displayFormat)}
        open={open}
        onOpen={() => setOpen(true)}
        sideIcon={field.icon ? undefined : isTime ? 'schedule' : 'date-range'}
      />
      <DatePicker
        visible={open}
        {...bounds}
        mode={mode}
        title={dateTitle ?? modes[mode].title}
        value={clampDate(parseDate(value) ?? new Date(), bounds.minimumDate, bounds.maximumDate)}
        onPick={(date) => {
          setOpen(false);
          // The phone's time picker ignores limits, so apply them here to a date with a time.
          const picked =
            mode === 'datetime' ? clampDate(date, bounds.minimumDate, bounds.maximumDate) : date;
          onChange?.(formatDate(picked, modes[mode].valueFormat));
        }}
        onClose={() => setOpen(false)}
      />
    </>
  );
}
