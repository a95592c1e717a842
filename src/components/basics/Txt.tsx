import { type StyleProp, Text, type TextProps, type TextStyle } from 'react-native';
import { type ColorName, Colors } from '@/core/colors';
import { browserProps } from '@/platform/browserProps';

const sizes = { small: 12, body: 14, lead: 16, heading: 18, title: 24 } as const;
const fonts = {
  regular: 'Poppins',
  medium: 'Poppins-Medium',
  semibold: 'Poppins-SemiBold',
  bold: 'Poppins-Bold',
} as const;

/** How much the phone's settings may enlarge text: larger text would overflow its boxes. */
export const maxFontScale = 1.5;

type Props = Omit<TextProps, 'style' | 'onPress'> & {
  onPress?: () => void;
  size?: keyof typeof sizes | number;
  weight?: keyof typeof fonts;
  color?: ColorName;
  center?: boolean;
  underlined?: boolean;
  style?: StyleProp<TextStyle>;
};

/** Use this for all text: sizes, weights and colours come from the theme. */
export function Txt({
  size = 'body',
  weight = 'regular',
  color = 'text11',
  center,
  underlined,
  onPress,
  style,
  ...rest
}: Props) {
  const fontSize = typeof size === 'number' ? size : sizes[size];
  return (
    <Text
      maxFontSizeMultiplier={maxFontScale}
      {...rest}
      onPress={onPress}
      {...(onPress && browserProps({ onKeyDown: ({ key }) => key === 'Enter' && onPress() }))}
      style={[
        {
          fontFamily: fonts[weight],
          fontSize,
          lineHeight: Math.round(fontSize * 1.45),
          color: Colors[color],
          textAlign: center ? 'center' : undefined,
          textDecorationLine: underlined ? 'underline' : undefined,
        },
        style,
      ]}
    />
  );
}
