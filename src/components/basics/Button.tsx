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

/** The looks of the family: `<Button {...buttons.light} label="Continue" />`. */
export const buttonVariants = {
  /** The one way forward on a page, and what a button is unless it says otherwise: dark on gold. */
  primary: { backgroundColor: Colors.yellow1, textColor: Colors.text12 },
  /** The quiet way forward: dark on pale gold. */
  light: { backgroundColor: Colors.colorPrimary2, textColor: Colors.text12 },
  /** The second choice beside a filled button. */
  plain: { backgroundColor: Colors.transparent, textColor: Colors.text11 },
  compact: { height: 50, fontSize: 15 },
} as const;

type Props = {
  label?: string;
  onPress?: () => void;
  disabled?: boolean;
  /** Shows a spinner and takes no presses while the button's request runs. */
  isLoad?: boolean;
  /** Key of a picture left of the label; with `label=""` it stands alone and `name` says what it does. */
  icon?: PictureName;
  name?: string;
  backgroundColor?: string;
  /** Colour of the label. */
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
        { height, backgroundColor: backgroundColor },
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
