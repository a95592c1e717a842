import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from '@/core/colors';
import { MotionView } from '@/platform/MotionView';
import { BackArrow } from '../basics/BackArrow';
import { Txt } from '../basics/Txt';

/** The header covers the top of each step, so steps leave this much room below the status bar. */
export const HEADER_HEIGHT = 50;

type Props = {
  /** Number of the current step; without it, only the arrow is shown. */
  number?: number;
  of: number;
  title?: string;
  onBack: () => void;
};

export function WizardHeader({ number, of, title, onBack }: Props) {
  const top = useSafeAreaInsets().top;
  return (
    <View style={[styles.header, { height: HEADER_HEIGHT + top, paddingTop: top }]}>
      <BackArrow onPress={onBack} />
      {number !== undefined && <Progress number={number} of={of} title={title} />}
    </View>
  );
}

function Progress({ number, of, title }: { number: number; of: number; title?: string }) {
  return (
    <View
      accessible
      role="progressbar"
      aria-label={`Step ${number} of ${of}`}
      aria-valuemin={0}
      aria-valuemax={of}
      aria-valuenow={number}
      style={styles.progress}
    >
      <View style={styles.middle}>
        {title ? (
          <Txt size={13} weight="medium" numberOfLines={1}>
            {title}
          </Txt>
        ) : null}
        <View style={styles.track}>
          <MotionView
            from={{ width: '0%' }}
            animate={{ width: `${Math.min(number / of, 1) * 100}%` }}
            duration={400}
            style={styles.fill}
          />
        </View>
      </View>
      <View aria-hidden style={styles.counter}>
        <View style={styles.window}>
          <MotionView
            from={{ translateY: 0 }}
            animate={{ translateY: -number * lineHeight }}
            duration={400}
          >
            {Array.from({ length: of + 1 }, (_, line) => line).map((line) => (
              <Txt
                key={line}
                allowFontScaling={false}
                weight="medium"
                size={15}
                style={styles.line}
              >
                {line}
              </Txt>
            ))}
          </MotionView>
        </View>
        <Txt
          allowFontScaling={false}
          weight="medium"
          size={15}
          style={styles.line}
        >{`  |  ${of}`}</Txt>
      </View>
    </View>
  );
}

const lineHeight = 22;

const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 12,
    paddingRight: 20,
    backgroundColor: Colors.white2,
  },
  progress: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  middle: { flex: 1, alignItems: 'center', gap: 4 },
  track: {
    width: '40%',
    height: 6,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: Colors.bg8,
  },
  fill: { height: 6, transformOrigin: 'left', backgroundColor: Colors.colorPrimary },
  counter: { flexDirection: 'row' },
  window: { height: lineHeight, overflow: 'hidden' },
  line: { lineHeight, textAlign: 'right' },
});
