import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { IconButton } from '@/components/basics/IconButton';
import { Picture } from '@/components/basics/Picture';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { ServiceIcons } from '@/components/menu/serviceIcons';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { keepRoutes } from '@/core/navigation/keepRoutes';
import type { TransferService } from './records';

const rails: TransferService[] = ['INSTAPAY', 'PESONET'];

export function Cashout() {
  const { navigate } = useStackNavigation<'BankToBankNavigator'>();
  useRemoveOtherScreens();
  return (
    <ScreenLayout>
      <SideBySide>
        <Txt role="heading" size="heading" weight="semibold" color="text12" style={styles.wide}>
          Available Services
        </Txt>
        <IconButton
          icon="notif"
          label="History"
          onPress={() => navigate('BankTransactionSummary')}
        />
      </SideBySide>
      {rails.map((service) => (
        <Pressable
          key={service}
          role="button"
          aria-label={service}
          onPress={() => navigate('CashoutServices', { service })}
          style={({ pressed }) => [styles.rail, pressed && styles.pressed]}
        >
          <Picture source={ServiceIcons.NetbankIcon(service)} width={128} height={64} />
          <Picture name="chevron-right" size={24} tint={Colors.text13} />
        </Pressable>
      ))}
      <Txt color="text13" center>
        More options here very soon
      </Txt>
    </ScreenLayout>
  );
}

/** Going back must not open a finished form or receipt. */
function useRemoveOtherScreens() {
  const { dispatch } = useStackNavigation();
  const { key } = useRoute();
  useEffect(() => {
    dispatch((state) => keepRoutes(state, (route) => route.key === key));
  }, [dispatch, key]);
}

const styles = StyleSheet.create({
  wide: { flex: 1 },
  rail: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 16,
    borderWidth: 1,
    borderColor: Colors.border4,
    borderRadius: 16,
  },
  pressed: { backgroundColor: Colors.bg14 },
});
