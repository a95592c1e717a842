import { StyleSheet, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { StepDots } from '@/components/basics/StepDots';
import { Txt } from '@/components/basics/Txt';
import { Page } from '@/components/page/Page';
import { useStackNavigation } from '@/core/navigation/hooks';
import { MotionView } from '@/platform/MotionView';

export function ScanFace() {
  const { navigate } = useStackNavigation<'KYCNavigator'>();
  return (
    <Page onBack={() => navigate('ChooseID')} top={<StepDots step={1} of={3} />}>
      <View>
        <Txt role="heading" size={26} weight="bold" color="text12" center>
          Get ready to take a{'\n'}selfie with your ID
        </Txt>
        <Txt center color="text13">
          To verify your identity, we need to{'\n'}collect your bio information.
        </Txt>
      </View>
      <MotionView
        from={{ scale: 0.5 }}
        animate={{ scale: 1 }}
        duration={800}
        style={styles.picture}
      >
        <Picture name="scanme" size={260} />
      </MotionView>
      <MotionView from={{ opacity: 0 }} animate={{ opacity: 1 }} duration={800} style={styles.foot}>
        <Txt center weight="medium">
          Make sure that your face and ID{'\n'}information is clear.
        </Txt>
        <Button {...buttonVariants.primary} label="NEXT" onPress={() => navigate('UploadSelfie')} />
      </MotionView>
    </Page>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', marginVertical: 'auto' },
  foot: { gap: 20 },
});
