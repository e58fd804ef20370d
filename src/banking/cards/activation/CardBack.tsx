/*
 * Draws the reverse side of a card as a fixed SVG picture, hidden from screen readers, with a
 * themed outline around the field of the security code. The card's class and owner change nothing
 * but the background colour.
 */
import { StyleSheet, View } from 'react-native';
import { Circle, Rect, Svg } from '@/platform/svg';
import { useTheme } from '@/ui/theme/theme';

/**
 * The keys double as the allowed values of `cardClass`, so a new class needs both colours here. A
 * company credit card, for example, gets `#26282E`.
 */
const backs = {
  DEBIT: { private: '#004BC5', company: '#0F2783' },
  CREDIT: { private: '#3B2A73', company: '#26282E' },
} as const;

interface Props {
  cardClass: keyof typeof backs;
  isCompanyCard: boolean;
}

/** The back of a card, with the place of its security code marked. */
export const CardBack = ({ cardClass, isCompanyCard }: Props) => {
  // The outline's colour comes from the theme, while the card's own colours are fixed. It runs 6
  // units outside the white field: x 164 to 238 around 170 to 232.
  const { backgroundApricot } = useTheme().colorThemeTokens;
  return (
    <View aria-hidden style={styles.frame}>
      <Svg width="100%" height="100%" viewBox="0 0 260 164">
        <Rect
          width={260}
          height={164}
          rx={16}
          fill={backs[cardClass][isCompanyCard ? 'company' : 'private']}
        />
        <Rect y={22} width={260} height={32} fill="#000" fillOpacity={0.55} />
        <Rect x={18} y={72} width={142} height={28} rx={4} fill="#FFF" fillOpacity={0.28} />
        <Rect x={170} y={72} width={62} height={28} rx={4} fill="#FFF" />
        {[187, 201, 215].map((x) => (
          <Circle key={x} cx={x} cy={86} r={3.5} fill="#0E0F0C" />
        ))}
        <Rect
          x={164}
          y={66}
          width={74}
          height={40}
          rx={10}
          fill="none"
          stroke={backgroundApricot}
          strokeWidth={3}
        />
        <Rect x={18} y={124} width={120} height={5} rx={2.5} fill="#FFF" fillOpacity={0.3} />
        <Rect x={18} y={137} width={80} height={5} rx={2.5} fill="#FFF" fillOpacity={0.3} />
      </Svg>
    </View>
  );
};

/**
 * The ratio repeats that of the `viewBox`, so the drawing fills the frame without empty margins.
 * Change both together.
 */
const styles = StyleSheet.create({ frame: { alignSelf: 'center', width: '72%', aspectRatio: 260 / 164 } });
