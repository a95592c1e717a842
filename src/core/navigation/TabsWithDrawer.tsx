import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import {
  createDrawerNavigator,
  type DrawerContentComponentProps,
  useDrawerStatus,
} from '@react-navigation/drawer';
import { useIsFocused } from '@react-navigation/native';
import type { ComponentType, PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';
import { hiddenProps } from '@/platform/browserProps';

type Parts = {
  Drawer: ComponentType<DrawerContentComponentProps>;
  TabBar: ComponentType<BottomTabBarProps>;
  tabs: { Home: ComponentType; Reports: ComponentType; Profile: ComponentType };
};

const Tab = createBottomTabNavigator();
const DrawerStack = createDrawerNavigator();

/** Hides a tab from screen readers while another one covers it; it stays mounted. */
function TabScreen({ children }: PropsWithChildren) {
  return (
    <View {...hiddenProps(!useIsFocused())} style={styles.tabs}>
      {children}
    </View>
  );
}

function TabNavigator({ TabBar, tabs }: Parts) {
  const isDrawerOpen = useDrawerStatus() === 'open';
  return (
    <View {...hiddenProps(isDrawerOpen)} style={styles.tabs}>
      <Tab.Navigator
        initialRouteName="Home"
        tabBar={(props) => <TabBar {...props} />}
        screenLayout={({ children }) => <TabScreen>{children}</TabScreen>}
        screenOptions={{ headerShown: false, sceneStyle: { backgroundColor: Colors.transparent } }}
      >
        {Object.entries(tabs).map(([name, screen]) => (
          <Tab.Screen key={name} name={name} component={screen} />
        ))}
      </Tab.Navigator>
    </View>
  );
}

export function TabsWithDrawer(parts: Parts) {
  const { Drawer } = parts;
  return (
    <View style={styles.ground}>
      <DrawerStack.Navigator
        drawerContent={(props) => <Drawer {...props} />}
        screenOptions={{
          headerShown: false,
          drawerType: 'back',
          overlayColor: Colors.transparent,
          drawerStyle: { width: '94%', backgroundColor: Colors.colorPrimary },
          sceneStyle: { backgroundColor: Colors.colorPrimary },
        }}
      >
        <DrawerStack.Screen name="TabNavigator">
          {() => <TabNavigator {...parts} />}
        </DrawerStack.Screen>
      </DrawerStack.Navigator>
    </View>
  );
}

const styles = StyleSheet.create({
  /** This colour is visible at the edges if the drawer's width is not a whole number of pixels. */
  ground: { flex: 1, backgroundColor: Colors.colorPrimary },
  tabs: { flex: 1 },
});
