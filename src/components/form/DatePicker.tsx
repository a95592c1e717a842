import { useEffect, useEffectEvent } from 'react';
import { type DatePickerOptions, openDatePicker } from '@/platform/systemDatePicker';

export type DatePickerProps = DatePickerOptions & { title: string };

/** Opens the phone's own picker for as long as this component is mounted. */
export function DatePicker(props: DatePickerProps) {
  const open = useEffectEvent(() => openDatePicker(props));
  useEffect(() => open(), []);
  return null;
}
