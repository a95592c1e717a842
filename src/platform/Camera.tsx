import { CameraView, Camera as Device } from 'expo-camera';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { AppState, StyleSheet } from 'react-native';
import type { LiveCamera } from './recognisers';

type Props = { facing: 'front' | 'back'; ref: Ref<LiveCamera> };

/**
 * Asks for the camera and tells whether the member lets the app use it, and there is one; tells it
 * again when they come back from the phone's settings, until the function that it gives is called.
 */
export function watchCameraPermission(tell: (isAllowed: boolean) => void): () => void {
  const pass = ({ granted }: { granted: boolean }) => tell(granted);
  Device.requestCameraPermissionsAsync().then(pass);
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') Device.getCameraPermissionsAsync().then(pass);
  });
  return () => subscription.remove();
}

/** What the camera sees, over the whole place that it is given. */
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
