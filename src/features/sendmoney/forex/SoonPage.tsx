import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';

/** Replaces the AED fund's page if the setting `aedFundMethod` is empty. */
export function SoonPage() {
  return (
    <View style={styles.page}>
      <Picture name="comingsoon" size={120} />
      <Txt size="lead" weight="medium" center>
        This service will be available soon.
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 32 },
});
