// The close button of a modal, sheet or banner.
import XIcon from 'lucide/dist/esm/icons/x.mjs';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Pressable } from '@/ui/buttons/Pressable';
import { Icon } from '@/ui/icons/Icon';
import { touchArea } from '@/ui/theme/touchArea';

interface Props {
  /**
   * Without it the button is still drawn, but a press does nothing.
   */
  onClose?: () => void;
  automationId?: string;
}

/**
 * The icon and the touch area are built from the same size and have to change together.
 */
const SIZE = 24;

/**
 * Buttons that are given no id share the default one, so two on a screen need their own.
 */
export const CloseButton = ({ onClose, automationId = AutomationIds.closeBtn }: Props) => {
  const { t } = useTranslation();
  return (
    <Pressable
      role="button"
      aria-label={t('info.closeButton')}
      onPress={onClose}
      style={touchArea(SIZE)}
      {...testID(automationId)}
    >
      <Icon icon={XIcon} size={SIZE} />
    </Pressable>
  );
};
