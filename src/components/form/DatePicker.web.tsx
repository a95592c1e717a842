import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';
import { clampDate, daysInMonth, formatDate, toIsoDay } from '@/core/dates';
import { Button } from '../basics/Button';
import { Picture } from '../basics/Picture';
import { Txt } from '../basics/Txt';
import { Overlay } from '../dialogs/Overlay';
import type { DatePickerProps } from './DatePicker';
import { Wheel } from './Wheel.web';

export function DatePicker({ value, mode, title, onPick, onClose, ...bounds }: DatePickerProps) {
  const [date, setDate] = useState(value);
  const isTime = mode === 'time';
  const [Wheels, pattern] = modes[mode];
  return (
    <Overlay label={title} onClose={onClose} position="bottom">
      <View style={styles.panel}>
        <Txt role="heading" size="heading" weight="medium" color="text7" center>
          {title}
        </Txt>
        <View style={styles.heading}>
          <Picture name={isTime ? 'schedule' : 'date-range'} size={20} tint={Colors.black} />
          <Txt size="lead" color="text7" aria-live="polite">
            {formatDate(date, pattern)}
          </Txt>
        </View>
        <View style={styles.wheels}>
          <View style={styles.band} />
          <Wheels
            date={date}
            {...bounds}
            onChange={(next) => setDate(clampDate(next, bounds.minimumDate, bounds.maximumDate))}
          />
        </View>
        <Button label={mode === 'date' ? 'SET DATE' : 'SET TIME'} onPress={() => onPick(date)} />
      </View>
    </Overlay>
  );
}

type WheelsProps = {
  date: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  onChange: (date: Date) => void;
};

function DateWheels({ date, minimumDate, maximumDate, onChange }: WheelsProps): ReactNode {
  const [year, month, day] = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
  const thisYear = new Date().getFullYear();
  const years = range(
    minimumDate?.getFullYear() ?? thisYear - 120,
    maximumDate?.getFullYear() ?? thisYear + 50,
  );
  const set = (toYear: number, toMonth: number, toDay: number) =>
    onChange(new Date(toYear, toMonth - 1, Math.min(toDay, daysInMonth(toYear, toMonth))));
  const isOpen = (toMonth: number, from: number, to: number) =>
    (!minimumDate || new Date(year, toMonth - 1, to, 23, 59) >= minimumDate) &&
    (!maximumDate || new Date(year, toMonth - 1, from) <= maximumDate);
  return (
    <>
      <Wheel
        label="Month"
        values={range(1, 12).filter((item) => isOpen(item, 1, daysInMonth(year, item)))}
        value={month}
        text={(item) => formatDate(new Date(2000, item - 1), 'MMMM')}
        onChange={(item) => set(year, item, day)}
      />
      <Wheel
        label="Day"
        values={range(1, daysInMonth(year, month)).filter((item) => isOpen(month, item, item))}
        value={day}
        onChange={(item) => set(year, month, item)}
      />
      <Wheel label="Year" values={years} value={year} onChange={(item) => set(item, month, day)} />
    </>
  );
}

function TimeWheels({ date, onChange }: WheelsProps): ReactNode {
  const [hour, minute] = [date.getHours(), date.getMinutes()];
  const set = (toHour: number, toMinute: number) => {
    const next = new Date(date);
    next.setHours(toHour, toMinute, 0, 0);
    onChange(next);
  };
  const afternoon = hour >= 12 ? 12 : 0;
  return (
    <>
      <Wheel
        label="Hour"
        values={range(0, 11)}
        value={hour % 12}
        text={(item) => String(item || 12)}
        onChange={(item) => set(item + afternoon, minute)}
      />
      <Wheel
        label="Minute"
        values={range(0, 59)}
        value={minute}
        text={(item) => String(item).padStart(2, '0')}
        onChange={(item) => set(hour, item)}
      />
      <Wheel
        label="AM or PM"
        values={[0, 12]}
        value={afternoon}
        text={(item) => (item ? 'PM' : 'AM')}
        onChange={(item) => set((hour % 12) + item, minute)}
      />
    </>
  );
}

function DateTimeWheels({ date, minimumDate, maximumDate, onChange }: WheelsProps): ReactNode {
  const first = minimumDate ?? new Date();
  const dayAt = (days: number) =>
    new Date(
      first.getFullYear(),
      first.getMonth(),
      first.getDate() + days,
      date.getHours(),
      date.getMinutes(),
    );
  const daysTo = (day: Date) =>
    Math.round((Date.parse(toIsoDay(day)) - Date.parse(toIsoDay(first))) / 86_400_000);
  return (
    <>
      <Wheel
        label="Day"
        values={range(0, maximumDate ? daysTo(maximumDate) : 365)}
        value={daysTo(date)}
        text={(item) => formatDate(dayAt(item), 'MMM D')}
        onChange={(item) => onChange(dayAt(item))}
      />
      <TimeWheels date={date} onChange={onChange} />
    </>
  );
}

const modes = {
  date: [DateWheels, 'dddd, DD MMMM YYYY'],
  time: [TimeWheels, 'hh:mm A'],
  datetime: [DateTimeWheels, 'ddd, DD MMMM YYYY, hh:mm A'],
} as const;

const range = (from: number, to: number) =>
  Array.from({ length: Math.max(to - from + 1, 1) }, (_, index) => from + index);

const styles = StyleSheet.create({
  panel: {
    gap: 12,
    padding: 20,
    borderTopWidth: 1,
    borderTopColor: Colors.text3,
    backgroundColor: Colors.white,
  },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  wheels: { flexDirection: 'row', height: 220 },
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: 88,
    height: 44,
    borderRadius: 10,
    backgroundColor: Colors.bg14,
  },
});
