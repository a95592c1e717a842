import { StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';
import { buttonVariants } from '../basics/Button';
import { useOnePress } from '../basics/useOnePress';
import { ScrollArea } from '../page/ScrollArea';
import { DialogAction, type DialogButton, DialogCard } from './Dialog';

export type MenuEntry = Omit<DialogButton, 'primary' | 'alwaysEnabled'>;

type Props = {
  /** Not shown, only read by screen readers. */
  title: string;
  entries: MenuEntry[];
  onClose: () => void;
};

export function MenuDialog({ title, entries, onClose }: Props) {
  const { busy, press } = useOnePress();
  return (
    <DialogCard title={title} onClose={onClose}>
      <ScrollArea contentContainerStyle={styles.menu}>
        <View>
          {entries.map((entry, index) => (
            <DialogAction
              key={entry.label}
              {...entry}
              variant={buttonVariants.plain}
              isLoad={busy === entry.label}
              disabled={entry.disabled || busy !== undefined}
              onPress={() => press(entry.label, entry.onPress)}
              style={[styles.line, index > 0 && styles.divided]}
            />
          ))}
        </View>
      </ScrollArea>
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  menu: { paddingVertical: 8, paddingHorizontal: 20 },
  line: { borderRadius: 0 },
  divided: { borderTopWidth: 1, borderColor: Colors.border1 },
});
