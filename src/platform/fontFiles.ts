import { NunitoSans_400Regular } from '@expo-google-fonts/nunito-sans/400Regular';
import { NunitoSans_500Medium } from '@expo-google-fonts/nunito-sans/500Medium';
import { NunitoSans_600SemiBold } from '@expo-google-fonts/nunito-sans/600SemiBold';
import { NunitoSans_700Bold } from '@expo-google-fonts/nunito-sans/700Bold';

export const fontFiles = {
  AppSans_300: NunitoSans_400Regular,
  AppSans_500: NunitoSans_500Medium,
  AppSans_700: NunitoSans_700Bold,
  OpenSans_300: NunitoSans_400Regular,
  OpenSans_600: NunitoSans_600SemiBold,
};
