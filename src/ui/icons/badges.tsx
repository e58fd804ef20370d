// The small marks on the upper right corner of a bubble.
import { Circle, Path, Svg } from '@/platform/svg';
import { useTheme } from '@/ui/theme/theme';

/**
 * The ring is drawn half outside the radius, so the badge reaches 8 + 1 = 9 from its centre and
 * just fills the box of 18. The dot of the exclamation mark is a line of length .01, which the
 * round caps turn into a spot 1.9 wide.
 */
export const ErrorBadge = () => {
  const { colorThemeTokens } = useTheme();
  return (
    <Svg width={18} height={18} viewBox="0 0 18 18" aria-hidden>
      <Circle
        cx={9}
        cy={9}
        r={8}
        fill={colorThemeTokens.errorContent}
        stroke={colorThemeTokens.backgroundWhiteDefault}
        strokeWidth={2}
      />
      <Path
        d="M9 5.25v4.25M9 12.5h.01"
        stroke={colorThemeTokens.textIconInverse}
        strokeWidth={1.9}
        strokeLinecap="round"
      />
    </Svg>
  );
};

const bigStar = 'M8 3.5c.6 3.5 2 4.9 5.5 5.5-3.5.6-4.9 2-5.5 5.5C7.4 11 6 9.6 2.5 9 6 8.4 7.4 7 8 3.5z';
/**
 * Both stars are subpaths of one string, so they can only share a fill.
 */
const smallStars =
  'M14.5 1c.3 1.8 1 2.5 2.8 2.8-1.8.3-2.5 1-2.8 2.8-.3-1.8-1-2.5-2.8-2.8 1.8-.3 2.5-1 2.8-2.8zM14 12.5c.25 1.4.8 1.95 2.2 2.2-1.4.25-1.95.8-2.2 2.2-.25-1.4-.8-1.95-2.2-2.2 1.4-.25 1.95-.8 2.2-2.2z';

/**
 * Drawn in a box of 18 but shown at 20, so each unit measures about 1.11.
 */
export const StarsBadge = () => {
  const { colorThemeTokens } = useTheme();
  return (
    <Svg width={20} height={20} viewBox="0 0 18 18" aria-hidden>
      <Path d={bigStar} fill={colorThemeTokens.warningContent} />
      <Path d={smallStars} fill={colorThemeTokens.backgroundFlamingo} />
    </Svg>
  );
};
