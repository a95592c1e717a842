import { Pressable, StyleSheet } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { List } from '@/components/lists/List';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery, useRequestState } from '@/core/requests/useRequest';
import { Card } from '../Card';
import { requests } from '../requests';
import { availableEarnings, dashboardData } from './rules';

export function NetworkDashboard() {
  const dashboard = useQuery(requests.FetchDashboard);
  // Until a new reply arrives, show the last one, even from an earlier visit.
  const { reply } = useRequestState(requests.FetchDashboard);
  return (
    <ScreenLayout scroll={false}>
      <List
        items={reply ? dashboardData(reply) : []}
        renderRow={(section) => <DashboardItem {...section} />}
        query={dashboard}
        contents="your dashboard"
      />
    </ScreenLayout>
  );
}

function DashboardItem({ title, data }: ReturnType<typeof dashboardData>[number]) {
  const { navigate } = useStackNavigation<'NetworkNavigator'>();
  const open = (name: string, action: string) =>
    title === availableEarnings
      ? navigate('NetworkIncome')
      : navigate('NetworkInfo', { details: { name, title, action } });
  return (
    <Card
      head={
        <>
          <Txt role="heading" weight="semibold" color="text12">
            {title}
          </Txt>
          <Txt size="small">Info</Txt>
        </>
      }
    >
      {data.map(({ name, amount, action }) => (
        <Pressable key={name} role="button" onPress={() => open(name, action)} style={styles.row}>
          <Txt size={13} color="text13" style={styles.name}>
            {name}
          </Txt>
          <Txt weight="medium" color="text12">
            {amount}
          </Txt>
          <Picture name="arrow_right" size={16} tint={Colors.text13} />
        </Pressable>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  name: { flex: 1 },
});
