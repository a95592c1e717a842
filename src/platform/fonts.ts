import Inter from '@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf';
import Poppins from '@expo-google-fonts/poppins/400Regular/Poppins_400Regular.ttf';
import PoppinsMedium from '@expo-google-fonts/poppins/500Medium/Poppins_500Medium.ttf';
import PoppinsSemiBold from '@expo-google-fonts/poppins/600SemiBold/Poppins_600SemiBold.ttf';
import PoppinsBold from '@expo-google-fonts/poppins/700Bold/Poppins_700Bold.ttf';
import RobotoLight from '@expo-google-fonts/roboto/300Light/Roboto_300Light.ttf';
import Roboto from '@expo-google-fonts/roboto/400Regular/Roboto_400Regular.ttf';
import { loadAsync } from 'expo-font';

const fonts = {
  Poppins,
  'Poppins-Medium': PoppinsMedium,
  'Poppins-SemiBold': PoppinsSemiBold,
  'Poppins-Bold': PoppinsBold,
  Roboto,
  'Roboto-Light': RobotoLight,
  Inter,
};

/** Never fails: without a font, the app starts with the phone's own. */
export const loadFonts = () => loadAsync(fonts).catch(() => {});
