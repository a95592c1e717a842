import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Colors } from '@/core/colors';
import type { PictureName } from '@/core/images';

type Props = { picture?: PictureName; label?: string; detail?: string };

export function PlanHeader({ picture, label, detail }: Props) {
  if (!picture && !label) return null;
  return (
    <View style={styles.card}>
      {picture ? <Picture name={picture} width={88} height={56} /> : null}
      <View style={styles.texts}>
        <Txt size="lead" weight="semibold" color="text12">
          {label}
        </Txt>
        {detail ? <Txt weight="medium">{detail}</Txt> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
    padding: 16,
    borderRadius: 16,
    backgroundColor: Colors.bg4,
  },
  texts: { flexShrink: 1 },
});
