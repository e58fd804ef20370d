// A bottom bar that holds a screen's buttons over the scrolling content.

import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { FADE_HEIGHT } from './FooterFade';

interface Props {
  containerStyle?: StyleProp<ViewStyle>;
  /** Reports the bar's height, so that the scrolling content can end above it. */
  onHeight?: (height: number) => void;
  children?: ReactNode;
}

/**
 * The bar lies over the content, so it takes no room in the layout. Its parent learns the covered
 * height from `onHeight`, which is called again whenever the layout changes.
 */
export const BlurBottomWrapper = (props: Props) => {
  const { footerBgLinearTop, footerBgLinearBottom } = useTheme().colorThemeTokens;
  // 110 applies until the first layout. From then on the last measured height is the minimum, so
  // the bar can grow with its children but doesn't fall below a height it has reached.
  const [minHeight, setMinHeight] = useState(110);
  // The colour change ends after `FADE_HEIGHT`, which is also the top padding of the background.
  // The children therefore begin where the bottom colour is reached.
  const gradient = `linear-gradient(to bottom, ${footerBgLinearTop}, ${footerBgLinearBottom} ${FADE_HEIGHT}px)`;
  return (
    <View
      style={[styles.bar, { minHeight }]}
      onLayout={({ nativeEvent }) => {
        setMinHeight(nativeEvent.layout.height);
        props.onHeight?.(nativeEvent.layout.height);
      }}
    >
      <View style={[styles.background, { backgroundImage: gradient }]}>
        <View style={[styles.content, props.containerStyle]}>{props.children}</View>
      </View>
    </View>
  );
};

/**
 * With `box-none` on all three layers, a press between the buttons reaches the content underneath.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    zIndex: 6,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  background: {
    flex: 1,
    width: '100%',
    paddingTop: FADE_HEIGHT,
    paddingBottom: Sizing.spacer.base,
    pointerEvents: 'box-none',
  },
  content: { width: '100%', paddingHorizontal: Sizing.spacer.base, pointerEvents: 'box-none' },
});
