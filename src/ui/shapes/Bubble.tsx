// The soft, slightly squarish round shape that holds icons, initials, amounts and pictures.
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '@/core/enumerations';
import { Path, Svg } from '@/platform/svg';
import { Colors } from '@/ui/theme/palette';
import { fwc, SCREEN_WIDTH } from '@/ui/theme/sizing';
import { type ColorTokens, useTheme } from '@/ui/theme/theme';

/**
 * Spans 109 by 107 units, so the shape is slightly wider than it is high, even in the square box
 * that Bubble gives it.
 */
const outline =
  'M96.5234 90.581C86.9641 101.466 72.8115 107 54.5 107C36.1885 107 22.0359 101.466 12.4767 90.581C4.3451 81.2954 0 68.4431 0 53.5C0 38.5569 4.28303 25.7046 12.4767 16.419C22.0359 5.53448 36.1885 0 54.5 0C72.8115 0 86.9641 5.53448 96.5234 16.419C104.655 25.7661 109 38.5569 109 53.5C108.938 68.4431 104.655 81.2339 96.5234 90.581Z';

// A unit wider on each side than the outline, which would be cut where the bubble starts between two pixels.
const VIEW_BOX = '-1 -1 111 109';

/**
 * The two light variants also fill the square box behind the outline with the inverse colour; the
 * other two set a shadow only.
 */
export type BubbleShadow = 'large' | 'largeLeftLight' | 'largeRightLight' | 'small';

/** Applies an opacity to a three- or six-digit hex colour. */
const translucent = (hex: string, opacity: number) => {
  // Doubles each digit of a short colour: `#abc` has length 4 and becomes `#aabbcc`. Anything else
  // passes unchanged, so the input must be hex without an alpha of its own.
  const digits = hex.length === 4 ? hex.replace(/[^#]/g, '$&$&') : hex;
  // Appends the opacity as a two-digit alpha: 0.15 gives 38, so `26`. The padding matters for
  // faint shadows: 0.03 gives 8, which must be written `08`, or the colour would have seven
  // digits.
  return (
    digits +
    Math.round(opacity * 255)
      .toString(16)
      .padStart(2, '0')
  );
};

/**
 * The colours come from the theme's tokens, so the style is worked out on each render of a bubble
 * with a shadow and can't move to the static styles below.
 */
const shadowStyle = (shadow: BubbleShadow, tokens: ColorTokens, isDark: boolean): ViewStyle => {
  const { textIconPrimary, textIconInverse, backgroundShadow } = tokens;
  // Offsets and blur in the order of CSS: a negative `x` falls to the left, a positive `y`
  // downwards.
  const fall = (x: number, y: number, blur: number, colour: string, opacity: number) =>
    `${x}px ${y}px ${blur}px ${translucent(colour, opacity)}`;
  const shadows: Record<BubbleShadow, ViewStyle> = {
    large: { boxShadow: fall(-20, 30, 16, textIconPrimary, 0.15) },
    largeLeftLight: {
      boxShadow: fall(-20, 30, 16, textIconPrimary, 0.07),
      backgroundColor: textIconInverse,
    },
    largeRightLight: {
      boxShadow: fall(13, 27, 16, textIconPrimary, 0.03),
      backgroundColor: textIconInverse,
    },
    small: { boxShadow: fall(0, 0, isDark ? 20 : 10, backgroundShadow, isDark ? 0.08 : 0.06) },
  };
  // The shadow follows the box's rounded corners, not the drawn outline. The radius is more than
  // half the side of any bubble smaller than 0.8 of the screen's width, so there it is cut down to
  // a full circle.
  return { borderRadius: SCREEN_WIDTH * 0.4, ...shadows[shadow] };
};

interface BubbleProps {
  color?: string;
  opacity?: number;
  /** The bubble's size as a fraction of the screen's width. */
  sizeConstant: number;
  /**
   * Without it the box gets neither a shadow nor rounded corners.
   */
  shadow?: BubbleShadow;
  /**
   * Stretches the content over the whole box, for children that size themselves by percentages.
   * Otherwise the content is only as large as its children and is centred.
   */
  contentHasFullHeight?: boolean;
  children?: ReactNode;
}

/**
 * The content lies over the shape and takes no part in the layout, so children that are too large
 * stick out instead of enlarging the bubble.
 */
export const Bubble = ({
  color,
  opacity,
  sizeConstant,
  shadow,
  contentHasFullHeight = false,
  children,
}: BubbleProps) => {
  const { colorThemeTokens, theme } = useTheme();
  const side = SCREEN_WIDTH * sizeConstant;
  return (
    <View
      style={[
        styles.box,
        { width: side, height: side },
        shadow && shadowStyle(shadow, colorThemeTokens, theme !== Theme.LIGHT),
      ]}
    >
      <Svg width="100%" height="100%" viewBox={VIEW_BOX} aria-hidden>
        <Path d={outline} fill={color} fillOpacity={opacity} />
      </Svg>
      <View style={[styles.content, contentHasFullHeight && styles.wholeBox]}>{children}</View>
    </View>
  );
};

export interface SmallBubbleProps {
  /** In points of the design. */
  diameter?: number;
  /**
   * Wins over `withDarkColor`. An empty string counts as not set.
   */
  color?: string;
  /**
   * Takes a fixed palette colour in place of the default one, which follows the theme.
   */
  withDarkColor?: boolean;
  children?: ReactNode;
}

/**
 * `fwc` has to turn the diameter into a fraction of the screen's width, because Bubble multiplies
 * the size by that width again.
 */
export const SmallBubble = ({ diameter = 48, color, withDarkColor = false, children }: SmallBubbleProps) => {
  const { colorThemeTokens } = useTheme();
  const ownColor = withDarkColor ? Colors.secondary.champagne400 : colorThemeTokens.backgroundChampDefault;
  return (
    <Bubble sizeConstant={fwc(diameter)} opacity={1} color={color || ownColor}>
      {children}
    </Bubble>
  );
};

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  content: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  wholeBox: { width: '100%', height: '100%' },
});
