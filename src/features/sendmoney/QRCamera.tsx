import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Txt } from '@/components/basics/Txt';
import { CameraPage } from '@/components/page/CameraPage';
import { BarcodeFormat, type LiveCamera, scanBarcodes } from '@/platform/recognisers';

/** Looks for a QR code five times a second, but `scanBarcodes` can't find any yet. */
export default function QRCamera() {
  const camera = useRef<LiveCamera>(null);
  const text = useRef<string>(undefined);

  useEffect(() => {
    const timer = setInterval(() => {
      if (!camera.current) return;
      const [code] = scanBarcodes(camera.current, [BarcodeFormat.QR_CODE], { checkInverted: true });
      if (code?.rawValue) text.current = code.rawValue;
    }, 200);
    return () => clearInterval(timer);
  }, []);

  return (
    <CameraPage facing="back" camera={camera} frame="camerabg">
      <Txt size="lead" weight="medium" color="white" center style={styles.note}>
        Place QR in the center
      </Txt>
    </CameraPage>
  );
}

const styles = StyleSheet.create({
  note: { position: 'absolute', top: '20%', left: 20, right: 20 },
});
