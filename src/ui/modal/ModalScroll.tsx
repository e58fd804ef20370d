import ChevronDownIcon from 'lucide/dist/esm/icons/chevron-down.mjs';
import { type ComponentProps, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { useKeyboard } from '@/ui/layout/useKeyboard';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

const FADE_HEIGHT = Sizing.spacer.largeBase;

/** A modal's scrolling body. It reaches into the gap below it, where content that continues fades out, over an arrow. */
export const ModalScroll = ({
  style,
  onLayout,
  onContentSizeChange,
  ...scroll
}: ComponentProps<typeof ScrollView>) => {
  const sizes = useRef({ viewport: 0, content: 0, offset: 0 });
  const [goesOn, setGoesOn] = useState(false);
  const { keyboardShown } = useKeyboard();
  const { backgroundWhiteTransparent, backgroundWhiteDefault } = useTheme().colorThemeTokens;
  const backgroundImage = `linear-gradient(to bottom, ${backgroundWhiteTransparent}, ${backgroundWhiteDefault})`;

  const measure = (changed: Partial<typeof sizes.current>) => {
    const { viewport, content, offset } = Object.assign(sizes.current, changed);
    // The last line can still be read in the upper half of the fade.
    setGoesOn(content - viewport - offset > FADE_HEIGHT / 2);
  };

  return (
    <View style={[styles.holder, style]}>
      <ScrollView
        {...scroll}
        onLayout={(event) => {
          measure({ viewport: event.nativeEvent.layout.height });
          onLayout?.(event);
        }}
        onContentSizeChange={(width, height) => {
          measure({ content: height });
          onContentSizeChange?.(width, height);
        }}
        onScroll={({ nativeEvent }) => measure({ offset: nativeEvent.contentOffset.y })}
        scrollEventThrottle={16}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={styles.scroll}
        contentContainerStyle={styles.content}
      />
      <View style={styles.end}>
        <View style={[styles.fade, { backgroundImage }]} />
        {/* Above a keyboard, a small phone has room for the field alone, and the arrow would lie over its text. */}
        {goesOn && !keyboardShown ? (
          <View style={[styles.arrow, { backgroundColor: backgroundWhiteDefault }]}>
            <Icon icon={ChevronDownIcon} size={20} tone="secondary" />
          </View>
        ) : null}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  holder: { flexShrink: 1, marginBottom: -FADE_HEIGHT },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { paddingBottom: FADE_HEIGHT },
  end: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
  fade: { height: FADE_HEIGHT },
  arrow: { alignItems: 'center' },
});
