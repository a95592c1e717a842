import { Platform } from 'react-native';

export type KeyPress = { key: string; timeStamp: number; preventDefault: () => void };

type BrowserProps = {
  role?: 'listbox';
  'aria-label'?: string;
  'aria-invalid'?: boolean;
  'aria-describedby'?: string;
  'aria-haspopup'?: 'dialog';
  'aria-activedescendant'?: string;
  onKeyDown?: (event: KeyPress) => void;
  onWheel?: (event: { deltaY: number }) => void;
  onMouseDown?: (event: { preventDefault: () => void }) => void;
  onContextMenu?: (event: { preventDefault: () => void }) => void;
  rows?: number;
  /** Excludes the element from keyboard, pointer and screen reader. */
  inert?: boolean;
};

/** Props that only the browser's elements have: `<View {...browserProps({ onKeyDown })} />`. */
export const browserProps = (props: BrowserProps): object => (Platform.OS === 'web' ? props : {});

/** For a view that handles dragging itself: the browser neither scrolls nor selects text in it. */
export const dragAreaStyle: object =
  Platform.OS === 'web' ? { touchAction: 'none', userSelect: 'none', cursor: 'grab' } : {};

/** Hides content from screen readers; browsers also keep touches and the focus away from it. */
export const hiddenProps = (isHidden: boolean): object => ({
  'aria-hidden': isHidden,
  ...browserProps({ inert: isHidden }),
});

/** For elements with a long press: the menu key and the right mouse button do the same. */
export const menuKeyProps = (open?: () => void): object =>
  browserProps({
    onContextMenu(event) {
      if (!open) return;
      event.preventDefault();
      open();
    },
  });
