import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors, Shadows } from '@/core/colors';
import { type DateLike, formatDate } from '@/core/dates';
import { openRoute, useNavigator } from '@/core/navigation/byName';
import { NavigationService } from '@/core/navigation/NavigationService';
import { alert } from '@/platform/alert';
import { useBackKey } from '@/platform/backKey';
import { capture } from '@/platform/capture';
import { saveToGallery } from '@/platform/gallery';
import { MovingView } from '@/platform/MovingView';
import { sharePicture } from '@/platform/share';
import { Button } from '../basics/Button';
import { DashedLine } from '../basics/DashedLine';
import { Picture } from '../basics/Picture';
import { Txt } from '../basics/Txt';
import { useOnePress } from '../basics/useOnePress';
import { type Row, Rows } from '../lists/Rows';

export type ReceiptRecord = {
  /** What was done, such as "BUY LOAD REGULAR". */
  tag: string;
  headline: string;
  /** A key of the picture registry. */
  picture?: string;
  /** The moment at which the receipt opens, unless the server names one. */
  time?: DateLike;
  rows: readonly Row[];
  /** Without a number its label stands alone. */
  number?: string | number;
  numberLabel?: string;
  logo?: string;
  /** The route that "New Transaction" opens, with nothing typed or chosen in it. */
  again?: string;
  buttons?: readonly ('Download' | 'Share')[];
};

export const numberOf = ({ number = '', numberLabel = 'Transaction No.' }: ReceiptRecord) =>
  `${numberLabel} ${number}`;

function goHome() {
  NavigationService.navigate('TabsWithDrawer');
  return true;
}

/** Shows only what it is handed, as a card that can be saved and shared. */
export function Receipt(record: ReceiptRecord) {
  const { tag, headline, picture = 'done', rows, number, logo = 'kzr', again } = record;
  const { buttons = ['Download'] } = record;
  const [opened] = useState(() => new Date());
  const { top, bottom } = useSafeAreaInsets();
  const stack = useNavigator();
  const card = useRef<View>(null);
  const { busy, press } = useOnePress();
  // It also hears the key while another screen lies above.
  useBackKey(() => stack.isFocused() && goHome());

  /** Whatever was typed or chosen for the last payment is gone. */
  function startAnew(name: string) {
    const state = stack.getState();
    const { routes } = state;
    const place = routes.findIndex((route) => route.name === name);
    if (place < 0) return openRoute(name);
    // Another key makes another screen.
    const anew = { ...routes[place], key: `${routes[place].key}+` };
    stack.reset({ ...state, index: place, routes: [...routes.slice(0, place), anew] });
  }

  const keep = (how: 'Download' | 'Share') =>
    press(how, async () => {
      try {
        const uri = await capture(card);
        if (how === 'Share') return await sharePicture(uri, 'CORVANE');
        await saveToGallery(uri, `Corvane ${number || formatDate(opened, 'YYYY-MM-DD HHmm')}`);
        alert('Success', 'You can now view your receipt in your gallery');
      } catch (error) {
        alert('Error', (error as Error).message || 'The receipt could not be saved.');
      }
    });

  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <View style={styles.bar}>
        {again ? <BarButton label="New Transaction" onPress={() => startAnew(again)} /> : null}
        {buttons.map((how) => (
          <BarButton key={how} label={how} isLoad={busy === how} onPress={() => keep(how)} />
        ))}
      </View>
      <ScrollView contentContainerStyle={styles.scroll}>
        {/* The picture shows this view alone, so no button can get on it. */}
        <View ref={card} collapsable={false} style={styles.captured}>
          <MovingView from={{ scale: 1.11 }} look={{ scale: 1 }} duration={300} style={styles.card}>
            <Txt size="small" weight="semibold" color="text12" style={styles.tag}>
              {tag}
            </Txt>
            <Picture name={picture} size={72} />
            <View>
              <Txt role="heading" size="heading" weight="semibold" color="text12" center>
                {headline}
              </Txt>
              <Txt size="small" color="text13" center>
                {formatDate(record.time ?? opened, 'MMM DD, YYYY • hh:mm A')}
              </Txt>
            </View>
            <View style={styles.wide}>
              <Rows rows={rows} />
            </View>
            <View style={styles.tear}>
              <View style={styles.notch} />
              <DashedLine
                dashColor={Colors.border4}
                dashLength={6}
                dashGap={4}
                style={styles.dashes}
              />
              <View style={styles.notch} />
            </View>
            <View style={styles.band}>
              <Txt weight="medium" color="text12" center selectable>
                {numberOf(record)}
              </Txt>
            </View>
            <Picture name={logo} size={40} />
          </MovingView>
        </View>
      </ScrollView>
      <Txt
        role="link"
        weight="medium"
        center
        onPress={goHome}
        style={[styles.home, { paddingBottom: 16 + bottom }]}
      >
        Tap here to return home
      </Txt>
    </View>
  );
}

/** The receipt as a route's screen; the route is opened with `{ receipt }`. */
export function ReceiptScreen({ receipt }: { receipt: ReceiptRecord }) {
  return <Receipt {...receipt} />;
}

function BarButton(props: { label: string; isLoad?: boolean; onPress: () => void }) {
  return (
    <Button
      {...props}
      fill={Colors.white}
      ink={Colors.text12}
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
    overflow: 'hidden',
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderRadius: 16,
    backgroundColor: Colors.colorPrimary,
  },
  wide: { alignSelf: 'stretch' },
  tear: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', marginHorizontal: -34 },
  notch: { width: 20, height: 20, borderRadius: 10, backgroundColor: Colors.colorPrimary },
  dashes: { flex: 1, marginHorizontal: 8 },
  band: {
    alignSelf: 'stretch',
    padding: 12,
    borderRadius: 12,
    backgroundColor: Colors.colorPrimary2,
  },
  home: { paddingTop: 12, textDecorationLine: 'underline' },
});
