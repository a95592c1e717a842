import { View } from 'react-native';

export function Drawer() {
  return <View />;
}
