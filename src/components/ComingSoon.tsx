/*
 * Builds a one-screen stack for a feature: the name and title given to `comingSoon` go to
 * `defineStack`, while the screen itself shows the same picture and sentence whichever feature it
 * stands for.
 */
import { StyleSheet, View } from 'react-native';
import { Picture } from './Picture';
import { defineStack } from './stack';
import { Txt } from './Txt';

function ComingSoon() {
  return (
    <View style={styles.page}>
      <Picture name="comingsoon" size={120} />
      <Txt size="lead" weight="medium" center>
        This service will be available soon.
      </Txt>
    </View>
  );
}

/** Holds a feature's place until it is built. */
export const comingSoon = (name: string, title: string) =>
  defineStack([{ name, title, screen: ComingSoon }]);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 32 },
});
