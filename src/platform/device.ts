import * as Application from 'expo-application';
import { getIpAddressAsync } from 'expo-network';

/** The phone's own id, as the server's device check knows it. */
export const deviceId = () => Application.getAndroidId();

export const appVersion = () => Application.nativeApplicationVersion ?? '';

/** An address that can't be read never holds a call up. */
export const ipAddress = () => getIpAddressAsync().catch(() => '0.0.0.0');
