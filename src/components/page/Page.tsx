import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from '@/core/colors';
import { AboveKeyboard } from '@/platform/AboveKeyboard';
import { IconButton } from '../basics/IconButton';
import { Picture } from '../basics/Picture';
import { ScrollArea } from './ScrollArea';

type Props = {
  onBack?: () => void;
  /** Content in the middle, beside the back arrow; not shown without `onBack`. */
  top?: ReactNode;
  /** Height of the golden hills at the bottom, as a fraction of the window's height. */
  hillsHeight?: number;
  hillsContent?: ReactNode;
  children: ReactNode;
};

/** A white page without the app's header. */
export function Page({ onBack, top: middle, hillsHeight = 0, hillsContent, children }: Props) {
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.root, { paddingTop: top }]}>
      <AboveKeyboard>
        {onBack ? (
          <View style={styles.back}>
            <IconButton icon="back_arrow" label="Back" size={28} onPress={onBack} />
            {middle ? <View style={styles.middle}>{middle}</View> : null}
          </View>
        ) : null}
        <ScrollArea showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
          <View style={[styles.content, !hillsHeight && { paddingBottom: 20 + bottom }]}>
            {children}
          </View>
          {hillsHeight ? (
            <View
              style={[styles.hills, { height: height * hillsHeight, paddingBottom: 12 + bottom }]}
            >
              <Picture
                name="bg_login"
                width="100%"
                height="100%"
                fit="fill"
                style={StyleSheet.absoluteFill}
              />
              {hillsContent}
            </View>
          ) : null}
        </ScrollArea>
      </AboveKeyboard>
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: Colors.white },
  page: { flexGrow: 1 },
  hills: { justifyContent: 'flex-end' },
  back: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12, paddingTop: 8 },
  // The margin is as wide as the back arrow on the left, to keep the content centred.
  middle: { flex: 1, marginRight: 44 },
  content: { flexGrow: 1, gap: 20, paddingHorizontal: 20, paddingTop: 12 },
});
