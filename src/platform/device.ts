import * as Application from 'expo-application';
import { getIpAddressAsync } from 'expo-network';

/** The phone's own id, as the server's device check knows it. */
export const deviceId = () => Application.getAndroidId();

/** Where the phone's app store offers this app. */
export const appStoreUrl = (): string | undefined =>
  `https://play.google.com/store/apps/details?id=${Application.applicationId}`;

export const appVersion = () => Application.nativeApplicationVersion ?? '';

/** An address that can't be read never holds a call up. */
export const ipAddress = () => getIpAddressAsync().catch(() => '0.0.0.0');
