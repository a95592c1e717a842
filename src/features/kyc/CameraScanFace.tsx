import { type PropsWithChildren, useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Txt } from '@/components/basics/Txt';
import { useOnePress } from '@/components/basics/useOnePress';
import { CameraPage } from '@/components/page/CameraPage';
import { ApiConfig } from '@/core/api/config';
import { errorText } from '@/core/errors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { selectSessionCredentials } from '@/core/session';
import { alert } from '@/platform/alert';
import { MotionView } from '@/platform/MotionView';
import { type FaceCentre, type LiveCamera, scanFaces } from '@/platform/recognisers';
import { isReducedMotion } from '@/platform/reducedMotion';
import { addToApplication, requests } from './requests';
import { countdownSeconds, isInOval, nextCount } from './rules';

/** Takes the selfie once a face was in the oval for five seconds, or on a press of the shutter. */
export default function CameraScanFace() {
  const { regcode } = useSelector(selectSessionCredentials);
  const window = useWindowDimensions();
  const upload = useRequest(requests.uploadFace);
  const { navigate } = useStackNavigation<'KYCNavigator'>();
  const { busy, press } = useOnePress();
  const camera = useRef<LiveCamera>(null);
  const [photo, setPhoto] = useState<string>();
  const [face, setFace] = useState<FaceCentre>();
  const [left, setLeft] = useState(countdownSeconds);
  const isInPlace = isInOval(face, window);
  const isPaused = busy !== undefined || photo !== undefined;

  useEffect(() => {
    const timer = setInterval(() => {
      if (camera.current) setFace(scanFaces(camera.current)[0]?.bounds);
    }, 200);
    return () => clearInterval(timer);
  }, []);

  useEffect(() => {
    if (isPaused) return;
    const count = () => setLeft(nextCount(left, isInPlace));
    const timer = setTimeout(count, isInPlace ? 1000 : 0);
    return () => clearTimeout(timer);
  }, [isPaused, isInPlace, left]);

  async function capture() {
    let uri: string;
    try {
      if (!camera.current) return;
      uri = await camera.current.takePhoto();
    } catch {
      return alert('Error', 'Network failed. Please try again.');
    }
    const { reply, error } = await upload.attempt({ uri });
    if (error) alert('Error', `Something went wront. ${errorText(error)}`);
    if (!reply) return;
    addToApplication({ selfieId: `${ApiConfig.urlv2}/src/files/${reply}` });
    setPhoto(uri);
    navigate('FaceScanSuccess');
  }

  const take = () => press('take', capture);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when a countdown ends
  useEffect(() => {
    if (left === 0) take();
  }, [left]);

  return (
    <>
      {regcode === ApiConfig.faceDebugAccount && <Txt size="small">{JSON.stringify(face)}</Txt>}
      <CameraPage
        facing="front"
        camera={camera}
        frame="selfie"
        photo={photo}
        busy={busy !== undefined}
        onTakePhoto={take}
        onRetake={() => setPhoto(undefined)}
        onSubmit={() => navigate('FaceScanSuccess')}
      >
        {isInPlace && left > 0 && (
          <Txt size={30} weight="bold" color="white" center style={styles.count}>
            {left}
          </Txt>
        )}
        <View style={styles.note}>
          <Pulsing>
            <Txt size="lead" weight="medium" color="white" center>
              Place your face in the oval
            </Txt>
          </Pulsing>
        </View>
      </CameraPage>
    </>
  );
}

function Pulsing({ children }: PropsWithChildren) {
  const [isBright, setBright] = useState(true);
  useEffect(() => {
    if (isReducedMotion()) return;
    const timer = setInterval(() => setBright((now) => !now), 700);
    return () => clearInterval(timer);
  }, []);
  return (
    <MotionView animate={{ opacity: isBright ? 1 : 0 }} duration={700}>
      {children}
    </MotionView>
  );
}

const styles = StyleSheet.create({
  count: { position: 'absolute', top: 20, left: 0, right: 0 },
  note: { position: 'absolute', bottom: 20, left: 20, right: 20 },
});
