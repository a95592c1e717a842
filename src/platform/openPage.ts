import { Linking } from 'react-native';

/** Fails if no app can open the address. */
export const openPage = (url: string): Promise<unknown> => Linking.openURL(url);
