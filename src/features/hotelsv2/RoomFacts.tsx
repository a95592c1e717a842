import { StyleSheet, View } from 'react-native';
import { Txt } from '@/components/basics/Txt';
import { Colors } from '@/core/colors';
import { bedsOf, type RoomDetails } from '@/shared/stays/rooms';

type Props = {
  stay?: { adult_count?: number; room_count?: number | string };
  room?: RoomDetails | null;
};

export function RoomFacts({ stay: { adult_count, room_count } = {}, room }: Props) {
  const facts = [
    [adult_count, Number(adult_count) > 1 ? 'Guests' : 'Guest'],
    [room_count, Number(room_count) > 1 ? 'Rooms' : 'Room'],
    [bedsOf(room), 'Beds'],
    [room?.food, 'Food'],
  ] as const;
  return (
    <View style={styles.row}>
      {facts.map(([count, label]) => (
        <View key={label} style={styles.box}>
          <Txt size="lead" weight="semibold" color="text12" center>
            {count ?? '–'}
          </Txt>
          <Txt size="small" color="text13" center>
            {label}
          </Txt>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  box: { flex: 1, paddingVertical: 10, borderRadius: 12, backgroundColor: Colors.colorPrimary2 },
});
