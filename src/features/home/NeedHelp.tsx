import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Dialog } from '@/components/dialogs/Dialog';
import { ContactButtons } from '@/shared/contacts/ContactButtons';
import { customerCare, travelDesk } from '@/shared/contacts/contacts';

const desks = [
  { label: 'MWKS', icon: 'mwks_icon', contacts: travelDesk },
  { label: 'CORVANE', icon: 'kzr', contacts: customerCare },
] as const;

type Props = { visible: boolean; onClose: () => void };

export function NeedHelp({ visible, onClose }: Props) {
  const [desk, setDesk] = useState<(typeof desks)[number]>();
  const close = () => {
    setDesk(undefined);
    onClose();
  };

  if (!desk) {
    return (
      <Dialog visible={visible} title="Need Help?" onClose={close} buttons={[]}>
        <View style={styles.desks}>
          {desks.map((each) => (
            <Pressable
              key={each.label}
              role="button"
              onPress={() => setDesk(each)}
              style={({ pressed }) => [styles.desk, pressed && styles.pressed]}
            >
              <Picture name={each.icon} size={64} />
              <Txt weight="medium">{each.label}</Txt>
            </Pressable>
          ))}
        </View>
      </Dialog>
    );
  }
  return (
    <Dialog
      visible={visible}
      title={desk.label}
      onClose={close}
      onBack={() => setDesk(undefined)}
      buttons={[]}
    >
      <Picture name={desk.icon} size={64} style={styles.picture} />
      <Txt center>Need help with trip booking? Click any button below to contact us.</Txt>
      <ContactButtons contacts={desk.contacts} onPress={close} />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  desks: { flexDirection: 'row', gap: 12 },
  desk: { flex: 1, alignItems: 'center', gap: 8, paddingVertical: 12, borderRadius: 16 },
  pressed: { opacity: 0.6 },
  picture: { alignSelf: 'center' },
});
