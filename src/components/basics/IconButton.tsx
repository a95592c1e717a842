import { Pressable, StyleSheet } from 'react-native';
import { Colors } from '@/core/colors';
import type { PictureName } from '@/core/images';
import { Picture } from './Picture';

type Props = {
  icon: PictureName;
  label: string;
  onPress?: () => void;
  size?: number;
  tint?: string;
};

export function IconButton({ icon, label, onPress, size = 24, tint = Colors.text11 }: Props) {
  return (
    <Pressable role="button" aria-label={label} onPress={onPress} hitSlop={8} style={styles.box}>
      <Picture name={icon} size={size} tint={tint} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ box: { padding: 8 } });
