import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from '@/core/colors';
import { AboveKeyboard } from '@/platform/AboveKeyboard';
import { IconButton } from '../basics/IconButton';
import { Picture } from '../basics/Picture';
import { ScrollArea } from './ScrollArea';

type Props = {
  /** Draws an arrow at the top. */
  onBack?: () => void;
  /** Stands beside the arrow, in the middle. */
  top?: ReactNode;
  /** Ends the page with golden hills, this many parts of the window high. */
  hillsHeight?: number;
  /** Stands on them. */
  hillsContent?: ReactNode;
  children: ReactNode;
};

/** A white page without the app's header: content that fills the window, or scrolls where it is longer. */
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
  // As far from the right edge as the arrow reaches from the left.
  middle: { flex: 1, marginRight: 44 },
  content: { flexGrow: 1, gap: 20, paddingHorizontal: 20, paddingTop: 12 },
});
