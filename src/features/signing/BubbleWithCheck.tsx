// The small bubble that says with one drawing how something ended, or what it is about.
import type { ReactNode } from 'react';
import { Path, Svg } from '@/platform/svg';
import { Icon as Drawing } from '@/ui/icons/Icon';
import { circle, dot } from '@/ui/icons/pen';
import { Bubble } from '@/ui/shapes/Bubble';
import { type ColorTokens, useTheme } from '@/ui/theme/theme';

export const Icon = { HAPPY_FACE: 'happy_face', SAD_FACE: 'sad_face', INFO: 'info' } as const;
export type Icon = (typeof Icon)[keyof typeof Icon];

const head = `${circle(12, 12, 8.75)}${dot(9, 10)}${dot(15, 10)}`;
const smile = 'M8.25 14.25c1.9 2.35 5.6 2.35 7.5 0';
const frown = 'M8.25 16.25c1.9-2.35 5.6-2.35 7.5 0';

const Face = ({ mouth, color }: { mouth: string; color: string }) => (
  <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" aria-hidden>
    <Path d={head + mouth} stroke={color} strokeWidth={1.75} strokeLinecap="round" />
  </Svg>
);

interface Props {
  danger?: boolean;
  /** One of the named drawings, or one of the caller's own. A check mark when absent. */
  icon?: ReactNode;
  color?: string;
}

const chooseDrawing = ({ danger, icon }: Props, tokens: ColorTokens): ReactNode => {
  if (icon === Icon.HAPPY_FACE) return <Face mouth={smile} color={tokens.successContent} />;
  if (icon === Icon.SAD_FACE) return <Face mouth={frown} color={tokens.errorContent} />;
  if (icon === Icon.INFO || (danger && !icon)) return <Drawing name="info" color={tokens.infoContent} />;
  return icon ?? <Drawing name="check" />;
};

export const BubbleWithCheck = (props: Props) => {
  const { colorThemeTokens } = useTheme();
  return (
    <Bubble sizeConstant={0.13} opacity={1} color={props.color ?? colorThemeTokens.backgroundChampDefault}>
      {chooseDrawing(props, colorThemeTokens)}
    </Bubble>
  );
};
