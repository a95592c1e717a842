import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from '@/core/colors';
import { AboveKeyboard } from '@/platform/AboveKeyboard';
import { IconPress } from './IconPress';
import { Picture } from './Picture';

type Props = {
  /** Draws an arrow at the top. */
  onBack?: () => void;
  /** Golden hills along the lower edge, behind the content; its share of the page's height. */
  hills?: `${number}%`;
  children: ReactNode;
};

/** A white page without the app's header: content that fills the window, or scrolls where it is longer. */
export function Page({ onBack, hills, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      {hills ? (
        <Picture name="bg_login" width="100%" height={hills} fit="fill" style={styles.hills} />
      ) : null}
      <AboveKeyboard>
        {onBack ? (
          <View style={styles.back}>
            <IconPress icon="back_arrow" label="Back" size={28} onPress={onBack} />
          </View>
        ) : null}
        <ScrollView
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.content, { paddingBottom: 20 + bottom }]}
        >
          {children}
        </ScrollView>
      </AboveKeyboard>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  hills: { position: 'absolute', bottom: 0 },
  back: { alignItems: 'flex-start', paddingHorizontal: 12, paddingTop: 8 },
  content: { flexGrow: 1, gap: 20, paddingHorizontal: 20, paddingTop: 12 },
});
