import { useEffect } from 'react';
import { BundleVersion } from '@/core/versions';
import { appVersion } from '@/platform/device';

/** The page shows the splash by itself, long before any script; only the version comes from here. */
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
