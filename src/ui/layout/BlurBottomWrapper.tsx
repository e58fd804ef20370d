// A bottom bar that holds a screen's buttons over the scrolling content.

import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { FADE_HEIGHT } from './FooterFade';

interface Props {
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** Reports the bar's height, so that the scrolling content can end above it. */
  onHeight?: (height: number) => void;
  /** The background fades along the bar instead of down it. */
  isHorizontal?: boolean;
  /** The horizontal fade starts at the right. */
  leftSide?: boolean;
  children?: ReactNode;
}

const direction = ({ isHorizontal, leftSide }: Props) => {
  if (!isHorizontal) return 'to bottom';
  return leftSide ? 'to left' : 'to right';
};

export const BlurBottomWrapper = (props: Props) => {
  const { footerBgLinearTop, footerBgLinearBottom } = useTheme().colorThemeTokens;
  const [minHeight, setMinHeight] = useState(110);
  const gradient = `linear-gradient(${direction(props)}, ${footerBgLinearTop}, ${footerBgLinearBottom} ${FADE_HEIGHT}px)`;
  return (
    <View
      style={[props.style, styles.bar, { minHeight }]}
      onLayout={({ nativeEvent }) => {
        setMinHeight(nativeEvent.layout.height);
        props.onHeight?.(nativeEvent.layout.height);
      }}
    >
      <View style={[props.style, styles.background, { backgroundImage: gradient }]}>
        <View style={[styles.content, props.containerStyle]}>{props.children}</View>
      </View>
    </View>
  );
};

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
