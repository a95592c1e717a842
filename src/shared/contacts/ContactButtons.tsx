/*
 * Shows a row of three round-trip-free shortcuts to Messenger, the phone and e-mail, built from
 * one list of labels, icons and actions. A press starts the contact's action and then tells the
 * parent.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { callNumber, openMessenger, sendMail } from '@/platform/links';
import type { Contacts } from './contacts';

type Props = {
  contacts: Contacts;
  /** Called before Messenger, the phone or the e-mail app has opened. */
  onPress?: () => void;
};

export function ContactButtons({ contacts, onPress }: Props) {
  // The label is both the React key and the name for screen readers, so it must differ between
  // entries.
  const contactMethods = [
    {
      label: 'Messenger',
      icon: 'ticketing_messenger',
      start: () => openMessenger(contacts.messenger),
    },
    { label: 'Call', icon: 'ticketing_call', start: () => callNumber(contacts.phone) },
    {
      label: 'Email',
      icon: 'ticketing_email',
      start: () => sendMail(contacts.email, 'Manual Booking'),
    },
  ] as const;
  return (
    <View style={styles.row}>
      {contactMethods.map(({ label, icon, start }) => (
        <Pressable
          key={label}
          role="button"
          aria-label={label}
          onPress={() => {
            // Nothing is awaited here, so `onPress` runs right after the start, even while the
            // other app is still opening.
            start();
            onPress?.();
          }}
          style={({ pressed }) => pressed && styles.pressed}
        >
          <Picture name={icon} size={48} />
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 24 },
  pressed: { opacity: 0.6 },
});
