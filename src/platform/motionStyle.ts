import type { ViewStyle } from 'react-native';

export type TransformName = 'translateX' | 'translateY' | 'scale' | 'scaleY';
export type StyleName =
  'opacity' | 'flexGrow' | 'borderRadius' | 'borderTopLeftRadius' | 'borderTopRightRadius';

/**
 * Transforms such as `scale` are keys like the others, and are applied in the order in which they
 * are listed.
 */
export type MotionStyle = Partial<Record<TransformName | StyleName, number>> & {
  rotate?: `${number}deg`;
  width?: `${number}%`;
};

const transforms = ['translateX', 'translateY', 'scale', 'scaleY', 'rotate'];
export const isTransform = (name: string) => transforms.includes(name);

export function toViewStyle(style: MotionStyle): ViewStyle {
  const all = Object.entries(style);
  return {
    ...Object.fromEntries(all.filter(([name]) => !isTransform(name))),
    transform: all
      .filter(([name]) => isTransform(name))
      .map(([name, value]) => ({ [name]: value })),
  } as object;
}

export function cssTransition(style: MotionStyle, duration: number) {
  const kebab = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
  const names = Object.keys(style).map((name) => (isTransform(name) ? 'transform' : kebab(name)));
  return [...new Set(names)].map((name) => `${name} ${duration}ms`).join(', ');
}
