import { Linking } from 'react-native';

export const openLink = (address: string) => Linking.openURL(address);
