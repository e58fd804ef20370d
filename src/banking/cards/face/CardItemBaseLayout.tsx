// A card's face at full size, with the blocked overlay on it and the donation programme's sticker under it.
import HeartIcon from 'lucide/dist/esm/icons/heart.mjs';
import LockIcon from 'lucide/dist/esm/icons/lock.mjs';
import { StyleSheet, View } from 'react-native';
import { testID } from '@/core/testID';
import { Icon } from '@/ui/icons/Icon';
import { MotionView } from '@/ui/motion/motion';
import { useTransition } from '@/ui/motion/useTransition';
import { Colors } from '@/ui/theme/palette';
import { SCREEN_WIDTH } from '@/ui/theme/sizing';
import { CardBaseImage, cardRadiusOf } from './CardBaseImage';

/** Leaves room for the neighbours in a carousel. */
export const CARD_WIDTH = Math.min(SCREEN_WIDTH - 80, 340);
/**
 * Adds 16 to the card's width: on a screen 390 wide the card takes 310 and its container 326.
 */
export const CARD_CONTAINER_WIDTH = CARD_WIDTH + 16;

interface Props {
  layoutId: string;
  cardDesign?: string | null;
  /**
   * Defaults to `CARD_WIDTH`. The corners of the sticker and the overlay are computed from it, so
   * they keep to the face at other widths.
   */
  width?: number;
  lastDigits?: string;
  blocked?: boolean;
  /** Closed, cancelled or expired. */
  isEnded?: boolean;
  /**
   * Puts the sticker under the face, unless the card has ended.
   */
  hasKilvaruActive?: boolean;
  /** A focused card slides aside and uncovers the sticker. */
  isFocused?: boolean;
}

/**
 * `cardDesign` and `lastDigits` aren't used here: they travel in `face` to `CardBaseImage`. A new
 * prop that isn't destructured would be passed on in the same way.
 */
export const CardItemBaseLayout = ({
  layoutId,
  width = CARD_WIDTH,
  blocked,
  isEnded,
  hasKilvaruActive,
  isFocused,
  ...face
}: Props) => {
  const sliding = useTransition(['transform'], 500);
  const corners = { borderRadius: cardRadiusOf(width) };
  // Without `isFocused`, as outside a carousel, the sticker stays covered.
  const isAside = hasKilvaruActive && isFocused;

  // The sticker comes before the face, so the face is painted over it. It is the sticker that
  // moves: 14 down, which leaves a strip at the bottom edge where the heart of size 10 sits. A
  // blocked card fades its sticker but keeps its own face opaque under the overlay, while an ended
  // one fades the face and loses its shadow.
  return (
    <View {...testID('card-base-image')}>
      {hasKilvaruActive && !isEnded ? (
        <MotionView
          style={[
            styles.sticker,
            corners,
            sliding,
            isAside ? styles.uncovered : styles.covered,
            blocked && styles.faded,
          ]}
        >
          <Icon icon={HeartIcon} size={10} tone="white" />
        </MotionView>
      ) : null}
      <View style={[corners, isEnded ? styles.faded : styles.shadow]}>
        <CardBaseImage id={layoutId} width={width} {...face} />
        {blocked ? (
          <View style={[styles.blocked, corners]}>
            <View style={styles.lock}>
              <Icon icon={LockIcon} size={26} tone="black" />
            </View>
          </View>
        ) : null}
      </View>
    </View>
  );
};

/**
 * The sticker and the overlay fill their parent absolutely, so neither adds to the height of the
 * card. The sticker is also narrowed to 0.9 in both positions, which keeps its sides behind the
 * face.
 */
const styles = StyleSheet.create({
  shadow: { boxShadow: '0 6px 14px rgba(14, 15, 12, 0.18)' },
  faded: { opacity: 0.5 },
  sticker: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: 2,
    backgroundColor: Colors.secondary.green,
  },
  covered: { transform: [{ translateY: 0 }, { scaleX: 0.9 }] },
  uncovered: { transform: [{ translateY: 14 }, { scaleX: 0.9 }] },
  blocked: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(14, 15, 12, 0.55)',
  },
  lock: { padding: 15, borderRadius: 28, backgroundColor: Colors.primary.white },
});
