import { DrawerActions } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { IconButton } from '@/components/basics/IconButton';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { TabPages } from '@/components/lists/TabPages';
import { Colors, Shadows } from '@/core/colors';
import { formatMoney } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import type { WalletEntry } from '@/core/store/store';
import { useSpinDelay } from '@/core/useSpinDelay';
import { selectWallets } from '@/core/wallets';
import { DrawerMotion } from '@/platform/DrawerMotion';
import { selectHome } from './requests';

export function WalletCard() {
  const wallets = useSelector(selectWallets);
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();

  return (
    <DrawerMotion
      moves={{ borderTopLeftRadius: [0, 80], borderTopRightRadius: [0, 80] }}
      style={[styles.card, { paddingTop: top, height: height * (height > 700 ? 0.27 : 0.33) }]}
    >
      <Header />
      {wallets.length > 0 ? (
        <TabPages tabs={wallets.map(({ name }) => name)}>
          {wallets.map((wallet) => (
            <Page key={wallet.name} wallet={wallet} />
          ))}
        </TabPages>
      ) : (
        <NoWallets />
      )}
    </DrawerMotion>
  );
}

function NoWallets() {
  const { isLoad } = useSelector(selectHome).fund;
  // Nothing is loading, either, when this screen first appears and while it closes after a logout.
  const isMissing = useSpinDelay(!isLoad, 1000);
  if (isMissing) {
    return (
      <Txt center color="text13" style={styles.missing}>
        Your balances are not available. Pull down the list below to refresh.
      </Txt>
    );
  }
  return (
    <View aria-busy style={styles.page}>
      <View style={styles.placeholder} />
    </View>
  );
}

function Header() {
  const navigation = useStackNavigation();
  return (
    <DrawerMotion moves={{ translateX: [0, 50] }} style={styles.header}>
      <IconButton
        icon="menu"
        label="Menu"
        size={30}
        onPress={() => navigation.dispatch(DrawerActions.openDrawer())}
      />
      <Picture name="corvane" width={100} height={30} label="Corvane" />
      <IconButton
        icon="notif"
        label="Announcements"
        onPress={() => navigation.navigate('HomeNavigator', { screen: 'Announcement' })}
      />
    </DrawerMotion>
  );
}

function Page({ wallet }: { wallet: WalletEntry }) {
  const [isHidden, setHidden] = useState(false);
  return (
    <View style={styles.page}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <Txt size={10}>{wallet.name}</Txt>
          <Txt size={30} weight="medium" color="text12" numberOfLines={1} adjustsFontSizeToFit>
            {isHidden ? '****' : formatMoney(wallet.balance)}
          </Txt>
        </View>
        <IconButton
          icon={isHidden ? 'visibility-off' : 'visibility'}
          label={isHidden ? 'Show balance' : 'Hide balance'}
          size={25}
          tint={Colors.black}
          onPress={() => setHidden(!isHidden)}
        />
      </View>
      <Txt size="small" color="text13">
        Available Balance
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    zIndex: 1,
    borderBottomLeftRadius: 40,
    borderBottomRightRadius: 40,
    backgroundColor: Colors.white,
    boxShadow: Shadows.floating,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 56,
    paddingHorizontal: 12,
  },
  page: { flex: 1, justifyContent: 'center', paddingHorizontal: '10%' },
  missing: { marginVertical: 'auto', paddingHorizontal: 40 },
  placeholder: { width: '55%', height: 32, borderRadius: 8, backgroundColor: Colors.bg9 },
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, minWidth: 0 },
});
