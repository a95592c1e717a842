import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackArrow } from '@/components/basics/BackArrow';
import { Picture } from '@/components/basics/Picture';
import { Colors } from '@/core/colors';

type Props = {
  onBack: () => void;
  /** Content at the right edge, in line with the back arrow. */
  side?: ReactNode;
  children: ReactNode;
};

export function GoldHead({ onBack, side, children }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.head, { paddingTop: top + 8 }]}>
      <Picture name="kycbg" width="100%" height="100%" fit="fill" style={StyleSheet.absoluteFill} />
      <View style={styles.bar}>
        <BackArrow onPress={onBack} />
        {side}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  head: {
    overflow: 'hidden',
    gap: 16,
    paddingHorizontal: 20,
    paddingBottom: 28,
    borderBottomLeftRadius: 32,
    borderBottomRightRadius: 32,
    backgroundColor: Colors.colorPrimary,
  },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginLeft: -8,
  },
});
