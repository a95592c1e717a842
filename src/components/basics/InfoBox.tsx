import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';
import type { PictureName } from '@/core/images';
import { Picture } from './Picture';
import { Txt } from './Txt';

type Props = {
  title: string;
  logo?: PictureName;
  /** Replaces the blue "i" before the title. */
  icon?: PictureName;
  /** Text; wrap its important parts in `<Strong>`. */
  children?: ReactNode;
  footer?: ReactNode;
};

export function InfoBox({ title, logo, icon = 'blueIcon', children, footer }: Props) {
  return (
    <View style={styles.box}>
      <View style={styles.head}>
        <Picture name={icon} size={22} />
        <Txt role="heading" weight="semibold" color="text12" style={styles.title}>
          {title}
        </Txt>
        {logo ? <Picture name={logo} size={36} /> : null}
      </View>
      {children ? (
        <Txt size={13} color="text9">
          {children}
        </Txt>
      ) : null}
      {footer}
    </View>
  );
}

export const Strong = ({ children }: { children: ReactNode }) => (
  <Txt size={13} weight="semibold" color="text12">
    {children}
  </Txt>
);

const styles = StyleSheet.create({
  box: { gap: 8, padding: 16, borderRadius: 16, backgroundColor: Colors.bg4 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1 },
});
