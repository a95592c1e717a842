import { type Ref, useState } from 'react';
import type { View } from 'react-native';
import { clampDate, type DateLike, formatDate, readDate } from '@/core/dates';
import { later } from '../dialogs/later';
import type { FieldProps } from './FieldFrame';
import { PressField } from './PressField';

export type DateFieldProps = FieldProps & {
  value?: DateLike;
  /** Receives the day as "YYYY-MM-DD", or the time as "HH:mm". */
  onChange?: (value: string) => void;
  mode?: 'date' | 'time';
  minimumDate?: DateLike;
  maximumDate?: DateLike;
  /** How the value is shown. */
  format?: string;
  placeholder?: string;
  dateTitle?: string;
  ref?: Ref<View>;
};

const DatePicker = later(async () => (await import('./DatePicker')).DatePicker);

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
  const bounds = { minimumDate: readDate(minimumDate), maximumDate: readDate(maximumDate) };
  return (
    <>
      <PressField
        {...field}
        text={formatDate(value, format ?? (isTime ? 'hh:mm A' : undefined))}
        open={open}
        onOpen={() => setOpen(true)}
        sideIcon={field.icon ? undefined : isTime ? 'schedule' : 'date-range'}
      />
      <DatePicker
        visible={open}
        {...bounds}
        mode={mode}
        title={dateTitle ?? (isTime ? 'Select Time' : 'Select Date')}
        value={clampDate(readDate(value) ?? new Date(), bounds.minimumDate, bounds.maximumDate)}
        onPick={(date) => {
          setOpen(false);
          onChange?.(formatDate(date, isTime ? 'HH:mm' : 'YYYY-MM-DD'));
        }}
        onClose={() => setOpen(false)}
      />
    </>
  );
}
