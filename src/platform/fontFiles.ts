import { NunitoSans_400Regular } from '@expo-google-fonts/nunito-sans/400Regular';
import { NunitoSans_600SemiBold } from '@expo-google-fonts/nunito-sans/600SemiBold';
import { NunitoSans_700Bold } from '@expo-google-fonts/nunito-sans/700Bold';

/** This typeface runs light: each weight but the heaviest uses the next one up. */
export const fontFiles = {
  AppSans_300: NunitoSans_400Regular,
  AppSans_500: NunitoSans_600SemiBold,
  AppSans_700: NunitoSans_700Bold,
};
