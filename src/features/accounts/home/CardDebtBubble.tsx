/*
 * Draws the warning icon in the error colour on a fully opaque bubble; DebtButton falls back to it
 * when it gets no icon of its own.
 */
import TriangleAlertIcon from 'lucide-react-native/icons/triangle-alert';
import { Icon } from '@/ui/icons/Icon';
import { Bubble } from '@/ui/shapes/Bubble';
import { fwc } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

export const CardDebtBubble = () => {
  const { backgroundChampDefault, errorContent } = useTheme().colorThemeTokens;
  return (
    <Bubble sizeConstant={fwc(52)} opacity={1} color={backgroundChampDefault}>
      <Icon icon={TriangleAlertIcon} color={errorContent} />
    </Bubble>
  );
};
