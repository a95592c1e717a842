import { StyleSheet } from 'react-native';
import { Colors } from '@/core/colors';
import { Txt } from '../basics/Txt';
import { FieldFrame } from './FieldFrame';

type Props = {
  label?: string;
  value?: string | number | null;
  /** A second value, on the right. */
  side?: string;
};

/** A read-only value that looks like a text field. */
export function InputField({ label, value, side }: Props) {
  return (
    <FieldFrame label={label} active={false} filled boxStyle={styles.box}>
      <Txt color="text9" aria-label={`${label ?? ''} ${value ?? ''}`} style={styles.value}>
        {value}
      </Txt>
      {side ? (
        <Txt color="text9" style={styles.side}>
          {side}
        </Txt>
      ) : null}
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  box: { borderColor: Colors.bg9, backgroundColor: Colors.bg9 },
  side: { alignSelf: 'center', paddingVertical: 8, paddingRight: 16, textAlign: 'right' },
  value: {
    flex: 1,
    minWidth: 0,
    paddingLeft: 16,
    paddingRight: 12,
    paddingTop: 26,
    paddingBottom: 8,
  },
});
