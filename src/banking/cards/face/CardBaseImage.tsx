/*
 * Draws a card's face at whatever width the caller gives, from artwork chosen by layout id and
 * design code. The artwork is laid out on a fixed 320 by 202 canvas: the SVG scales it through its
 * view box, while the texts lie outside the SVG and are scaled by hand with the same ratio. The
 * height and corner helpers are exported, so that what surrounds a face can match its shape.
 */
import { StyleSheet, View } from 'react-native';
import { Path, Svg } from '@/platform/svg';
import { brandMark } from '@/ui/icons/Logo';
import { Text } from '@/ui/text/Text';
import { artworkOf, CONTACTLESS_MARK, chip, FACE } from './artwork';

/**
 * A width of 42 gives 26.5, rounded to 27; a width of 340 gives 214.6, rounded to 215.
 */
export const cardHeightOf = (width: number) => Math.round((width * FACE.height) / FACE.width);
/**
 * A twentieth of the width, but at least 4: a thumbnail of 42 would otherwise get 2, and a width
 * of 340 gets 17.
 */
export const cardRadiusOf = (width: number) => Math.max(Math.round(width / 20), 4);

/** Below this width a face is a thumbnail, without texts. */
const LEGIBLE_WIDTH = 120;

interface Props {
  /** The card's `cardLayoutType`. */
  id: string;
  cardDesign?: string | null;
  /** 42 for a list row's thumbnail. */
  width: number;
  /**
   * Left out or empty, no line of digits is drawn.
   */
  lastDigits?: string;
}

/** A card's face. Decorative: the text beside it names the card. */
export const CardBaseImage = ({ id, cardDesign, width, lastDigits }: Props) => {
  const { gradient, ink, layers, label, hasChip } = artworkOf(id, cardDesign);
  // Rounding makes the box differ slightly from the canvas ratio. `preserveAspectRatio="none"`
  // lets the drawing stretch over that difference instead of leaving a gap at an edge.
  const height = cardHeightOf(width);
  const scale = width / FACE.width;
  const backgroundImage = `linear-gradient(135deg, ${gradient[0]}, ${gradient[1]})`;
  // Sizes are given in canvas units: at a width of 160 the scale is 0.5, so a size of 14 becomes
  // 7.
  const print = (size: number) => ({ color: ink, fontSize: size * scale, lineHeight: 20 * scale });

  return (
    <View
      aria-hidden
      style={[
        styles.face,
        { width, height, borderRadius: cardRadiusOf(width), backgroundColor: gradient[0], backgroundImage },
      ]}
    >
      <Svg
        width={width}
        height={height}
        viewBox={`0 0 ${FACE.width} ${FACE.height}`}
        preserveAspectRatio="none"
        fill="none"
      >
        {[...layers, ...(hasChip ? chip : [])].map((layer) => (
          <Path key={layer.d} {...layer} />
        ))}
        <Path
          d={brandMark}
          transform="translate(23 23) scale(0.6)"
          stroke={ink}
          strokeWidth={5}
          strokeLinejoin="round"
        />
        <Path
          d={CONTACTLESS_MARK}
          transform={`translate(${hasChip ? 76 : 26} 91.5)`}
          stroke={ink}
          strokeWidth={1.8}
          strokeLinecap="round"
          opacity={0.8}
        />
      </Svg>
      {width >= LEGIBLE_WIDTH ? (
        <>
          <Text variant="P14Bold" style={[styles.print, print(14), { top: 21 * scale, right: 22 * scale }]}>
            {label}
          </Text>
          {lastDigits ? (
            <Text
              variant="P16Bold"
              style={[styles.print, styles.digits, print(17), { bottom: 18 * scale, left: 24 * scale }]}
            >
              {`•••• ${lastDigits}`}
            </Text>
          ) : null}
        </>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  face: { overflow: 'hidden' },
  print: { position: 'absolute', letterSpacing: 0.4, userSelect: 'none' },
  digits: { letterSpacing: 1.5 },
});
