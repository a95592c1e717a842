import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Colors } from '@/core/colors';
import { ContactButtons } from '@/shared/contacts/ContactButtons';
import { customerCare } from '@/shared/contacts/contacts';

export function LastContent() {
  return (
    <View style={styles.page}>
      <Txt center color="text13">
        Need help with customer care? Click any button below to contact us.
      </Txt>
      <ContactButtons contacts={customerCare} />
      <Picture name="kzr" size={50} />
      <Txt size="small">
        Thank you for using{' '}
        <Txt size="small" weight="medium" color="text12" style={styles.name}>
          {' Corvane App! '}
        </Txt>
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    alignItems: 'center',
    gap: 20,
    paddingTop: 50,
    paddingBottom: 100,
    paddingHorizontal: 20,
  },
  name: { backgroundColor: Colors.colorPrimaryDark },
});
