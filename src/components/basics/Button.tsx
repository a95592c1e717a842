import {
  ActivityIndicator,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '@/core/colors';
import type { PictureName } from '@/core/images';
import { Picture } from './Picture';
import { Txt } from './Txt';

/** Spread into the props: `<Button {...buttonVariants.light} label="Continue" />`. */
export const buttonVariants = {
  /** The main button of a page, and the default: dark on gold. */
  primary: { backgroundColor: Colors.yellow1, textColor: Colors.text12 },
  /** A less prominent main button: dark on pale gold. */
  light: { backgroundColor: Colors.colorPrimary2, textColor: Colors.text12 },
  /** The second choice beside a filled button. */
  plain: { backgroundColor: Colors.transparent, textColor: Colors.text11 },
  compact: { height: 50, fontSize: 15 },
} as const;

type Props = {
  label?: string;
  onPress?: () => void;
  disabled?: boolean;
  /** Shows a spinner and ignores presses while the button's request runs. */
  isLoad?: boolean;
  /**
   * Picture left of the label. An icon-only button has `label=""` and a `name` for screen readers.
   */
  icon?: PictureName;
  name?: string;
  backgroundColor?: string;
  textColor?: string;
  height?: number;
  fontSize?: number;
  style?: StyleProp<ViewStyle>;
};

export function Button({
  label,
  onPress,
  disabled,
  isLoad = false,
  icon,
  name,
  backgroundColor = buttonVariants.primary.backgroundColor,
  textColor = buttonVariants.primary.textColor,
  height = 56,
  fontSize = 16,
  style,
}: Props) {
  const text = label || (icon ? '' : 'PROCEED');
  return (
    <Pressable
      role="button"
      aria-label={name ?? text}
      aria-busy={isLoad}
      disabled={disabled || isLoad}
      onPress={onPress}
      style={({ pressed }) => [
        styles.box,
        { height, backgroundColor },
        disabled && !isLoad && styles.disabled,
        pressed && styles.pressed,
        style,
      ]}
    >
      {isLoad ? (
        <ActivityIndicator size="small" color={textColor} />
      ) : (
        <View style={styles.content}>
          {icon && <Picture name={icon} size={24} tint={textColor} />}
          {text !== '' && (
            <Txt
              weight="medium"
              size={fontSize}
              center
              numberOfLines={1}
              style={{ color: textColor }}
            >
              {text}
            </Txt>
          )}
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: { borderRadius: 12, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10 },
  disabled: { opacity: 0.45 },
  pressed: { opacity: 0.8 },
});
