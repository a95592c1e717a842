import { useEffect } from 'react';
import { BundleVersion } from '@/core/versions';
import { appVersion } from '@/platform/device';

/** The HTML page shows the splash long before any script runs; only the version is added here. */
export function Splash() {
  useEffect(() => {
    document
      .getElementById('version')
      ?.replaceChildren(
        `Powered By Dravelon Solutions v.${appVersion()}..${BundleVersion.version}`,
      );
  }, []);
  return null;
}
