// The one busy indicator: four circles that open into a plus sign, turn once and meet again.
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '../core/enumerations';
import { testID } from '../core/testID';
import { AutomationIds } from './automationIds';
import { endlessly, MotionView } from './motion';
import { type ColorTokens, useTheme } from './theme';

/**
 * The loader has two layouts, and style picks between them. With a style, containerStyle is not
 * used and no background is drawn.
 */
interface Props {
  /** Makes the loader compact: one box of this style. Without it the loader fills its parent. */
  style?: StyleProp<ViewStyle>;
  /** For coloured backgrounds, whatever the theme. */
  light?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * One length for the turn and for the circles' way out and back. Their keyframes fit together only
 * while both run equally long: 26% falls at 650 of the 2500 and 77% at 1925.
 */
const CYCLE = 2500;

/**
 * The square rests while the circles move out, turns once between 26% and 77%, and rests again
 * while they return. 360deg looks the same as 0deg, so the restart doesn't show.
 */
const turn = endlessly(
  {
    '0%': { transform: 'rotate(0deg)' },
    '26%': { transform: 'rotate(0deg)' },
    '77%': { transform: 'rotate(360deg)' },
    '100%': { transform: 'rotate(360deg)' },
  },
  CYCLE,
);

/**
 * The direction is an "x, y" pair in percent of the circle's own size. A circle is 16% of the
 * square wide, so 125% carries it 20% of the square's side from the centre. It holds there from
 * 26% to 77%, exactly while the square turns.
 */
const moveOut = (direction: string) =>
  endlessly(
    {
      '0%': { transform: 'translate(0%, 0%)' },
      '26%': { transform: `translate(${direction})` },
      '77%': { transform: `translate(${direction})` },
      '99%': { transform: 'translate(0%, 0%)' },
      '100%': { transform: 'translate(0%, 0%)' },
    },
    CYCLE,
  );

/**
 * Built once for the module, so a render doesn't make the animations anew. The order matters for
 * the colours: with two of them, up and down take the first, right and left the second.
 */
const circles = [
  { name: 'up', movement: moveOut('0%, -125%') },
  { name: 'right', movement: moveOut('125%, 0%') },
  { name: 'down', movement: moveOut('0%, 125%') },
  { name: 'left', movement: moveOut('-125%, 0%') },
];

/**
 * The light flag is asked first and so overrides the theme. Whatever theme isn't LIGHT gets the
 * two fixed colours.
 */
const circleColours = (tokens: ColorTokens, theme: string, light: boolean) => {
  if (light) return [tokens.blueLoaderLight, tokens.blueLoaderDark];
  if (theme === Theme.LIGHT) return [tokens.backgroundPrimaryBlue, tokens.backgroundSecondaryBlue];
  return ['rgb(4, 149, 207)', 'rgb(167, 196, 207)'];
};

/**
 * The canvas is absolutely positioned and adds no size of its own, so the parent must have one.
 * The circles are absolute too, which lets them start on top of each other in the centre.
 */
const LoaderAnimation = ({ light = false }: Pick<Props, 'light'>) => {
  const { colorThemeTokens, theme } = useTheme();
  const colours = circleColours(colorThemeTokens, theme, light);
  return (
    <View style={styles.canvas}>
      <MotionView style={[styles.square, turn]}>
        {circles.map(({ name, movement }, index) => (
          <MotionView
            key={name}
            style={[styles.circle, movement, { backgroundColor: colours[index % colours.length] }]}
          />
        ))}
      </MotionView>
    </View>
  );
};

export const CustomLoader = ({ style, light, containerStyle }: Props) => {
  const { colorThemeTokens } = useTheme();
  if (style) {
    return (
      <View style={style} {...testID(AutomationIds.loader)}>
        <LoaderAnimation light={light} />
      </View>
    );
  }
  // The band grows to at most 100 high and is centred in the area. At that height the square is
  // 100 wide, if the parent has the width, and a circle is 16.
  return (
    <View
      style={[styles.fullArea, { backgroundColor: colorThemeTokens.backgroundChampDefault }, containerStyle]}
      {...testID(AutomationIds.loader)}
    >
      <View style={styles.band}>
        <LoaderAnimation light={light} />
      </View>
    </View>
  );
};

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
