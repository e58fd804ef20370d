// The one busy indicator: four circles that open into a plus sign, turn once and meet again.
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '@/core/enumerations';
import { testID } from '@/core/testID';
import { useSpokenText } from '@/ui/accessibility/spokenTexts';
import { looping, MotionView } from '@/ui/motion/motion';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { type ColorTokens, useTheme } from '@/ui/theme/theme';

interface Props {
  /** Makes the loader compact: one box of this style. Without it the loader fills its parent. */
  style?: StyleProp<ViewStyle>;
  /** For coloured backgrounds, whatever the theme. */
  light?: boolean;
}

const CYCLE = 2500;

/**
 * Stands still until 26% of the cycle (650 ms), turns once until 77% (1925 ms) and rests again.
 * These are the moments between which the circles stay apart, so change them together with
 * moveOut. 360 degrees look like 0, which hides the restart.
 */
const turn = looping(
  {
    '0%': { transform: 'rotate(0deg)' },
    '26%': { transform: 'rotate(0deg)' },
    '77%': { transform: 'rotate(360deg)' },
    '100%': { transform: 'rotate(360deg)' },
  },
  CYCLE,
);

/**
 * Percentages refer to the circle's own size: 125% of a circle 16% wide is 20% of the square.
 */
const moveOut = (place: string) =>
  looping(
    {
      '0%': { transform: 'translate(0%, 0%)' },
      '26%': { transform: `translate(${place})` },
      '77%': { transform: `translate(${place})` },
      '99%': { transform: 'translate(0%, 0%)' },
      '100%': { transform: 'translate(0%, 0%)' },
    },
    CYCLE,
  );

/**
 * In the order top, right, bottom, left. With two colours taken in turn, opposite circles match.
 * The rest style is the open plus without movement.
 */
const circles = ['0%, -125%', '125%, 0%', '0%, 125%', '-125%, 0%'].map((place) => ({
  place,
  movement: moveOut(place),
  rest: { transform: `translate(${place})` },
}));

const breathe = looping({ '0%': { opacity: 1 }, '50%': { opacity: 0.4 }, '100%': { opacity: 1 } }, CYCLE);

/**
 * The light flag wins over the theme.
 */
const circleColours = (tokens: ColorTokens, theme: string, light: boolean) => {
  if (light) return [tokens.blueLoaderLight, tokens.blueLoaderDark];
  if (theme === Theme.LIGHT) return [tokens.backgroundPrimaryBlue, tokens.backgroundSecondaryBlue];
  return ['rgb(4, 149, 207)', 'rgb(167, 196, 207)'];
};

/**
 * With reduced motion nothing travels or turns: the circles stand still as an open plus, and the
 * whole square fades in and out instead.
 */
const LoaderAnimation = ({ light = false }: Pick<Props, 'light'>) => {
  const { colorThemeTokens, theme } = useTheme();
  const isStill = useReducedMotion();
  const colours = circleColours(colorThemeTokens, theme, light);
  return (
    <View style={styles.canvas}>
      <MotionView style={[styles.square, isStill ? breathe : turn]}>
        {circles.map(({ place, movement, rest }, index) => (
          <MotionView
            key={place}
            style={[
              styles.circle,
              isStill ? rest : movement,
              { backgroundColor: colours[index % colours.length] },
            ]}
          />
        ))}
      </MotionView>
    </View>
  );
};

export const CustomLoader = ({ style, light }: Props) => {
  const { colorThemeTokens } = useTheme();
  const spoken = useSpokenText();
  const identity = {
    role: 'progressbar',
    'aria-label': spoken('loading'),
    ...testID('loader'),
  } as const;
  // The drawing is positioned absolutely and gives its parent no height, so this style has to
  // bring the size.
  if (style) {
    return (
      <View {...identity} style={style}>
        <LoaderAnimation light={light} />
      </View>
    );
  }
  // The band provides the height that the drawing can't: what the parent offers, up to 100 points,
  // centred in the rest.
  return (
    <View
      {...identity}
      style={[styles.fullArea, { backgroundColor: colorThemeTokens.backgroundChampDefault }]}
    >
      <View style={styles.band}>
        <LoaderAnimation light={light} />
      </View>
    </View>
  );
};

/**
 * The circles are absolute and have no offsets, so the square's centring puts all four on one
 * spot, from which the translations start.
 */
const styles = StyleSheet.create({
  fullArea: { flex: 1, justifyContent: 'center' },
  band: { flex: 1, maxHeight: 100 },
  canvas: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  square: {
    height: '100%',
    maxWidth: '100%',
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  circle: { position: 'absolute', width: '16%', aspectRatio: 1, borderRadius: 9999 },
});
