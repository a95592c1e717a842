import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { BackArrow } from '@/components/basics/BackArrow';
import { Button } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { useViewCapture } from '@/components/basics/useViewCapture';
import { Colors, Shadows } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { selectSession } from '@/core/session';
import { QrCode } from './QrCode';

export function ReferralQrCode({ shortedLink = '' }: { shortedLink?: string }) {
  const { goBack } = useStackNavigation();
  const { top, bottom } = useSafeAreaInsets();
  const { FIRSTNAME = '' } = useSelector(selectSession);
  const { card, busy, save } = useViewCapture('Corvane referral', 'QR');
  return (
    <View style={styles.page}>
      <Picture name="bgsuccess" {...behind} fit="cover" />
      <View style={[styles.bar, { marginTop: top }]}>
        <BackArrow onPress={goBack} />
        <Txt role="heading" size={18} weight="medium" center style={styles.title}>
          Link Sharing
        </Txt>
      </View>
      <ScrollView contentContainerStyle={[styles.scroll, { paddingBottom: 24 + bottom }]}>
        <View ref={card} collapsable={false} style={styles.card}>
          <Picture name="kzr" size={64} label="Corvane" />
          <View style={styles.names}>
            <Txt color="text13" center>
              Velmora
            </Txt>
            <Txt size="heading" weight="semibold" color="text12" center>
              {FIRSTNAME.toUpperCase()}
            </Txt>
          </View>
          <View style={styles.link}>
            <Picture name="rectangle" {...behind} fit="fill" />
            <Picture name="refer_colored" size={28} style={styles.icon} />
            <Txt size="small" selectable style={styles.address}>
              {shortedLink}
            </Txt>
          </View>
          <View style={styles.code}>
            {shortedLink ? <QrCode text={shortedLink} size={200} /> : null}
          </View>
          <View style={styles.foot}>
            <Picture name="footer_logo" {...behind} fit="cover" />
          </View>
        </View>
        <Button
          label="Save Image"
          backgroundColor={Colors.white}
          isLoad={busy === 'save'}
          onPress={save}
        />
      </ScrollView>
    </View>
  );
}

const behind = { width: '100%', height: '100%', style: StyleSheet.absoluteFill } as const;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.colorPrimary },
  bar: { flexDirection: 'row', alignItems: 'center', height: 64, paddingHorizontal: 10 },
  // Centres the title by leaving as much space on the right as the arrow takes on the left.
  title: { flex: 1, marginRight: 44 },
  scroll: { flexGrow: 1, justifyContent: 'center', gap: 24, paddingHorizontal: 24 },
  card: {
    overflow: 'hidden',
    alignItems: 'center',
    gap: 16,
    paddingTop: 24,
    borderWidth: 4,
    borderRadius: 24,
    borderColor: Colors.colorPrimary,
    backgroundColor: Colors.white,
    boxShadow: Shadows.card,
  },
  names: { alignSelf: 'stretch', paddingHorizontal: 16 },
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', marginHorizontal: 16 },
  icon: { marginHorizontal: 10 },
  address: { flex: 1, minWidth: 0, paddingVertical: 12, paddingRight: 12 },
  code: { width: 210, height: 210, padding: 5 },
  foot: { alignSelf: 'stretch', aspectRatio: 6 },
});
