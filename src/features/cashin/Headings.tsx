import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';

/** The heading of the forms that start a card payment. */
export const CardHead = ({ title }: { title: string }) => (
  <View style={styles.head}>
    <Picture name="creditcard" size={56} />
    <Txt role="heading" size="heading" weight="semibold" color="text12" center>
      {title}
    </Txt>
  </View>
);

export const Heading = ({ text, center }: { text: string; center?: boolean }) => (
  <Txt role="heading" size="lead" weight="semibold" color="text12" center={center}>
    {text}
  </Txt>
);

const styles = StyleSheet.create({ head: { alignItems: 'center', gap: 8 } });
