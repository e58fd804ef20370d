import { createElement } from 'react';
import { Svg, shapes } from '@/platform/svg';
import { useTheme } from '@/ui/theme/theme';
import { type Tone, tones } from '@/ui/theme/tones';

/** Browsers shrink an SVG in a row that is too narrow. */
const keepSize = { flexShrink: 0 };

/**
 * The shapes of a drawing, 24 by 24 in size. One of the set is imported from its own file so that it is bundled with the
 * screen that shows it: `import WalletIcon from 'lucide/dist/esm/icons/wallet.mjs'`.
 */
export type IconSource = readonly (readonly [
  shape: keyof typeof shapes,
  attributes: Readonly<Record<string, string | number>>,
])[];

interface Props {
  icon: IconSource;
  size?: number;
  tone?: Tone;
  /** For a color that no tone has. */
  color?: string;
}

/** Decorative: the text beside it, or the label of the control around it, says what it means. */
export const Icon = ({ icon, size = 24, tone = 'primary', color }: Props) => {
  const { colorThemeTokens } = useTheme();
  return (
    <Svg
      aria-hidden
      width={size}
      height={size}
      viewBox="0 0 24 24"
      fill="none"
      stroke={color ?? colorThemeTokens[tones[tone]]}
      strokeWidth={1.75}
      strokeLinecap="round"
      strokeLinejoin="round"
      style={keepSize}
    >
      {icon.map(([shape, attributes], index) =>
        createElement<object>(shapes[shape], { key: index, ...attributes }),
      )}
    </Svg>
  );
};
