import { StyleSheet, View } from 'react-native';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

export const FADE_HEIGHT = Sizing.spacer.largeBase;

/** A child of a pinned footer. Fades out the content that scrolls under it. */
export const FooterFade = ({ height = FADE_HEIGHT }: { height?: number }) => {
  const { backgroundChampDefault, footerBgLinearTop } = useTheme().colorThemeTokens;
  const backgroundImage = `linear-gradient(to bottom, ${footerBgLinearTop}, ${backgroundChampDefault})`;
  return <View style={[styles.fade, { top: -height, height, backgroundImage }]} />;
};

const styles = StyleSheet.create({
  fade: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
});
