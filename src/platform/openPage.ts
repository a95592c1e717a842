import { Linking } from 'react-native';

/** Fails when nothing has taken the address. */
export const openPage = (address: string): Promise<unknown> => Linking.openURL(address);
