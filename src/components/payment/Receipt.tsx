import { type PropsWithChildren, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors, Shadows } from '@/core/colors';
import { type DateLike, formatDate } from '@/core/dates';
import type { PictureName } from '@/core/images';
import { useScreenBackHandler } from '@/core/navigation/hooks';
import { keepRoutes } from '@/core/navigation/keepRoutes';
import { NavigationService } from '@/core/navigation/NavigationService';
import { withNewKey } from '@/core/navigation/screenFlow';
import { openRoute, useUntypedNavigation } from '@/core/navigation/untypedNavigation';
import { AboveKeyboard } from '@/platform/AboveKeyboard';
import { MotionView } from '@/platform/MotionView';
import { Button, buttonVariants } from '../basics/Button';
import { DashedLine } from '../basics/DashedLine';
import { Picture } from '../basics/Picture';
import { Txt } from '../basics/Txt';
import { useViewCapture } from '../basics/useViewCapture';
import { DetailRows, type Row } from '../lists/DetailRows';

export type ReceiptRecord = {
  /** What was done, such as "BUY LOAD REGULAR". */
  tag?: string;
  headline: string;
  subtitle?: string;
  picture?: PictureName;
  /**
   * The time to show; false hides it. The default is the time when the receipt opens, or with
   * `toReceipt`, when the server has replied.
   */
  time?: DateLike | false;
  rows?: readonly Row[];
  /** The transaction number. If it is '', only its label is shown. */
  number?: string | number;
  numberLabel?: string;
  /** Shown above `number`. */
  otherNumber?: readonly [label: string, number: string | number];
  logo?: PictureName;
  /** The route that "New Transaction" opens, with an empty form. It must not need parameters. */
  newTransaction?: string;
  /** "Share" shares the card; a button with any other label saves it. */
  buttons?: readonly string[];
  /** Adds a "×" beside the buttons, which leads home. */
  showClose?: boolean;
  /** The text that "Share" shares instead of the picture. */
  shareText?: string;
};

export const numberOf = ({ number, numberLabel = 'Transaction No.' }: ReceiptRecord) =>
  number === undefined ? undefined : `${numberLabel} ${number}`;

export const goHome = () => NavigationService.navigate('TabsWithDrawer');

/** The children are shown below the rows. */
export function Receipt({ children, ...record }: PropsWithChildren<ReceiptRecord>) {
  const [opened] = useState(() => new Date());
  const {
    tag,
    headline,
    subtitle,
    picture = 'done',
    time = opened,
    rows = [],
    logo = 'kzr',
  } = record;
  const { number, otherNumber, newTransaction, buttons = ['Download'], shareText } = record;
  const numbers = [otherNumber?.join(' '), numberOf(record)].filter(Boolean);
  const { top, bottom } = useSafeAreaInsets();
  const stack = useUntypedNavigation();
  const name = `Corvane ${number || formatDate(opened, 'YYYY-MM-DD HHmm')}`;
  const { card, busy, save, share } = useViewCapture(name);
  useScreenBackHandler(goHome);

  /** Opens the page for a new payment, without anything typed or chosen for the last one. */
  function openNewTransaction(name: string) {
    const state = stack.getState();
    const { routes } = state;
    const index = routes.findIndex((route) => route.name === name);
    // After most payments, the page `name` is no longer open. `popTo` then opens it in place of the
    // receipt, so that nobody can go back to the receipt.
    if (index < 0) return state.routeNames.includes(name) ? stack.popTo(name) : openRoute(name);
    const below = routes.slice(0, index);
    stack.dispatch(keepRoutes(state, (route) => below.includes(route), withNewKey(routes[index])));
  }

  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <View style={styles.bar}>
        {newTransaction ? (
          <BarButton label="New Transaction" onPress={() => openNewTransaction(newTransaction)} />
        ) : null}
        {buttons.map((label) =>
          label === 'Share' ? (
            <BarButton
              key={label}
              label={label}
              isLoad={busy === 'share'}
              onPress={() => share(shareText)}
            />
          ) : (
            <BarButton key={label} label={label} isLoad={busy === 'save'} onPress={save} />
          ),
        )}
        {record.showClose ? (
          <Button
            {...buttonVariants.plain}
            label="×"
            name="Close"
            height={44}
            fontSize={26}
            onPress={goHome}
          />
        ) : null}
      </View>
      <AboveKeyboard>
        <ScrollView contentContainerStyle={styles.scroll}>
          {/* Only this view is in the saved picture, so the buttons stay out of it. */}
          <View ref={card} collapsable={false} style={styles.captured}>
            <MotionView
              from={{ scale: 1.11 }}
              animate={{ scale: 1 }}
              duration={300}
              style={styles.card}
            >
              {tag ? <Tag text={tag} /> : null}
              <Picture name={picture} size={72} />
              <View>
                <Txt role="heading" size="heading" weight="semibold" color="text12" center>
                  {headline}
                </Txt>
                {subtitle ? (
                  <Txt size={13} center>
                    {subtitle}
                  </Txt>
                ) : null}
                {time === false ? null : <Timestamp time={time} />}
              </View>
              <View style={styles.wide}>
                <DetailRows rows={rows} />
                {children}
              </View>
              <View style={styles.tear}>
                <View style={styles.notch} />
                <DashedLine dashThickness={2} dashLength={6} dashGap={4} style={styles.dashes} />
                <View style={styles.notch} />
              </View>
              {numbers.length > 0 ? (
                <View style={styles.band}>
                  {numbers.map((text) => (
                    <Txt key={text} weight="medium" color="text12" center selectable>
                      {text}
                    </Txt>
                  ))}
                </View>
              ) : null}
              <Picture name={logo} width={128} height={40} />
            </MotionView>
          </View>
        </ScrollView>
      </AboveKeyboard>
      <Txt
        role="link"
        weight="medium"
        center
        onPress={goHome}
        underlined
        style={[styles.home, { paddingBottom: 16 + bottom }]}
      >
        Tap here to return home
      </Txt>
    </View>
  );
}

export function ReceiptScreen({ receipt }: { receipt: ReceiptRecord }) {
  return <Receipt {...receipt} />;
}

export const Tag = ({ text }: { text: string }) => (
  <Txt size="small" weight="semibold" color="text12" style={styles.tag}>
    {text}
  </Txt>
);

export const Timestamp = ({ time }: { time: DateLike }) => (
  <Txt size="small" color="text13" center>
    {formatDate(time, 'MMM DD, YYYY • hh:mm A')}
  </Txt>
);

function BarButton(props: { label: string; isLoad?: boolean; onPress: () => void }) {
  return (
    <Button
      {...props}
      backgroundColor={Colors.white}
      textColor={Colors.text12}
      height={44}
      fontSize={13}
      style={styles.barButton}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.colorPrimary },
  bar: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  barButton: { flexGrow: 1, paddingHorizontal: 12 },
  scroll: { flexGrow: 1, justifyContent: 'center' },
  captured: { padding: 20, backgroundColor: Colors.colorPrimary },
  card: {
    overflow: 'hidden',
    alignItems: 'center',
    gap: 16,
    padding: 24,
    borderRadius: 24,
    backgroundColor: Colors.white,
    boxShadow: Shadows.card,
  },
  tag: {
    alignSelf: 'center',
    overflow: 'hidden',
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderRadius: 16,
    backgroundColor: Colors.colorPrimary,
  },
  wide: { alignSelf: 'stretch', gap: 12 },
  tear: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', marginHorizontal: -34 },
  notch: { width: 20, height: 20, borderRadius: 10, backgroundColor: Colors.colorPrimary },
  dashes: { flex: 1, marginHorizontal: 8 },
  band: {
    alignSelf: 'stretch',
    padding: 12,
    borderRadius: 12,
    backgroundColor: Colors.colorPrimary2,
  },
  home: { paddingTop: 12 },
});
