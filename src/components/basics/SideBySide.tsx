import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

export const SideBySide = ({ gap = 12, children }: PropsWithChildren<{ gap?: number }>) => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap }}>{children}</View>
);
