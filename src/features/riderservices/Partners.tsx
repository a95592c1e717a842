import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { ServiceIcons } from '@/components/menu/serviceIcons';
import { Section } from './Section';

const names = [
  'Tolvo',
  'Borzo',
  'Lalamove',
  'J&T Express',
  'Entergo',
  'Transportify',
  'Ninjavan',
  'OksXpress',
];

export function Partners({ columns }: { columns: number }) {
  return (
    <Section title="Partners" center>
      <View style={styles.grid}>
        {names.map((name) => (
          <View key={name} style={[styles.partner, { width: `${100 / columns}%` }]}>
            <Picture source={ServiceIcons.RiderServicesIcon(name)} width={72} height={40} />
            <Txt size={11} color="text9" center>
              {name}
            </Txt>
          </View>
        ))}
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: 16 },
  partner: { alignItems: 'center', gap: 4 },
});
