import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { TileMenu } from '@/components/menu/TileMenu';
import { useRequest } from '@/core/requests/useRequest';
import { DefaultService } from '@/core/serviceCatalogue';
import { useSpinDelay } from '@/core/useSpinDelay';
import { accountDetails } from '@/core/wallets';
import { RefreshControl } from '@/platform/RefreshControl';
import { isReducedMotion } from '@/platform/reducedMotion';
import { useDragDirection } from '@/platform/useDragDirection';
import { ChatFloat } from '@/shared/chat/ChatFloat';
import { useUnreadCount } from '@/shared/chat/chatHooks';
import { LastContent } from './LastContent';
import { NeedHelp } from './NeedHelp';
import { selectHome, setScrollDown } from './requests';
import { SEARCH_HEIGHT, SearchButton } from './SearchButton';

export function HomeServices() {
  const { fund, activeDrawer, isScrollDown } = useSelector(selectHome);
  const dispatch = useDispatch();
  const [isHelpOpen, setHelpOpen] = useState(false);
  const account = useRequest(accountDetails);
  const isSlow = useSpinDelay(fund.isLoad);
  const unread = useUnreadCount();
  const list = useRef<ScrollView>(null);
  const sectionOffsets = useRef<Record<string, number>>({});
  const lastSection = useRef(activeDrawer);
  const drag = useDragDirection((isDown) => {
    if (isDown !== isScrollDown) dispatch(setScrollDown(isDown));
  });

  // Show the tab bar when the list first appears, even if an earlier list was left scrolled down.
  useEffect(() => {
    dispatch(setScrollDown(false));
  }, [dispatch]);

  useEffect(() => {
    const top = sectionOffsets.current[activeDrawer];
    if (lastSection.current !== activeDrawer && top !== undefined) {
      list.current?.scrollTo({ y: top - SEARCH_HEIGHT - 15, animated: !isReducedMotion() });
      // Show the search and the tab bar after a jump to a section: at the top of the list, members
      // can't scroll up to bring them back.
      dispatch(setScrollDown(false));
    }
    lastSection.current = activeDrawer;
  }, [activeDrawer, dispatch]);

  return (
    <View style={styles.place}>
      <SearchButton />
      <ScrollView
        ref={list}
        {...drag}
        refreshControl={
          <RefreshControl
            refreshing={account.busy || isSlow}
            onRefresh={account.send}
            progressViewOffset={SEARCH_HEIGHT}
          />
        }
        contentContainerStyle={styles.content}
      >
        {DefaultService.map(({ title, data }) => (
          <TileMenu
            key={title}
            kind="home"
            title={title}
            entries={data}
            actions={{ 'Need Help?': () => setHelpOpen(true) }}
            counts={{ Members: unread }}
            onLayout={({ nativeEvent }) => {
              sectionOffsets.current[title] = nativeEvent.layout.y;
            }}
          />
        ))}
        <LastContent />
      </ScrollView>
      <ChatFloat />
      <NeedHelp visible={isHelpOpen} onClose={() => setHelpOpen(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, overflow: 'hidden' },
  content: { gap: 12, paddingTop: SEARCH_HEIGHT + 15, paddingHorizontal: 20 },
});
