import type { ComponentProps } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

const FADE_HEIGHT = Sizing.spacer.largeBase;

/** A modal's scrolling body. It reaches into the gap below it, where content that continues fades out. */
export const ModalScroll = ({ style, ...scroll }: ComponentProps<typeof ScrollView>) => {
  const { backgroundWhiteTransparent, backgroundWhiteDefault } = useTheme().colorThemeTokens;
  const backgroundImage = `linear-gradient(to bottom, ${backgroundWhiteTransparent}, ${backgroundWhiteDefault})`;
  return (
    <View style={[styles.holder, style]}>
      <ScrollView
        {...scroll}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={styles.scroll}
        contentContainerStyle={styles.content}
      />
      <View style={[styles.fade, { backgroundImage }]} />
    </View>
  );
};

const styles = StyleSheet.create({
  holder: { flexShrink: 1, marginBottom: -FADE_HEIGHT },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { paddingBottom: FADE_HEIGHT },
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: FADE_HEIGHT, pointerEvents: 'none' },
});
