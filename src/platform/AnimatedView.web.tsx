import { View, type ViewProps } from 'react-native';

// Browsers animate only from a style that they have computed, so compute the first style at once.
const workOut = (element: unknown) => {
  if (element) getComputedStyle(element as Element).getPropertyValue('opacity');
};

export const AnimatedView = (props: ViewProps) => (
  <View ref={workOut as (view: View | null) => void} {...props} />
);
