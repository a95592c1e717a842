import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { ServiceIcons } from '@/components/menu/serviceIcons';
import { Colors, Shadows } from '@/core/colors';
import { DrawerMotion } from '@/platform/DrawerMotion';
import { gradient } from '@/platform/gradient';
import { HideOnScroll } from './HideOnScroll';

const ITEM_WIDTH = 70;

export function TabBar({ state, descriptors, navigation, insets }: BottomTabBarProps) {
  const distance = 100 + insets.bottom;
  return (
    <DrawerMotion
      moves={{ translateY: [0, distance] }}
      style={[styles.place, { bottom: 20 + insets.bottom }]}
    >
      <HideOnScroll distance={distance}>
        <View role="tablist" style={styles.bar}>
          {state.routes.map((route, index) => {
            const { tabBarLabel, title } = descriptors[route.key].options;
            const isFocused = index === state.index;
            return (
              <TabBarItem
                key={route.key}
                label={typeof tabBarLabel === 'string' ? tabBarLabel : (title ?? route.name)}
                isFocused={isFocused}
                onPress={() => {
                  const press = { type: 'tabPress', target: route.key } as const;
                  const { defaultPrevented } = navigation.emit({
                    ...press,
                    canPreventDefault: true,
                  });
                  if (!isFocused && !defaultPrevented)
                    navigation.navigate(route.name, route.params);
                }}
              />
            );
          })}
        </View>
      </HideOnScroll>
    </DrawerMotion>
  );
}

type ItemProps = { label: string; isFocused: boolean; onPress: () => void };

function TabBarItem({ label, isFocused, onPress }: ItemProps) {
  return (
    <Pressable
      role="tab"
      aria-label={label}
      aria-selected={isFocused}
      onPress={onPress}
      style={[styles.item, isFocused && styles.focused]}
    >
      <Picture source={ServiceIcons.TabIcon(isFocused ? `${label}Active` : label)} size={23} />
      <Txt size={10} color="text15">
        {label}
      </Txt>
      {isFocused && <View style={styles.underline} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', alignSelf: 'center' },
  bar: {
    flexDirection: 'row',
    height: 64,
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: Colors.white,
    boxShadow: Shadows.floating,
  },
  item: { width: ITEM_WIDTH, alignItems: 'center', justifyContent: 'center', gap: 2 },
  focused: gradient(
    `linear-gradient(to bottom, ${Colors.colorPrimaryDark}40, ${Colors.colorPrimaryDark}00)`,
  ),
  underline: {
    position: 'absolute',
    bottom: 0,
    width: 24,
    height: 4,
    borderTopLeftRadius: 5,
    borderTopRightRadius: 5,
    backgroundColor: Colors.colorPrimary,
  },
});
