import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Colors } from '@/core/colors';
import type { PictureName } from '@/core/images';

type Props = { caption?: string; icon: PictureName; text: string; onPress?: () => void };

export function OrderDetail({ caption, icon, text, onPress }: Props) {
  const line = (
    <>
      <Picture name={icon} size={18} tint={Colors.text12} />
      <Txt size="small" weight="medium" color="text12" style={styles.text}>
        {text}
      </Txt>
    </>
  );
  return (
    <View style={styles.fact}>
      {caption ? (
        <Txt size={10} color="text13">
          {caption}
        </Txt>
      ) : null}
      {onPress ? (
        <Pressable role="button" hitSlop={6} onPress={onPress} style={styles.line}>
          {line}
          <Picture name="arrow_right" size={12} tint={Colors.text13} />
        </Pressable>
      ) : (
        <View style={styles.line}>{line}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fact: { flexShrink: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 5, minHeight: 32 },
  text: { flexShrink: 1 },
});
