// Every icon of the application: one hand, one line, one grid of 24 points.
import { Path, Svg } from '@/platform/svg';
import { useTheme } from '@/ui/theme/theme';
import { actions } from './actions';
import { money } from './money';
import { navigation } from './navigation';
import { people } from './people';
import { status } from './status';

export const icons = { ...navigation, ...actions, ...money, ...people, ...status } as const;

export type IconName = keyof typeof icons;

interface Props {
  name: IconName;
  size?: number;
  /** The colour of the lines. The text colour of the theme when absent. */
  color?: string;
}

/** A decoration: what it means is said by the text or the name of the control that holds it. */
export const Icon = ({ name, size = 24, color }: Props) => {
  const { colorThemeTokens } = useTheme();
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" aria-hidden>
      <Path
        d={icons[name]}
        stroke={color ?? colorThemeTokens.textIconPrimary}
        strokeWidth={1.75}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
};
