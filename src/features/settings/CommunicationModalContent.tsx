// The messages between the customer and the bank, which this version of the application doesn't have yet.
import XIcon from 'lucide-react-native/icons/x';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { ServiceNotAvailableView } from '@/ui/feedback/ServiceNotAvailableView';
import { HeaderIconButton, HeaderRow } from '@/ui/headers/HeaderRow';
import { Icon } from '@/ui/icons/Icon';
import { globalStyles } from '@/ui/theme/palette';

/**
 * Puts a close button above the general notice that a service isn't available. It keeps no state
 * and doesn't take itself away: a press only calls onClose, so whoever shows this content has to
 * remove it there.
 */
export const CommunicationModalContent = ({ onClose }: { onClose: () => void }) => {
  const { t } = useTranslation();
  return (
    <View style={globalStyles.flex}>
      <HeaderRow
        style={globalStyles.horizontalSpacing}
        leftContent={
          <HeaderIconButton label={t('info.closeButton')} onPress={onClose}>
            <Icon icon={XIcon} />
          </HeaderIconButton>
        }
      />
      <ServiceNotAvailableView />
    </View>
  );
};
