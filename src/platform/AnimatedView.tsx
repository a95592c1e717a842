import Animated from 'react-native-reanimated';

/** A view whose style can have a `transition`, as in CSS. */
export const AnimatedView = Animated.View;
