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
export const buttons = {
  /** The one way forward on a page, and what a button is unless it says otherwise: dark on gold. */
  main: { fill: Colors.yellow1, ink: Colors.text12 },
  /** The quiet way forward: dark on pale gold. */
  light: { fill: Colors.colorPrimary2, ink: Colors.text12 },
  /** The second choice beside a filled button. */
  plain: { fill: Colors.transparent, ink: Colors.text11 },
  low: { height: 50, fontSize: 15 },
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
  fill?: string;
  /** Colour of the label. */
  ink?: string;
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
  fill = buttons.main.fill,
  ink = buttons.main.ink,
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
        { height, backgroundColor: fill },
        disabled && !isLoad && styles.disabled,
        pressed && styles.pressed,
        style,
      ]}
    >
      {isLoad ? (
        <ActivityIndicator size="small" color={ink} />
      ) : (
        <View style={styles.content}>
          {icon && <Picture name={icon} size={24} tint={ink} />}
          {text !== '' && (
            <Txt weight="medium" size={fontSize} center numberOfLines={1} style={{ color: ink }}>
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
