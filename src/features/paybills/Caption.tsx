import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Colors } from '@/core/colors';

export function Caption({ text, onSeeAll }: { text: string; onSeeAll?: () => void }) {
  return (
    <View style={styles.caption}>
      <Txt role="heading" weight="semibold" color="text12">
        {text}
      </Txt>
      {onSeeAll ? <MoreLink label="See all" onPress={onSeeAll} /> : null}
    </View>
  );
}

export function MoreLink({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <Pressable role="button" hitSlop={12} onPress={onPress} style={styles.more}>
      <Txt size={13} weight="medium">
        {label}
      </Txt>
      <Picture name="chevron-right" size={14} tint={Colors.text11} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  caption: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  more: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: 4 },
});
