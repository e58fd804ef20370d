// Puts a share button into the header of a transaction that the bank can put on paper.

import { useNavigation } from '@react-navigation/native';
import ShareIcon from 'lucide-react-native/icons/share-2';
import { useEffect } from 'react';
import { View } from 'react-native';
import { PaymentActions } from '@/banking/payments/paymentRecords';
import type { StatementTransaction } from '@/features/accounts/statement/statementRows';
import { useTranslation } from '@/i18n/useTranslation';
import { isSharingAvailable } from '@/platform/share';
import { IconButton } from '@/ui/buttons/IconButton';
import { ToastStyle } from '@/ui/feedback/Toast';
import { Icon } from '@/ui/icons/Icon';
import { ModalHeaderType } from '@/ui/modal/ModalHeader';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Circle } from '@/ui/shapes/Circle';
import { Sizing } from '@/ui/theme/sizing';
import { ShareModalContent } from './ShareModalContent';

/**
 * Adds the header button and holds what a press does: ask the device whether it can share, then
 * open either an error toast or the modal with the share choices.
 */
export const useUpdateStatementHeader = (payment: StatementTransaction) => {
  const navigation = useNavigation();
  const { showRegularModal, showToast } = useModalProvider();
  const { t } = useTranslation();
  // A payment without a list of actions counts as one that can't be shared.
  const canBeShared = payment.availableActions?.includes(PaymentActions.STAMPED_PAYMENT) ?? false;

  // The device is asked at each press, not when the screen opens.
  const share = async () => {
    // A failed check is treated like the answer "no", so the user gets the toast instead of a
    // press without effect.
    if (!(await isSharingAvailable().catch(() => false))) {
      showToast(t('statementView.share.sharingNotPossible'), ToastStyle.ERROR, { autoClose: false });
      return;
    }
    // Not awaited: the press handler is done once the modal has been requested, whatever the user
    // does in it later.
    void showRegularModal(
      ({ onClose }) => <ShareModalContent payment={payment} onClose={onClose} navigation={navigation} />,
      {
        title: t('statementView.share.title'),
        icon: (
          <Circle>
            <Icon icon={ShareIcon} size={18} />
          </Circle>
        ),
        type: ModalHeaderType.CUSTOM_ICON,
      },
    );
  };

  useEffect(() => {
    // Without the stamped payment action the header options are left untouched.
    if (!canBeShared) return;
    navigation.setOptions({
      headerRight: () => (
        <View style={{ marginRight: Sizing.spacer.base }}>
          <IconButton icon={ShareIcon} label={t('statementView.share.title')} onPress={share} />
        </View>
      ),
    });
  }, [canBeShared]);
};
