import { type ReactNode, type Ref, useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from '@/core/colors';
import type { PictureName } from '@/core/images';
import { Camera, watchCameraPermission } from '@/platform/Camera';
import type { LiveCamera } from '@/platform/recognisers';
import { Button } from '../basics/Button';
import { Picture } from '../basics/Picture';
import { Txt } from '../basics/Txt';
import { Loading } from '../dialogs/Loading';

type Props = {
  facing: 'front' | 'back';
  camera: Ref<LiveCamera>;
  /** A frame that shows where to hold what is photographed. */
  frame: PictureName;
  /** Content over the camera's picture. */
  children: ReactNode;
  /** URL of the photo taken, which is shown instead of the camera. */
  photo?: string;
  busy?: boolean;
  /** Without this, there is no shutter button, and the camera fills the page. */
  onTakePhoto?: () => void;
  onRetake?: () => void;
  onSubmit?: () => void;
};

export function CameraPage({ facing, camera, frame, children, photo, busy, ...controls }: Props) {
  const [isAllowed, setAllowed] = useState(false);

  useEffect(() => watchCameraPermission(setAllowed), []);

  if (!isAllowed) return <PermissionPage />;
  return (
    <View style={styles.page}>
      <View style={styles.area}>
        {photo ? (
          <Picture
            source={photo}
            width="100%"
            height="100%"
            fit="cover"
            label="Your picture"
            style={StyleSheet.absoluteFill}
          />
        ) : (
          <Camera facing={facing} ref={camera} />
        )}
        <Picture
          name={frame}
          width="100%"
          height="100%"
          fit="fill"
          style={StyleSheet.absoluteFill}
        />
        {children}
        <Loading isLoading={Boolean(busy)} />
      </View>
      {controls.onTakePhoto ? (
        <CameraFooter hasPhoto={photo !== undefined} busy={busy} {...controls} />
      ) : null}
    </View>
  );
}

type FooterProps = Pick<Props, 'busy' | 'onTakePhoto' | 'onRetake' | 'onSubmit'> & {
  hasPhoto: boolean;
};

function CameraFooter({ hasPhoto, busy, onTakePhoto, onRetake, onSubmit }: FooterProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.footer, { height: 130 + bottom, paddingBottom: bottom }]}>
      {hasPhoto ? (
        <>
          <Button
            label="RETAKE"
            backgroundColor={Colors.black}
            textColor={Colors.white}
            disabled={busy}
            onPress={onRetake}
            style={[styles.button, styles.outlined]}
          />
          <Button
            label="SUBMIT"
            backgroundColor={Colors.white}
            textColor={Colors.black}
            disabled={busy}
            onPress={onSubmit}
            style={styles.button}
          />
        </>
      ) : (
        <Pressable
          role="button"
          aria-label="Take photo"
          disabled={busy}
          onPress={onTakePhoto}
          style={({ pressed }) => [styles.shutter, pressed && styles.pressed]}
        >
          <View style={styles.shutterRing} />
        </Pressable>
      )}
    </View>
  );
}

const PermissionPage = () => (
  <View style={styles.refused}>
    <Txt size={17} weight="bold" color="text12">
      CORVANE
    </Txt>
    <Txt size={15}>needs your</Txt>
    <Txt size={17} weight="bold" color="text12">
      Camera permission
    </Txt>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.black },
  area: { flex: 1, overflow: 'hidden' },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    paddingHorizontal: 20,
    backgroundColor: Colors.black,
  },
  button: { flex: 1, borderRadius: 28 },
  outlined: { borderWidth: 1.5, borderColor: Colors.white },
  shutter: {
    width: 76,
    height: 76,
    padding: 5,
    borderRadius: 38,
    backgroundColor: Colors.white,
  },
  shutterRing: { flex: 1, borderWidth: 2, borderRadius: 33, borderColor: Colors.black },
  pressed: { opacity: 0.6 },
  refused: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    backgroundColor: Colors.white,
  },
});
