import { IconButton } from './IconButton';

/** For a page that draws its own head. */
export const BackArrow = (props: { onPress?: () => void; tint?: string }) => (
  <IconButton icon="keyboard-backspace" label="Back" size={28} {...props} />
);
