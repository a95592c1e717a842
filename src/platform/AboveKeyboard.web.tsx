import type { PropsWithChildren } from 'react';

/** Browsers make room for the keyboard themselves. */
export function AboveKeyboard({ children }: PropsWithChildren) {
  return children;
}
