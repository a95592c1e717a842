import { IconButton } from './IconButton';

/** For pages that draw their own header. */
export const BackArrow = (props: { onPress?: () => void; tint?: string }) => (
  <IconButton icon="keyboard-backspace" label="Back" size={28} {...props} />
);
