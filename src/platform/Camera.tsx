import { CameraView, Camera as Device } from 'expo-camera';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { LiveCamera } from './recognisers';

type Props = { facing: 'front' | 'back'; ref: Ref<LiveCamera> };

/** Whether the member lets the app use the camera, and there is one. */
export const askForCamera = async () => (await Device.requestCameraPermissionsAsync()).granted;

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
