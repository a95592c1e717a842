import { useEffect } from 'react';
import { useBackKey } from '@/platform/backKey';
import { hideBehindDialogs } from '@/platform/hideBehindDialogs';

/**
 * For whatever lies in a modal over the whole window: hides the rest from screen readers and keeps
 * the browser's back key for itself. The phone's own one reaches the modal's `onRequestClose`.
 */
export function useModalLayer(onClose?: () => void) {
  useBackKey(() => {
    onClose?.();
    return true;
  });
  useEffect(() => {
    hideBehindDialogs();
    return hideBehindDialogs;
  }, []);
}
