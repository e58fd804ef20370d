// The bank's two-part wordmark.
import { StyleSheet, View } from 'react-native';
import { Path, Svg } from '@/platform/svg';
import { Colors } from '@/ui/theme/palette';
import { SCREEN_WIDTH, Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';

/**
 * The centre lines of a stroke 5 wide: y runs from 2.5 to 25.5, so half a stroke on either side
 * exactly fills the 28 units of the view box.
 */
export const brandMark =
  'M3 25.5V2.5h9.5a7 7 0 0 1 0 14H3M11 16.5l8 9M29 2.5V16a9.5 9.5 0 0 0 19 0V2.5M55 2.5l10.5 23 10.5-23M83 14a11.5 11.5 0 1 0 23 0a11.5 11.5 0 1 0-23 0';
const wordMark =
  'M1.5 15V1h4a4 4 0 0 1 0 8h-4M11 15l5-14 5 14M13 10.5h6M25 15V1l8.5 14V1M38 15V1M45.5 1 38 9.5M40.5 6.75l5.5 8.25';

/**
 * The row's unscaled width: 110, a gap of 8.4 and 47 make 165.4, rounded up.
 */
const WIDTH = 166;

/** Leaves room for a button on either side. */
const SCALE = Math.min((SCREEN_WIDTH - 2 * (Sizing.spacer.base + MIN_TOUCH_SIZE)) / WIDTH, 1);

interface Props {
  brandFill?: string;
  bankFill?: string;
}

/**
 * Both drawings and the gap shrink by the same `SCALE` while the view boxes stay fixed, so strokes
 * keep their proportions. The row carries the one label, and the drawings are hidden from screen
 * readers.
 */
export const Logo = ({ brandFill = Colors.primary.white, bankFill = Colors.primary.white }: Props) => (
  <View role="img" aria-label="Ruvo Pank" style={styles.row}>
    <Svg width={110 * SCALE} height={28 * SCALE} viewBox="0 0 110 28" fill="none" aria-hidden>
      <Path d={brandMark} stroke={brandFill} strokeWidth={5} strokeLinejoin="round" />
    </Svg>
    <Svg width={47 * SCALE} height={16 * SCALE} viewBox="0 0 47 16" fill="none" aria-hidden>
      <Path d={wordMark} stroke={bankFill} strokeWidth={2} strokeLinejoin="round" />
    </Svg>
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 8.4 * SCALE } });
