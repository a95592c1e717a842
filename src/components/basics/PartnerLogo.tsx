import { StyleSheet } from 'react-native';
import type { PictureName } from '@/core/images';
import { Picture } from './Picture';

export const PartnerLogo = ({ name }: { name: PictureName }) => (
  <Picture name={name} width={140} height={56} style={styles.logo} />
);

const styles = StyleSheet.create({ logo: { alignSelf: 'center' } });
