import { DrawerActions } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { IconPress } from '@/components/IconPress';
import { Picture } from '@/components/Picture';
import { Tabs } from '@/components/Tabs';
import { Txt } from '@/components/Txt';
import { Colors } from '@/core/colors';
import { formatMoney } from '@/core/money';
import { useNavigator } from '@/core/navigation/hooks';
import type { WalletEntry } from '@/core/store/store';
import { selectWallets } from '@/core/wallets';
import { DrawerMotion } from '@/platform/DrawerMotion';
import { pageStop, useScrollEnd } from '@/platform/pager';
import { selectHome } from './requests';

/** The card at the top of home: a page for each wallet. */
export function WalletCard() {
  const wallets = useSelector(selectWallets);
  const { isLoad, error } = useSelector(selectHome).fund;
  const isMissing = wallets.length === 0 && !isLoad && 'message' in error;
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const pager = useRef<ScrollView>(null);
  const [active, setActive] = useState(0);
  const scrollEnd = useScrollEnd(({ nativeEvent }) =>
    setActive(Math.round(nativeEvent.contentOffset.x / width)),
  );

  function open(page: number) {
    Keyboard.dismiss();
    pager.current?.scrollTo({ x: page * width });
    setActive(page);
  }

  return (
    <DrawerMotion
      moves={{ borderTopLeftRadius: [0, 80], borderTopRightRadius: [0, 80] }}
      style={[styles.card, { paddingTop: top, height: height * (height > 700 ? 0.27 : 0.33) }]}
    >
      <Header />
      <View style={styles.names}>
        <Tabs
          tabs={wallets.map(({ name }) => name)}
          active={wallets[active]?.name}
          onChange={(_, index) => open(index)}
        />
      </View>
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        {...scrollEnd}
      >
        {isMissing && (
          <Txt center color="text13" style={[styles.missing, { width }]}>
            Pull the services down to load your balances.
          </Txt>
        )}
        {wallets.map((wallet, index) => (
          <Page key={wallet.name} wallet={wallet} width={width} isOpen={index === active} />
        ))}
      </ScrollView>
    </DrawerMotion>
  );
}

function Header() {
  const navigation = useNavigator();
  return (
    <DrawerMotion moves={{ translateX: [0, 50] }} style={styles.header}>
      <IconPress
        icon="menu"
        label="Menu"
        size={30}
        onPress={() => navigation.dispatch(DrawerActions.openDrawer())}
      />
      <Picture name="corvane" width={100} height={30} label="Corvane" />
      <IconPress
        icon="notif"
        label="Announcements"
        onPress={() => navigation.navigate('HomeNavigator', { screen: 'Announcement' })}
      />
    </DrawerMotion>
  );
}

type PageProps = { wallet: WalletEntry; width: number; isOpen: boolean };

function Page({ wallet, width, isOpen }: PageProps) {
  const [isHidden, setHidden] = useState(false);
  return (
    <View aria-hidden={!isOpen} style={[styles.page, pageStop, { width }]}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <Txt size={10}>{wallet.name}</Txt>
          <Txt size={30} weight="medium" color="text12" numberOfLines={1} adjustsFontSizeToFit>
            {isHidden ? '****' : formatMoney(wallet.balance)}
          </Txt>
        </View>
        <IconPress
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
    boxShadow: '1px 1px 8px rgba(0, 0, 0, 0.3)',
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 56,
    paddingHorizontal: 12,
  },
  names: { marginHorizontal: 20 },
  page: { height: '100%', justifyContent: 'center', paddingHorizontal: '10%' },
  missing: { alignSelf: 'center', paddingHorizontal: 40 },
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, minWidth: 0 },
});
