/*
 * Draws a warning icon in the theme's error colour on a bubble. It checks no balance itself:
 * whoever renders it decides that there is a debt.
 */
import { Bubble } from '../ui/Bubble';
import { Icon } from '../ui/icons/Icon';
import { fwc } from '../ui/sizing';
import { useTheme } from '../ui/theme';

/** Warns of a debt. */
export const CardDebtBubble = () => {
  const { backgroundChampDefault, errorContent } = useTheme().colorThemeTokens;
  return (
    <Bubble sizeConstant={fwc(52)} opacity={1} color={backgroundChampDefault}>
      <Icon name="warning" color={errorContent} />
    </Bubble>
  );
};
