import { Platform, type ViewStyle } from 'react-native';

/** A background such as "linear-gradient(to bottom, #fff, #000)", for a style. */
export const gradient = (image: string): ViewStyle =>
  Platform.OS === 'web'
    ? ({ backgroundImage: image } as ViewStyle)
    : { experimental_backgroundImage: image };
