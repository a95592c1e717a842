import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Txt } from '@/components/basics/Txt';
import { useOnePress } from '@/components/basics/useOnePress';
import { CameraPage } from '@/components/page/CameraPage';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { selectSession } from '@/core/session';
import { alert } from '@/platform/alert';
import { type LiveCamera, scanOCR } from '@/platform/recognisers';
import { addToApplication, requests } from './requests';
import { kycLevelOf } from './rules';

export default function CameraScreen() {
  const { FIRSTNAME, LASTNAME } = useSelector(selectSession);
  const upload = useRequest(requests.upload);
  const { navigate } = useStackNavigation<'KYCNavigator'>();
  const { busy, press } = useOnePress();
  const camera = useRef<LiveCamera>(null);
  const [photo, setPhoto] = useState<{ uri: string; text: string }>();

  async function take() {
    if (!camera.current) return;
    const { text } = scanOCR(camera.current).result;
    try {
      setPhoto({ uri: await camera.current.takePhoto(), text });
    } catch {
      alert('Error', 'Failed to process image.');
    }
  }

  async function submit() {
    const reply = photo && (await upload.send({ uri: photo.uri }));
    if (!reply) return;
    const kycLevel = kycLevelOf(photo.text, FIRSTNAME, LASTNAME);
    addToApplication({ kycLevel, idType: reply.data.url });
    navigate('IDSuccess');
  }

  return (
    <CameraPage
      facing="back"
      camera={camera}
      frame="camerabg"
      photo={photo?.uri}
      busy={busy !== undefined}
      onTakePhoto={() => press('take', take)}
      onRetake={() => setPhoto(undefined)}
      onSubmit={() => press('submit', submit)}
    >
      <View style={styles.notes}>
        <Txt size="lead" weight="medium" color="white" center>
          Place ID in the center
        </Txt>
        <Txt size="lead" weight="medium" color="white" center>
          Scan the front side
        </Txt>
      </View>
    </CameraPage>
  );
}

const styles = StyleSheet.create({
  notes: {
    position: 'absolute',
    top: '20%',
    bottom: '20%',
    left: 20,
    right: 20,
    justifyContent: 'space-between',
  },
});
