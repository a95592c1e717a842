import { ScrollView, StyleSheet, View } from 'react-native';
import { lines, pictures } from '@/assets/images.generated';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Colors } from '@/core/colors';
import { toPictureName } from '@/core/images';

export function PicturesPage() {
  return (
    <ScrollView contentContainerStyle={styles.content}>
      {Object.keys(pictures).map((name) => (
        <Sample key={name} name={name} />
      ))}
      {Object.keys(lines).map((name) => (
        <Sample key={`${name} outline`} name={name} tint={Colors.text11} />
      ))}
    </ScrollView>
  );
}

function Sample({ name, tint }: { name: string; tint?: string }) {
  return (
    <View style={styles.sample}>
      <Picture name={toPictureName(name)} size={tint ? 28 : 64} tint={tint} />
      <Txt size={10} center numberOfLines={1}>
        {name}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8, padding: 12 },
  sample: { width: '25%', alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
});
