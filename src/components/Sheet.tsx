import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from '@/core/colors';
import { AboveKeyboard } from '@/platform/AboveKeyboard';
import { MovingView } from '@/platform/MovingView';
import { Loading } from './Loading';
import { Txt } from './Txt';

type Props = {
  title?: string;
  subtitle?: string;
  /** Stands on the yellow page above the panel. */
  above?: ReactNode;
  /** Stays in sight below the content and above the keyboard: the screen's main button. */
  footer?: ReactNode;
  busy?: boolean;
  /** False where the content is a list that scrolls by itself. */
  scroll?: boolean;
  children?: ReactNode;
};

/** The body of nearly every screen: a white panel that slides up over the yellow page. */
export function Sheet({
  title,
  subtitle,
  above,
  footer,
  busy = false,
  scroll = true,
  children,
}: Props) {
  const bottom = useSafeAreaInsets().bottom;

  const content = (
    <>
      {title || subtitle ? (
        <View>
          {title ? (
            <Txt role="heading" size="heading" weight="semibold" color="text12" center>
              {title}
            </Txt>
          ) : null}
          {subtitle ? (
            <Txt color="text13" center>
              {subtitle}
            </Txt>
          ) : null}
        </View>
      ) : null}
      {children}
    </>
  );
  const lastSpace = { paddingBottom: footer ? 24 : 24 + bottom };

  return (
    <View style={styles.page}>
      <AboveKeyboard>
        {above}
        <MovingView
          from={{ translateY: 500 }}
          look={{ translateY: 0 }}
          duration={400}
          style={styles.panel}
        >
          {scroll ? (
            <ScrollView
              keyboardShouldPersistTaps="handled"
              contentContainerStyle={[styles.content, lastSpace]}
            >
              {content}
            </ScrollView>
          ) : (
            <View style={[styles.content, styles.fill]}>{content}</View>
          )}
          {footer ? (
            <View style={[styles.footer, { paddingBottom: 16 + bottom }]}>{footer}</View>
          ) : null}
          <Loading isLoading={busy} />
        </MovingView>
      </AboveKeyboard>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flex: 1, backgroundColor: Colors.colorPrimary },
  panel: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 32,
    borderTopRightRadius: 32,
    backgroundColor: Colors.white,
  },
  content: { gap: 16, paddingHorizontal: 20, paddingTop: 28 },
  footer: { gap: 12, paddingHorizontal: 20, paddingTop: 12 },
});
