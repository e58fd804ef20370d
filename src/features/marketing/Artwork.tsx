// The offers' pictures: a tilted bank card with an emblem, on a coloured background.
import { StyleSheet, View } from 'react-native';
import { Circle, Path, Rect, Svg } from '@/platform/svg';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { brandMark } from '@/ui/icons/Logo';
import { Colors } from '@/ui/theme/palette';
import { Sizing } from '@/ui/theme/sizing';

const { brand, white } = Colors.primary;

/**
 * Shared by both forms; Emblem adds its own size.
 */
interface Props {
  icon: IconSource;
  /** The background colour, the same in both themes. */
  color: string;
}

/**
 * The card's viewBox is three times its drawn size (420 to 140, 264 to 88), so a stroke of 12
 * comes out 4 wide. The background uses "slice" to cover any width: at 640 wide it scales by 2 to
 * a height of 280, and 70 is cut off at the top and at the bottom.
 */
export const Artwork = ({ icon, color }: Props) => (
  <View aria-hidden style={[styles.ground, { backgroundColor: color }]}>
    <Svg
      width="100%"
      height={140}
      viewBox="0 0 320 140"
      preserveAspectRatio="xMidYMid slice"
      style={styles.drawing}
    >
      <Circle cx={34} cy={132} r={58} fill={white} opacity={0.3} />
      <Circle cx={290} cy={8} r={46} fill={white} opacity={0.3} />
      <Circle cx={62} cy={34} r={6} fill={white} opacity={0.7} />
      <Circle cx={268} cy={108} r={4} fill={white} opacity={0.7} />
    </Svg>
    <View style={styles.card}>
      <Svg width={140} height={88} viewBox="0 0 420 264">
        <Rect width={420} height={264} rx={32} fill={brand} />
        <Path d={brandMark} transform="translate(36 36)" stroke={white} strokeWidth={5} fill="none" />
        <Rect x={38} y={112} width={62} height={48} rx={10} fill={Colors.secondary.lightGreen} />
        <Path d="M44 214h120" stroke={white} strokeWidth={12} strokeLinecap="round" opacity={0.6} />
      </Svg>
    </View>
    <View style={styles.emblem}>
      <Icon icon={icon} size={30} color={brand} />
    </View>
  </View>
);

/** The small, round form, for a banner or a list. */
export const Emblem = ({ icon, color, size = 48 }: Props & { size?: number }) => (
  <View style={[styles.round, { backgroundColor: color, width: size, height: size }]}>
    <Icon icon={icon} size={size / 2} color={Colors.secondary.primaryBlue700} />
  </View>
);

/**
 * Kept outside the style sheet so that both round shapes can share it. Without "as const",
 * 'center' would widen to string and no longer fit the style types.
 */
const round = {
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: Sizing.borderRadius.max,
} as const;

/**
 * The emblem's left margin of -30 is half its width, which centres it on the card's right edge
 * before the tilt. Its top margin of 40 lowers it by only 20, because the row centres the margin
 * together with the box.
 */
const styles = StyleSheet.create({
  ground: {
    height: 140,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Sizing.borderRadius.largeBase,
    overflow: 'hidden',
  },
  drawing: { position: 'absolute' },
  card: { transform: [{ rotate: '-10deg' }] },
  emblem: { ...round, width: 60, height: 60, marginLeft: -30, marginTop: 40, backgroundColor: white },
  round,
});
