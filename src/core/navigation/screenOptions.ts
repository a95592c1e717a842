import {
  CardStyleInterpolators,
  type StackNavigationOptions,
  TransitionPresets,
} from '@react-navigation/stack';
import { Colors } from '@/core/colors';
import { isReducedMotion } from '@/platform/reducedMotion';

const slides = isReducedMotion() ? 'none' : 'slide_from_right';

export const defaultScreenOptions: StackNavigationOptions = {
  animation: slides,
  cardOverlayEnabled: false,
  gestureEnabled: false,
  gestureDirection: 'horizontal',
  cardStyleInterpolator: CardStyleInterpolators.forHorizontalIOS,
  headerMode: 'screen',
  headerStyle: { backgroundColor: Colors.colorPrimary },
  headerTintColor: Colors.black,
  headerBackTitle: ' ',
  // In a browser, a card without a fixed height grows with its list, which then never scrolls.
  cardStyle: { flex: 1, backgroundColor: Colors.white },
};

export const TransitionModal: StackNavigationOptions = {
  ...TransitionPresets.ModalSlideFromBottomIOS,
  animation: isReducedMotion() ? 'none' : 'slide_from_bottom',
  presentation: 'transparentModal',
  cardStyle: { flex: 1, backgroundColor: Colors.transparent },
  cardOverlayEnabled: false,
  cardShadowEnabled: false,
  gestureEnabled: false,
  headerTintColor: Colors.black,
  headerTitleAlign: 'center',
};
