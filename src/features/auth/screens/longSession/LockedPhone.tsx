// A drawing of a phone behind its screen lock.
import { Path, Svg } from '@/platform/svg';
import { box, circle } from '@/ui/icons/pen';
import { fh, fw } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

/**
 * The smaller of the two scaled sizes, so the square drawing fits a short screen as well as a
 * narrow one.
 */
const SIZE = Math.min(fw(150), fh(150));

/**
 * The short line near the bottom runs from 54 to 66, centred on 60, the middle of the 120-point
 * grid.
 */
const phone = `${box(34, 10, 52, 100, 11)}M54 99h12`;
const padlock = box(46, 50, 28, 23, 5);
/**
 * The arch starts at 50, the height given for the padlock's top, and spans 51.5 to 68.5, again
 * centred on 60. The second stroke is the keyhole.
 */
const shackle = 'M51.5 50v-7a8.5 8.5 0 0 1 17 0v7M60 59.5v5';
const ornaments = `${circle(17, 40, 3.5)}M101 24v8M97 28h8M98 88l4 4 4-4`;

export const LockedPhone = () => {
  const { colorThemeTokens } = useTheme();
  const { backgroundLightBlue, textIconInteractive, backgroundFlamingo } = colorThemeTokens;
  // Has to be spread before the fill of the phone and the padlock, as the later prop wins; the
  // other two paths keep none and stay bare lines.
  const stroke = { fill: 'none', strokeWidth: 3, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
  return (
    <Svg width={SIZE} height={SIZE} viewBox="0 0 120 120" aria-hidden>
      <Path d={phone} {...stroke} stroke={textIconInteractive} fill={backgroundLightBlue} />
      <Path d={padlock} {...stroke} stroke={textIconInteractive} fill={backgroundLightBlue} />
      <Path d={shackle} {...stroke} stroke={textIconInteractive} />
      <Path d={ornaments} {...stroke} stroke={backgroundFlamingo} />
    </Svg>
  );
};
