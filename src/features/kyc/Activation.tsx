import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Colors, Shadows } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { MotionView } from '@/platform/MotionView';
import { GoldHead } from './GoldHead';
import { startApplication } from './requests';

const steps = [
  { icon: 'id', title: 'Take ID photo', subtitle: 'Have ID with you', duration: 600 },
  { icon: 'scanme', title: 'Face Scan', subtitle: 'Scan your face with your ID', duration: 1000 },
  {
    icon: 'fillup',
    title: 'Fill Information',
    subtitle: 'We need to know you more',
    duration: 1100,
  },
] as const;

export function Activation() {
  const { navigate } = useStackNavigation<'KYCNavigator'>();
  const { bottom } = useSafeAreaInsets();
  const { width } = useWindowDimensions();

  function start() {
    startApplication();
    navigate('ChooseID');
  }

  return (
    <View style={styles.page}>
      <GoldHead onBack={() => navigate('TabsWithDrawer')}>
        <View style={styles.title}>
          <Txt role="heading" size={26} weight="bold" color="text12">
            Account Verification{'\n'}Process
          </Txt>
          <Txt size={15}>Complete the steps below to{'\n'}process your application.</Txt>
        </View>
      </GoldHead>
      <ScrollView contentContainerStyle={styles.steps}>
        {steps.map(({ icon, title, subtitle, duration }, index) => (
          <MotionView
            key={title}
            from={{ translateX: width }}
            animate={{ translateX: 0 }}
            duration={duration}
            style={[styles.card, { marginLeft: index * 25 }]}
          >
            <Picture name={icon} size={56} />
            <View style={styles.text}>
              <Txt size="lead" weight="semibold" color="text12">
                {title}
              </Txt>
              <Txt size={13} color="text13">
                {subtitle}
              </Txt>
            </View>
            <View style={styles.tag}>
              <Txt size={11} weight="semibold" color="text12">{`Step ${index + 1}`}</Txt>
            </View>
          </MotionView>
        ))}
      </ScrollView>
      <MotionView
        from={{ translateY: 500 }}
        animate={{ translateY: 0 }}
        duration={600}
        style={[styles.foot, { paddingBottom: 20 + bottom }]}
      >
        <Button {...buttonVariants.primary} label="Get Verified" onPress={start} />
      </MotionView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: Colors.white },
  title: { gap: 8 },
  steps: { flexGrow: 1, justifyContent: 'center', gap: 14, padding: 20, paddingVertical: 12 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    paddingTop: 24,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: Colors.white,
    boxShadow: Shadows.card,
  },
  text: { flex: 1, minWidth: 0 },
  tag: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingVertical: 4,
    paddingHorizontal: 14,
    borderBottomLeftRadius: 12,
    backgroundColor: Colors.colorPrimary,
  },
  foot: { paddingHorizontal: 20, paddingTop: 8 },
});
