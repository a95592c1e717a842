import { StyleSheet, View } from 'react-native';
import { Txt } from '@/components/basics/Txt';
import { EmptyState } from '@/components/lists/EmptyState';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';
import { useQuery } from '@/core/requests/useRequest';
import { requests } from './requests';

/** The label of each figure is the server's name for it. */
export function Dashboard() {
  const dashboard = useQuery(requests.PortfolioDashboard);
  const figures = Object.entries(dashboard.reply ?? {})
    .map(([name, value]) => [name, value ?? 0] as const)
    .filter(([, value]) => typeof value !== 'object');

  return (
    <ScreenLayout>
      {figures.map(([name, value]) => (
        <View key={name} style={styles.card}>
          <Txt color="text13">Total</Txt>
          <Txt size={15} weight="semibold" color="text12">
            {name}
          </Txt>
          <Txt size="lead">{String(value)}</Txt>
        </View>
      ))}
      {figures.length > 0 ? null : <EmptyState query={dashboard} contents="your portfolio" />}
    </ScreenLayout>
  );
}

const styles = StyleSheet.create({
  card: { gap: 2, padding: 16, borderRadius: 16, backgroundColor: Colors.colorPrimary2 },
});
