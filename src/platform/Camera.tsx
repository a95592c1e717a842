import { CameraView, Camera as Device } from 'expo-camera';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { AppState, StyleSheet } from 'react-native';
import type { LiveCamera } from './recognisers';

type Props = { facing: 'front' | 'back'; ref: Ref<LiveCamera> };

/**
 * Asks once for the camera permission and reports whether it is granted. On phones, checks and
 * reports it again whenever the member returns to the app.
 */
export function watchCameraPermission(onChange: (isAllowed: boolean) => void): () => void {
  const report = ({ granted }: { granted: boolean }) => onChange(granted);
  Device.requestCameraPermissionsAsync().then(report);
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') Device.getCameraPermissionsAsync().then(report);
  });
  return () => subscription.remove();
}

export function Camera({ facing, ref }: Props) {
  const view = useRef<CameraView>(null);
  useImperativeHandle(ref, () => ({
    async takePhoto() {
      const photo = await view.current?.takePictureAsync({ quality: 0.5 });
      if (!photo) throw new Error('The camera is not ready.');
      return photo.uri;
    },
  }));
  return <CameraView ref={view} facing={facing} style={StyleSheet.absoluteFill} />;
}
