import type { ViewStyle } from 'react-native';

export type Movement = 'translateX' | 'translateY' | 'scale' | 'scaleY';
export type Shape =
  'opacity' | 'flexGrow' | 'borderRadius' | 'borderTopLeftRadius' | 'borderTopRightRadius';

/** The animated styles of a view. Transforms are listed beside the others, and applied in order. */
export type MotionStyle = Partial<Record<Movement | Shape, number>> & {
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
