import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { Button, View } from 'react-native';

export function TabBar({ state, navigation }: BottomTabBarProps) {
  return (
    <View style={{ flexDirection: 'row', justifyContent: 'space-around' }}>
      {state.routes.map((route) => (
        <Button
          key={route.key}
          title={route.name}
          onPress={() => navigation.navigate(route.name)}
        />
      ))}
    </View>
  );
}
