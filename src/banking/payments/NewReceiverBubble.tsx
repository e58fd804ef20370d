// The avatar of a recipient whom the user hasn't paid before.
import UserRoundIcon from 'lucide/dist/esm/icons/user-round.mjs';
import { Icon } from '@/ui/icons/Icon';
import { Bubble } from '@/ui/shapes/Bubble';
import { fwc } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

export const NewReceiverBubble = () => (
  <Bubble sizeConstant={fwc(73)} opacity={1} color={useTheme().colorThemeTokens.backgroundPrimaryBlue}>
    <Icon icon={UserRoundIcon} size={32} tone="white" />
  </Bubble>
);
