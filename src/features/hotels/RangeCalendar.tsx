/*
 * Shows thirteen months as a list of day grids in which a member marks a first and a last day.
 * Days are handled as YYYY-MM-DD strings, whose alphabetical order is also their date order, so
 * plain comparisons decide what is past, between or at an end. A press goes through `pick` into
 * the range state, and the next render styles the days from it.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Txt } from '@/components/basics/Txt';
import { List } from '@/components/lists/List';
import { Colors } from '@/core/colors';
import { formatDate, parseDate, shiftDay, today } from '@/core/dates';

const weekdays = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];

export function RangeCalendar() {
  // Holds no day, one day or two. A missing end is `undefined`, and comparing a string with that
  // gives false, so no day is styled as "between" until both are set.
  const [[start, end], setRange] = useState<string[]>([]);
  const now = today();
  // Counts from the first of this month, a day that each month has, up to the same month next
  // year.
  const months = Array.from({ length: 13 }, (_, months) =>
    shiftDay(`${now.slice(0, 8)}01`, { months }),
  );
  // With the 10th picked, the 14th completes the range and the 10th again makes a range of one
  // day. An earlier day, or a press after a complete range, starts over.
  const pick = (day: string) => setRange(start && !end && day >= start ? [start, day] : [day]);

  function month(first: string) {
    // Tries 31 days and keeps those with the same "YYYY-MM-" prefix, so a month of 30 days drops
    // the last one, which falls in the next month.
    const days = Array.from({ length: 31 }, (_, days) => shiftDay(first, { days })).filter((day) =>
      day.startsWith(first.slice(0, 8)),
    );
    // Cells wrap into weeks: seven times 14.28% is 99.96%, just inside the row. An empty block
    // pushes the first day under its weekday, so a month starting on Wednesday (3) gets 42.84%.
    return (
      <View style={styles.month}>
        <Txt role="heading" weight="semibold" color="text12" center style={styles.title}>
          {formatDate(first, 'MMMM YYYY')}
        </Txt>
        {weekdays.map((name) => (
          <Txt key={name} size="small" color="text13" center style={styles.weekday}>
            {name}
          </Txt>
        ))}
        <View style={{ width: `${(parseDate(first)?.getDay() ?? 0) * 14.28}%` }} />
        {days.map((day) => (
          <Pressable
            key={day}
            role="button"
            aria-label={formatDate(day)}
            disabled={day < now}
            onPress={() => pick(day)}
            style={[
              styles.day,
              day > start && day < end && styles.between,
              (day === start || day === end) && styles.end,
            ]}
          >
            <Txt color={day < now ? 'text8' : 'text12'}>{Number(day.slice(8))}</Txt>
          </Pressable>
        ))}
      </View>
    );
  }
  return <List items={months} renderRow={month} />;
}

const styles = StyleSheet.create({
  month: { flexDirection: 'row', flexWrap: 'wrap', paddingBottom: 20 },
  title: { width: '100%', paddingBottom: 8 },
  weekday: { width: '14.28%' },
  day: { alignItems: 'center', justifyContent: 'center', width: '14.28%', height: 44 },
  between: { backgroundColor: Colors.colorPrimary2 },
  end: { borderRadius: 12, backgroundColor: Colors.colorPrimary },
});
