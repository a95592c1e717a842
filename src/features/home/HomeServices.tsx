import { useEffect, useRef } from 'react';
import { Pressable, type ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useDispatch, useSelector } from 'react-redux';
import { Picture } from '@/components/Picture';
import { Txt } from '@/components/Txt';
import { Colors } from '@/core/colors';
import { useNavigator } from '@/core/navigation/hooks';
import { RefreshControl } from '@/platform/RefreshControl';
import { useDragDirection } from '@/platform/useDragDirection';
import { loadAccount, selectHome, setScrollDown } from './requests';
import { ScrolledAway } from './ScrolledAway';

/** Left free above the first section for the search pill. */
const SEARCH_HEIGHT = 65;

const DefaultService = ['CorvanePay', 'Velmora', 'Marketplace', 'Tolvo'].map((title) => ({
  title,
}));

/** The services that the account may use, section by section. */
export function HomeServices() {
  const { fund, activeDrawer } = useSelector(selectHome);
  const dispatch = useDispatch();
  const list = useRef<ScrollView>(null);
  const tops = useRef<Record<string, number>>({});
  const chosen = useRef(activeDrawer);
  const drag = useDragDirection((isDown) => dispatch(setScrollDown(isDown)));

  useEffect(() => {
    dispatch(setScrollDown(false));
  }, [dispatch]);

  useEffect(() => {
    const top = tops.current[activeDrawer];
    if (chosen.current === activeDrawer || top === undefined) return;
    chosen.current = activeDrawer;
    list.current?.scrollTo({ y: top - SEARCH_HEIGHT });
  }, [activeDrawer]);

  return (
    <View style={styles.place}>
      <SearchButton />
      <Animated.ScrollView
        ref={list}
        {...drag}
        refreshControl={
          <RefreshControl
            refreshing={fund.isLoad}
            onRefresh={loadAccount}
            progressViewOffset={SEARCH_HEIGHT}
          />
        }
        contentContainerStyle={styles.content}
      >
        {DefaultService.map(({ title }) => (
          <View
            key={title}
            onLayout={({ nativeEvent }) => {
              tops.current[title] = nativeEvent.layout.y;
            }}
            style={{ height: 200 }}
          >
            <Txt>{title}</Txt>
          </View>
        ))}
      </Animated.ScrollView>
    </View>
  );
}

function SearchButton() {
  const { navigate } = useNavigator();
  return (
    <ScrolledAway by={-100} style={styles.search}>
      <Pressable
        role="button"
        onPress={() => navigate('HomeNavigator', { screen: 'AllService' })}
        style={styles.pill}
      >
        <Txt color="text13">Search services</Txt>
        <Picture name="search" size={20} tint={Colors.text13} />
      </Pressable>
    </ScrolledAway>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, overflow: 'hidden' },
  content: { paddingTop: SEARCH_HEIGHT },
  search: { position: 'absolute', top: 20, left: 20, right: 20, zIndex: 1 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 45,
    paddingHorizontal: 20,
    borderRadius: 23,
    backgroundColor: Colors.white,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.2)',
  },
});
