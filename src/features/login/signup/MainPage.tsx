import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';

/** A greeting that opens the login by itself, before anyone can read it. */
export function MainPage({ next }: { next: () => void }) {
  useLayoutEffect(next);
  return (
    <View style={styles.page}>
      <Picture name="kzr" size={80} />
      <Txt size={30} weight="bold" center>
        Welcome to{'\n'}Corvane
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', paddingTop: 80, gap: 20 },
});
