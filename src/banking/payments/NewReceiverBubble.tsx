// Stands for a recipient whom the user hasn't paid before.

import UserRoundIcon from 'lucide-react-native/icons/user-round';
import { Icon } from '@/ui/icons/Icon';
import { Bubble } from '@/ui/shapes/Bubble';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  /** The side of the bubble's box as a share of the screen's width. */
  sizeConstant: number;
  size?: 'small' | 'large';
  withDarkColor?: boolean;
}

export const NewReceiverBubble = ({ sizeConstant, size = 'large', withDarkColor = false }: Props) => {
  const { backgroundChampDefault, backgroundPrimaryBlue, textIconInverse, textIconPrimary } =
    useTheme().colorThemeTokens;
  return (
    <Bubble
      sizeConstant={sizeConstant}
      opacity={1}
      color={withDarkColor ? backgroundPrimaryBlue : backgroundChampDefault}
    >
      <Icon
        icon={UserRoundIcon}
        size={size === 'small' ? 20 : 32}
        color={withDarkColor ? textIconInverse : textIconPrimary}
      />
    </Bubble>
  );
};
