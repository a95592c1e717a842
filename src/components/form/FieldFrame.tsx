import { type ReactNode, useEffect, useState } from 'react';
import {
  Animated,
  Platform,
  type StyleProp,
  StyleSheet,
  type Text,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '@/core/colors';
import type { PictureName } from '@/core/images';
import { animateTo } from '@/platform/animateTo';
import { Picture } from '../basics/Picture';
import { Txt } from '../basics/Txt';

export type FieldProps = {
  label?: string;
  /**
   * 'hint' shows the label as a placeholder. 'chip' is for a choice or a date, and so small that
   * three fit side by side.
   */
  variant?: 'floating' | 'above' | 'hint' | 'chip';
  icon?: PictureName;
  /** A message turns the field red and is shown below it; `true` only turns the field red. */
  error?: string | boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

const isPhone = Platform.OS !== 'web';

type Props = FieldProps & {
  /** The field is focused, or its picker is open. */
  active: boolean;
  filled: boolean;
  errorId?: string;
  /**
   * For a text field, which names its label with this id. Without it, screen readers on phones skip
   * the label.
   */
  labelId?: string;
  /** Width of the icon or button at the end of the box. */
  endWidth?: number;
  boxStyle?: StyleProp<ViewStyle>;
  /** Content left of the box, such as a dialling code. */
  before?: ReactNode;
  children: ReactNode;
};

export function FieldFrame({
  label,
  variant = 'floating',
  icon,
  error,
  disabled,
  style,
  active,
  filled,
  errorId,
  labelId,
  endWidth = 12,
  boxStyle,
  before,
  children,
}: Props) {
  const stateColor = error ? Colors.red : active ? Colors.yellow1 : undefined;
  return (
    <View style={style}>
      {variant === 'above' && label && (
        <Txt
          size={13}
          weight="medium"
          id={labelId}
          aria-hidden={isPhone && !labelId}
          style={[styles.above, error ? { color: Colors.red } : null]}
        >
          {label}
        </Txt>
      )}
      <View style={styles.row}>
        {before}
        <View
          style={[
            styles.box,
            disabled && styles.disabled,
            active && { backgroundColor: Colors.bg14 },
            stateColor && { borderColor: stateColor },
            boxStyle,
          ]}
        >
          {variant === 'floating' && label && (
            <FloatingLabel
              id={labelId}
              label={label}
              raised={active || filled}
              left={icon ? 44 : 16}
              right={endWidth}
              color={error ? Colors.red : active ? Colors.text9 : Colors.text14}
            />
          )}
          {icon && (
            <View style={styles.icon}>
              <Picture name={icon} size={20} tint={stateColor ?? Colors.text9} />
            </View>
          )}
          {children}
        </View>
      </View>
      <FieldError id={errorId} error={error} />
    </View>
  );
}

/** Limits the phone's text size, because label and text must fit into a low box. */
export const maxFieldFontScale = 1.3;

export const fieldText = ({ label, variant = 'floating', icon }: FieldProps): TextStyle => ({
  flex: 1,
  minWidth: 0,
  paddingLeft: icon ? 44 : 16,
  paddingRight: 12,
  paddingTop: variant === 'floating' && label ? 20 : 0,
  paddingBottom: 0,
  fontFamily: 'Poppins-Medium',
  fontSize: 14,
  color: Colors.text7,
});

/** Returns nothing if the label already says the same, as it may for a bill's fields. */
export const distinctPlaceholder = (placeholder = '', label = '') =>
  placeholder.toLowerCase() === label.toLowerCase() ? undefined : placeholder;

export function FieldError({
  id,
  error,
  center,
}: {
  id?: string;
  error?: string | boolean;
  center?: boolean;
}) {
  if (typeof error !== 'string' || error === '') return null;
  return (
    <Txt
      id={id}
      role="alert"
      aria-live="polite"
      size="small"
      color="red"
      center={center}
      style={styles.error}
    >
      {error}
    </Txt>
  );
}

type FloatingLabelProps = {
  id?: string;
  label: string;
  raised: boolean;
  left: number;
  right: number;
  color: string;
};

/** The average width of a letter in a long label, as a part of the font size. */
const letterWidth = 0.61;

function FloatingLabel({ id, label, raised, left, right, color }: FloatingLabelProps) {
  const [rise] = useState(() => new Animated.Value(raised ? 1 : 0));
  const [fontSize, setFontSize] = useState(14);
  const fontScale = Math.min(useWindowDimensions().fontScale, maxFieldFontScale);
  const fitTo = (width = 0) => {
    // While another page covers the field, its width is 0.
    if (width === 0) return;
    const fittingSize = width / (label.length * letterWidth * fontScale);
    setFontSize(Math.min(Math.max(fittingSize, 11), 14));
  };
  // `onLayout` comes too late for the first frame, so the member would see the label shrink.
  const fitAtStart = (text: Text | null) => fitTo(text?.offsetWidth);
  useEffect(() => {
    animateTo(rise, raised ? 1 : 0);
  }, [rise, raised]);
  const transform = [
    { translateY: rise.interpolate({ inputRange: [0, 1], outputRange: [0, -10] }) },
    {
      scale: rise.interpolate({ inputRange: [0, 1], outputRange: [1, Math.min(12 / fontSize, 1)] }),
    },
  ];
  return (
    <Animated.Text
      ref={fitAtStart}
      id={id}
      aria-hidden={isPhone && !id}
      numberOfLines={1}
      maxFontSizeMultiplier={maxFieldFontScale}
      onLayout={({ nativeEvent }) => fitTo(nativeEvent.layout.width)}
      style={[
        styles.floating,
        { left, right, fontSize, color, transform, transformOrigin: 'left top' },
      ]}
    >
      {label}
    </Animated.Text>
  );
}

const styles = StyleSheet.create({
  above: { marginBottom: 6 },
  row: { flexDirection: 'row', gap: 8 },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    borderWidth: 1.5,
    borderRadius: 12,
    borderColor: Colors.border3,
    backgroundColor: Colors.white,
  },
  disabled: { backgroundColor: Colors.bg17 },
  icon: {
    pointerEvents: 'none',
    position: 'absolute',
    left: 14,
    top: 0,
    bottom: 0,
    justifyContent: 'center',
  },
  floating: {
    position: 'absolute',
    top: 16,
    fontFamily: 'Poppins-Medium',
    lineHeight: 21,
    pointerEvents: 'none',
  },
  error: { marginTop: 4, marginHorizontal: 4 },
});
