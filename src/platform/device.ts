import * as Application from 'expo-application';
import { getIpAddressAsync } from 'expo-network';

/** The phone's id, which the server uses to recognise the device. */
export const deviceId = () => Application.getAndroidId();

export const appStoreUrl = (): string | undefined =>
  `https://play.google.com/store/apps/details?id=${Application.applicationId}`;

export const appVersion = () => Application.nativeApplicationVersion ?? '';

/** If the phone's IP address can't be read, requests are sent with a placeholder. */
export const ipAddress = () => getIpAddressAsync().catch(() => '0.0.0.0');
