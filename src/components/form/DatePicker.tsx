import { useEffect, useEffectEvent } from 'react';
import { type DatePickerOptions, openDatePicker } from '@/platform/systemDatePicker';

export type DatePickerProps = DatePickerOptions & { title: string };

/** The phone has a picker of its own, which is open for as long as this stands on the screen. */
export function DatePicker(props: DatePickerProps) {
  const open = useEffectEvent(() => openDatePicker(props));
  useEffect(() => open(), []);
  return null;
}
