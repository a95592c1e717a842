import { IconPress } from './IconPress';

/** For a page that draws its own head. */
export const BackArrow = (props: { onPress?: () => void; tint?: string }) => (
  <IconPress icon="keyboard-backspace" label="Back" size={28} {...props} />
);
