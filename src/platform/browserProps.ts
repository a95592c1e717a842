import { Platform } from 'react-native';

export type KeyPress = { key: string; timeStamp: number; preventDefault: () => void };

type BrowserProps = {
  role?: 'listbox';
  'aria-invalid'?: boolean;
  'aria-describedby'?: string;
  'aria-haspopup'?: 'dialog';
  'aria-activedescendant'?: string;
  onKeyDown?: (event: KeyPress) => void;
  onWheel?: (event: { deltaY: number }) => void;
  onMouseDown?: (event: { preventDefault: () => void }) => void;
  onContextMenu?: (event: { preventDefault: () => void }) => void;
  rows?: number;
  /** Neither keys nor pointer nor screen reader get into it. */
  inert?: boolean;
};

/** Properties that only the browser's elements know: `<View {...browserProps({ onKeyDown })} />`. */
export const browserProps = (props: BrowserProps): object => (Platform.OS === 'web' ? props : {});

/** The style of a view that follows fingers and mouse itself: the browser neither scrolls nor selects there. */
export const ownsTouches: object =
  Platform.OS === 'web' ? { touchAction: 'none', userSelect: 'none', cursor: 'grab' } : {};

/** What is covered or out of sight takes neither touch nor focus, and no one reads it out. */
export const hiddenProps = (isHidden: boolean): object => ({
  'aria-hidden': isHidden,
  ...browserProps({ inert: isHidden }),
});

/** Around what has a long press: the menu key and the mouse's right button do the same. */
export const menuKeyProps = (open?: () => void): object =>
  browserProps({
    onContextMenu(event) {
      if (!open) return;
      event.preventDefault();
      open();
    },
  });
