// Styles shared by the sign-in forms.
import { StyleSheet } from 'react-native';
import { Sizing } from '@/ui/theme/sizing';

export const formStyles = StyleSheet.create({
  form: { paddingHorizontal: Sizing.spacer.large, gap: Sizing.spacer.largeBase },
  error: { marginVertical: 0, paddingHorizontal: 0 },
});
