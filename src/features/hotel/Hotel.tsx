import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { ContactButtons } from '@/shared/contacts/ContactButtons';
import { travelDesk } from '@/shared/contacts/contacts';

export function Hotel() {
  return (
    <ScreenLayout>
      <View style={styles.desk}>
        <Picture name="mwks" width={168} height={70} />
        <Txt center>For manual booking, contact us by clicking any of these buttons:</Txt>
        <ContactButtons contacts={travelDesk} />
      </View>
    </ScreenLayout>
  );
}

const styles = StyleSheet.create({ desk: { alignItems: 'center', gap: 24, padding: 24 } });
