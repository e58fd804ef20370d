// The close button of a modal, sheet or banner.
import XIcon from 'lucide-react-native/icons/x';
import { Pressable, StyleSheet, View } from 'react-native';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Icon } from '@/ui/icons/Icon';
import { Colors } from '@/ui/theme/palette';
import { touchArea } from '@/ui/theme/touchArea';

interface Props {
  onClose?: () => void;
  automationId?: string;
  /** Renders the cross on a small round translucent pad. */
  withBackground?: boolean;
  width?: number;
  fill?: string;
}

const DEFAULT_WIDTH = 24;
const PAD = 4;

export const CloseButton = ({
  onClose,
  automationId = AutomationIds.closeBtn,
  withBackground = false,
  width,
  fill,
}: Props) => {
  const { t } = useTranslation();
  const size = width || DEFAULT_WIDTH;
  return (
    <Pressable
      role="button"
      aria-label={t('info.closeButton')}
      onPress={onClose}
      style={touchArea(withBackground ? size + 2 * PAD : size)}
      {...testID(automationId)}
    >
      <View style={withBackground && styles.pad}>
        <Icon icon={XIcon} size={size} color={fill} tone={withBackground ? 'black' : 'primary'} />
      </View>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  pad: { borderRadius: 30, padding: PAD, backgroundColor: Colors.secondary.buttonBackgroundWhite },
});
