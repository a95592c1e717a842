import { View, type ViewProps } from 'react-native';

// A browser moves only from a look that it has worked out, so a first look is worked out at once.
const workOut = (element: unknown) => {
  if (element) getComputedStyle(element as Element).getPropertyValue('opacity');
};

export const AnimatedView = (props: ViewProps) => (
  <View ref={workOut as (view: View | null) => void} {...props} />
);
