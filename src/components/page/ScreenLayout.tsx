import { type PropsWithChildren, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from '@/core/colors';
import { AboveKeyboard } from '@/platform/AboveKeyboard';
import { MotionView } from '@/platform/MotionView';
import { RefreshControl } from '@/platform/RefreshControl';
import { Txt } from '../basics/Txt';
import { Loading } from '../dialogs/Loading';
import { ScrollArea } from './ScrollArea';

type PanelProps = {
  /** Content of the yellow page above the panel, if there is room. */
  above?: ReactNode;
  busy?: boolean;
  noAnimation?: boolean;
  /** Makes the page behind the panel white, for screens with a white header. */
  white?: boolean;
  children: ReactNode;
};

type PageProps = {
  /** A heading on the page. The title in the header belongs to the route. */
  title?: string;
  subtitle?: string;
  /** The screen's main button, which stays visible below the content and above the keyboard. */
  footer?: ReactNode;
  /** Set this to false if the content is a list that scrolls by itself. */
  scroll?: boolean;
  /** Set `busy` while this loads the page again, to show a spinner. */
  onRefresh?: () => void;
  children?: ReactNode;
};

/** The body of nearly every screen: a white panel that slides up over the yellow page. */
export function ScreenLayout({
  above,
  busy,
  noAnimation,
  white,
  ...page
}: Omit<PanelProps, 'children'> & PageProps) {
  return (
    <ScreenPanel above={above} busy={busy} noAnimation={noAnimation} white={white}>
      <ScreenContent {...page} />
    </ScreenPanel>
  );
}

/** The panel without title, scrolling and footer, for a screen that arranges its own content. */
export function ScreenPanel({
  above,
  busy = false,
  noAnimation = false,
  white,
  children,
}: PanelProps) {
  return (
    <View style={[styles.screen, white && styles.white]}>
      <AboveKeyboard>
        {above ? <Above>{above}</Above> : null}
        <MotionView
          from={noAnimation ? undefined : { translateY: 500 }}
          animate={{ translateY: 0 }}
          duration={400}
          style={styles.panel}
        >
          {children}
          <Loading isLoading={busy} />
        </MotionView>
      </AboveKeyboard>
    </View>
  );
}

/** Hidden if the panel leaves too little room. */
function Above({ children }: PropsWithChildren) {
  const [height, setHeight] = useState(0);
  return (
    <View
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[styles.above, height < 44 && styles.gone]}
    >
      {children}
    </View>
  );
}

export function ScreenContent({
  title,
  subtitle,
  footer,
  scroll = true,
  onRefresh,
  children,
}: PageProps) {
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

  return (
    <>
      {scroll ? (
        <ScrollArea
          refreshControl={onRefresh && <RefreshControl refreshing={false} onRefresh={onRefresh} />}
          contentContainerStyle={[styles.content, { paddingBottom: footer ? 24 : 24 + bottom }]}
        >
          {content}
        </ScrollArea>
      ) : (
        <View style={[styles.content, styles.fill, !footer && { paddingBottom: bottom }]}>
          {content}
        </View>
      )}
      {footer ? (
        <View style={[styles.footer, { paddingBottom: 16 + bottom }]}>{footer}</View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  screen: { flex: 1, backgroundColor: Colors.colorPrimary },
  white: { backgroundColor: Colors.white },
  above: { flexShrink: 1000, overflow: 'hidden' },
  gone: { opacity: 0 },
  panel: {
    flexGrow: 1,
    flexShrink: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 32,
    borderTopRightRadius: 32,
    backgroundColor: Colors.white,
  },
  content: { gap: 16, paddingHorizontal: 20, paddingTop: 28 },
  footer: { gap: 12, paddingHorizontal: 20, paddingTop: 12 },
});
