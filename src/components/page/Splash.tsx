import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';
import { BundleVersion } from '@/core/versions';
import { appVersion } from '@/platform/device';
import { Picture } from '../basics/Picture';
import { ProgressRing } from '../basics/ProgressRing';
import { Txt } from '../basics/Txt';

/** Shown while the app loads its saved state, its fonts and a logged-in member's home screen. */
export function Splash() {
  return (
    <View style={styles.page}>
      <Picture name="bg_login" fit="cover" style={styles.foot} />
      <Picture name="bgsuccess" fit="cover" style={styles.whole} />
      <View style={styles.logo}>
        <Picture name="kzr" size={150} label="Corvane" />
      </View>
      <View style={styles.progress}>
        <Loading />
        <Txt>Loading Services...</Txt>
      </View>
      <Txt size="small" color="black" center style={styles.version}>
        {`Powered By Dravelon Solutions v.${appVersion()}..${BundleVersion.version}`}
      </Txt>
    </View>
  );
}

function Loading() {
  const [percent, setPercent] = useState(0);

  useEffect(() => {
    const start = Date.now();
    const timer = setInterval(() => setPercent(Math.min(100, (Date.now() - start) / 10)), 40);
    return () => clearInterval(timer);
  }, []);

  return (
    <ProgressRing percent={percent}>
      <Txt size="small" color="black">
        {Math.round(percent)}
      </Txt>
    </ProgressRing>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  foot: { position: 'absolute', bottom: 0, width: '100%', height: 130 },
  whole: { position: 'absolute', width: '100%', height: '100%' },
  logo: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  progress: {
    position: 'absolute',
    bottom: '20%',
    alignSelf: 'center',
    alignItems: 'center',
    gap: 12,
  },
  version: { marginBottom: 20 },
});
