import { StyleSheet, View } from 'react-native';
import { Txt } from '@/components/basics/Txt';
import { ListRow } from '@/components/lists/ListRow';
import { showComingSoon } from '@/components/menu/useServicePress';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';
import { Heading } from '../Headings';
import { accountAt, bankLogo, depositLists } from './accounts';

export function BankTransfer({ list }: { list: keyof typeof depositLists }) {
  const { navigate } = useStackNavigation<'CashInNavigator'>();

  function open(name: string) {
    const account = accountAt(name);
    if (account) navigate('CashinViaBank', account);
    else showComingSoon();
  }

  return (
    <ScreenLayout>
      {Object.entries<string[]>(depositLists[list]).map(([title, names], index) => (
        <View key={title} style={styles.section}>
          <Heading center text={title} />
          <View>
            {names.map((name) => (
              <ListRow
                key={name}
                title={name}
                icon={bankLogo(name)}
                rightText=">"
                onPress={() => open(name)}
              />
            ))}
            {index === 0 ? (
              <Txt size="small" color="text13" center>
                More options here very soon
              </Txt>
            ) : null}
          </View>
        </View>
      ))}
    </ScreenLayout>
  );
}

const styles = StyleSheet.create({ section: { gap: 12, marginBottom: 8 } });
