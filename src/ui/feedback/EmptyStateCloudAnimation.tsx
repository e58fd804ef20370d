// The illustration for unavailable content: a sad cloud among slowly rotating ornaments.
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '@/core/enumerations';
import { Circle, Path, Svg } from '@/platform/svg';
import { box } from '@/ui/icons/pen';
import { looping, MotionView } from '@/ui/motion/motion';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { fh } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

/**
 * The units of the drawing. They set both the view box and the canvas's aspect ratio, so a
 * percentage of a layer is the same percentage of the drawing.
 */
const WIDTH = 250;
const HEIGHT = 200;
const LOOP = 5000;

const turning = looping(
  { '0%': { transform: 'rotate(0deg)' }, '100%': { transform: 'rotate(360deg)' } },
  LOOP,
);

/**
 * Percentages of the whole layer: 1.6% of 250 across and 2% of 200 down are both 4 units. The
 * uneven moments keep the drift from looking mechanical.
 */
const drifting = looping(
  {
    '0%': { transform: 'translate(0%, 0%)' },
    '22%': { transform: 'translate(1.6%, -2%)' },
    '48%': { transform: 'translate(-0.8%, 1.5%)' },
    '74%': { transform: 'translate(-2%, -1.5%)' },
    '100%': { transform: 'translate(0%, 0%)' },
  },
  LOOP,
);

/**
 * At the middle of the loop the cloud is 5 units higher, 2.5% of 200.
 */
const floating = looping(
  {
    '0%': { transform: 'translate(0%, 0%)' },
    '50%': { transform: 'translate(0%, -2.5%)' },
    '100%': { transform: 'translate(0%, 0%)' },
  },
  LOOP,
);

const colours = {
  light: {
    cloud: '#F2F6FC',
    eyes: '#004BC5',
    mouth: '#336FD1',
    dot: '#FF9C99',
    cross: '#FFAFD3',
    otherDot: '#FF9C99',
    ring: '#C7BF33',
  },
  dark: {
    cloud: '#282524',
    eyes: '#4D81D7',
    mouth: '#4D81D7',
    dot: '#FF9C99',
    cross: '#FFAFD3',
    otherDot: '#DCADF3',
    ring: '#D5CF66',
  },
} as const;

const cloud = `${box(66, 78, 112, 26, 13)}${box(19, 101, 212, 26, 13)}${box(52, 124, 146, 26, 13)}`;
/**
 * Two chevrons that point at each other, like eyes squeezed shut.
 */
const eyes = 'M104 104l9 7-9 7M146 104l-9 7 9 7';
/**
 * The curve's control points lie above its ends, since y grows downwards: the corners of the mouth
 * hang.
 */
const mouth = 'M117 131c3.5-5 12.5-5 16 0';
/**
 * Its arms cross at (56, 44) and those of the big one at (205, 54). The layers below repeat these
 * points as centres, so move both together; otherwise a cross swings around instead of turning on
 * the spot.
 */
const smallCross = 'M56 41v6M53 44h6';
const bigCross = 'M205 49.8v8.4M200.8 54h8.4';

const MIDDLE: [x: number, y: number] = [WIDTH / 2, HEIGHT / 2];

interface LayerProps {
  children: ReactNode;
  movement?: ViewStyle | ReturnType<typeof looping>;
  /** The layer's centre of rotation. */
  centre?: typeof MIDDLE;
}

/**
 * Every layer covers the whole canvas, so all shapes share one coordinate system and later layers
 * lie on top. With reduced motion the movement is left out and the drawing stands still.
 */
const Layer = ({ children, movement, centre: [x, y] = MIDDLE }: LayerProps) => {
  const isStill = useReducedMotion();
  // In percentages, because the canvas scales: the centre [56, 44] becomes 22.4% and 22%.
  const transformOrigin = `${(x / WIDTH) * 100}% ${(y / HEIGHT) * 100}%`;
  return (
    <MotionView style={[StyleSheet.absoluteFill, { transformOrigin }, !isStill && movement]}>
      <Svg width="100%" height="100%" viewBox={`0 0 ${WIDTH} ${HEIGHT}`} fill="none">
        {children}
      </Svg>
    </MotionView>
  );
};

/**
 * The cloud and its face are separate layers, so the face drifts slightly against the cloud. Dots
 * and the ring have their centre of rotation 4 units below their own, which makes them circle;
 * turned about themselves they would seem to stand still.
 */
export const EmptyStateCloudAnimation = () => {
  const { colorThemeTokens, theme } = useTheme();
  const colour = theme === Theme.LIGHT ? colours.light : colours.dark;
  const stroke = { strokeWidth: 2.5, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
  return (
    <View aria-hidden style={[styles.place, { backgroundColor: colorThemeTokens.backgroundWhiteDefault }]}>
      <View style={styles.canvas}>
        <Layer movement={floating}>
          <Path d={cloud} fill={colour.cloud} />
          <Circle cx={209} cy={87} r={7} fill={colour.cloud} />
        </Layer>
        <Layer movement={drifting}>
          <Path d={eyes} stroke={colour.eyes} {...stroke} />
          <Path d={mouth} stroke={colour.mouth} {...stroke} />
        </Layer>
        <Layer movement={turning} centre={[56, 44]}>
          <Path d={smallCross} stroke={colour.cross} {...stroke} />
        </Layer>
        <Layer movement={turning} centre={[205, 54]}>
          <Path d={bigCross} stroke={colour.cross} {...stroke} />
        </Layer>
        <Layer movement={turning} centre={[132, 46]}>
          <Circle cx={132} cy={42} r={3} fill={colour.dot} />
        </Layer>
        <Layer movement={turning} centre={[34, 164]}>
          <Circle cx={34} cy={160} r={3} fill={colour.otherDot} />
        </Layer>
        <Layer movement={turning} centre={[212, 163]}>
          <Circle cx={212} cy={159} r={3} stroke={colour.ring} strokeWidth={2} />
        </Layer>
      </View>
    </View>
  );
};

/**
 * The canvas takes its width from the height at 250 to 200, so at a height of 236 it is 295 wide,
 * unless the place is narrower.
 */
const styles = StyleSheet.create({
  place: { width: '100%', height: fh(236), alignItems: 'center' },
  canvas: { height: '100%', aspectRatio: WIDTH / HEIGHT, maxWidth: '100%' },
});
