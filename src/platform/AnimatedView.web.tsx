import { View, type ViewProps } from 'react-native';

// Browsers animate only from a style that they have computed, so compute the first style at once.
const computeStyle = (element: unknown) => {
  if (element) getComputedStyle(element as Element).getPropertyValue('opacity');
};

export const AnimatedView = (props: ViewProps) => (
  <View ref={computeStyle as (view: View | null) => void} {...props} />
);
