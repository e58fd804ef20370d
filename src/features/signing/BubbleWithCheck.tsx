// The small bubble that says with one drawing how something ended, or what it is about.
import CheckIcon from 'lucide-react-native/icons/check';
import FrownIcon from 'lucide-react-native/icons/face-slightly-frowning';
import SmileIcon from 'lucide-react-native/icons/face-slightly-smiling';
import InfoIcon from 'lucide-react-native/icons/info';
import type { ReactNode } from 'react';
import { Icon as Drawing } from '@/ui/icons/Icon';
import { Bubble } from '@/ui/shapes/Bubble';
import { type ColorTokens, useTheme } from '@/ui/theme/theme';

export const Icon = { HAPPY_FACE: 'happy_face', SAD_FACE: 'sad_face', INFO: 'info' } as const;
export type Icon = (typeof Icon)[keyof typeof Icon];

interface Props {
  danger?: boolean;
  /** One of the named drawings, or one of the caller's own. A check mark when absent. */
  icon?: ReactNode;
  color?: string;
}

const chooseDrawing = ({ danger, icon }: Props, tokens: ColorTokens): ReactNode => {
  if (icon === Icon.HAPPY_FACE) return <Drawing icon={SmileIcon} color={tokens.successContent} />;
  if (icon === Icon.SAD_FACE) return <Drawing icon={FrownIcon} color={tokens.errorContent} />;
  if (icon === Icon.INFO || (danger && !icon)) return <Drawing icon={InfoIcon} color={tokens.infoContent} />;
  return icon ?? <Drawing icon={CheckIcon} />;
};

export const BubbleWithCheck = (props: Props) => {
  const { colorThemeTokens } = useTheme();
  return (
    <Bubble sizeConstant={0.13} opacity={1} color={props.color ?? colorThemeTokens.backgroundChampDefault}>
      {chooseDrawing(props, colorThemeTokens)}
    </Bubble>
  );
};
