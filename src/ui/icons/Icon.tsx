import type { ComponentType } from 'react';
import { useTheme } from '@/ui/theme/theme';
import { type Tone, tones } from '@/ui/theme/tones';

/** Browsers shrink an SVG in a row that is too narrow. */
const keepSize = { flexShrink: 0 };

/**
 * An icon of the set, imported from its own file so that it is bundled with the screen that shows it:
 * `import WalletIcon from 'lucide-react-native/icons/wallet'`.
 */
export type IconSource = ComponentType<{
  size: number;
  color: string;
  strokeWidth: number;
  'aria-hidden': boolean;
  style: typeof keepSize;
}>;

interface Props {
  icon: IconSource;
  size?: number;
  tone?: Tone;
  /** For a color that no tone has. */
  color?: string;
}

/** Decorative: the text beside it, or the label of the control around it, says what it means. */
export const Icon = ({ icon: Source, size = 24, tone = 'primary', color }: Props) => {
  const { colorThemeTokens } = useTheme();
  return (
    <Source
      aria-hidden
      size={size}
      color={color ?? colorThemeTokens[tones[tone]]}
      strokeWidth={1.75}
      style={keepSize}
    />
  );
};
