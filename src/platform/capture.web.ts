import type { RefObject } from 'react';
import type { View } from 'react-native';

export async function capture(view: RefObject<View | null>, _result: string): Promise<string> {
  const { domToPng } = await import('modern-screenshot');
  return domToPng(view.current as unknown as HTMLElement, { scale: 2 });
}
