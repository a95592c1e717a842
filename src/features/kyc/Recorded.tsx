import { StyleSheet, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Page } from '@/components/page/Page';
import { Colors } from '@/core/colors';
import type { PictureName } from '@/core/images';
import { useScreenBackHandler, useStackNavigation } from '@/core/navigation/hooks';
import { MotionView } from '@/platform/MotionView';

export const IDSuccess = () => (
  <Recorded subject="photo" picture="idcheck" next="UploadSelfie" back="ChooseID" />
);

export const ScanSuccess = () => (
  <Recorded subject="selfie" picture="scancheck" next="AboutSelf" back="ScanFace" />
);

type Props = {
  subject: 'photo' | 'selfie';
  picture: PictureName;
  next: 'UploadSelfie' | 'AboutSelf';
  back: 'ChooseID' | 'ScanFace';
};

function Recorded({ subject, picture, next, back }: Props) {
  const { navigate } = useStackNavigation<'KYCNavigator'>();
  const leave = () => navigate(back);
  useScreenBackHandler(leave);
  return (
    <Page onBack={leave}>
      <MotionView from={{ translateY: 200 }} animate={{ translateY: 0 }} duration={500}>
        <Txt role="heading" size={26} weight="bold" color="text12" center>
          {`Success! Your ID ${subject}\nhas been recorded.`}
        </Txt>
      </MotionView>
      <MotionView from={{ scale: 0.2 }} animate={{ scale: 1 }} duration={500} style={styles.badge}>
        <View style={styles.inner}>
          <Picture name={picture} size={80} />
        </View>
      </MotionView>
      <MotionView from={{ opacity: 0 }} animate={{ opacity: 1 }} duration={500} style={styles.foot}>
        <Txt center color="text13">
          Click the button below to proceed.
        </Txt>
        <Button {...buttonVariants.primary} label="Okay, Proceed" onPress={() => navigate(next)} />
      </MotionView>
    </Page>
  );
}

const styles = StyleSheet.create({
  badge: {
    alignSelf: 'center',
    width: 190,
    height: 190,
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: 'auto',
    borderRadius: 95,
    backgroundColor: Colors.colorPrimary2,
  },
  inner: {
    width: 140,
    height: 140,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 70,
    backgroundColor: Colors.colorPrimary,
  },
  foot: { gap: 20 },
});
