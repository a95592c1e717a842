import Svg, { Path } from 'react-native-svg';
import { encode } from 'uqr';
import { Colors } from '@/core/colors';

/** Draws all dark squares as one path, so that no gaps show between them. */
export function QrCode({ text, size }: { text: string; size: number }) {
  const { data, size: squares } = encode(text, { ecc: 'M', border: 0 });
  const path = data.flatMap((row, y) =>
    row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')),
  );
  return (
    <Svg
      role="img"
      aria-label="QR code"
      width={size}
      height={size}
      viewBox={`0 0 ${squares} ${squares}`}
    >
      <Path d={path.join('')} fill={Colors.black} />
    </Svg>
  );
}
