// Puts a share button into the header of a transaction that the bank can put on paper.
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { View } from 'react-native';
import { useTranslation } from '../../i18n/useTranslation';
import { PaymentActions } from '../../payments/paymentRecords';
import { isSharingAvailable } from '../../platform/share';
import { Circle } from '../../ui/Circle';
import { IconButton } from '../../ui/IconButton';
import { Icon } from '../../ui/icons/Icon';
import { ModalHeaderType } from '../../ui/modal/ModalHeader';
import { useModalProvider } from '../../ui/modal/ModalProvider';
import { Sizing } from '../../ui/sizing';
import { ToastStyle } from '../../ui/Toast';
import { ShareModalContent } from './ShareModalContent';
import type { StatementTransaction } from './statementRows';

/**
 * Offers sharing only when the payment's available actions include `STAMPED_PAYMENT`: an effect
 * then sets the button as the screen's `headerRight`. A press runs `share`, which first asks
 * whether the device can share and then opens either an error toast or a modal with the payment
 * and the navigation object. The hook returns nothing, and needs a navigation context and the
 * modal provider around its caller.
 */
export const useUpdateStatementHeader = (payment: StatementTransaction) => {
  const navigation = useNavigation();
  const { showRegularModal, showToast } = useModalProvider();
  const { t } = useTranslation();
  // A payment without the list gives undefined here, which counts as not shareable.
  const canBeShared = payment.availableActions?.includes(PaymentActions.STAMPED_PAYMENT) ?? false;

  const share = async () => {
    // A check that fails counts as a no, so the customer still gets the toast instead of a press
    // that does nothing.
    if (!(await isSharingAvailable().catch(() => false))) {
      showToast(t('statementView.share.sharingNotPossible'), ToastStyle.ERROR, true, false);
      return;
    }
    void showRegularModal(
      ({ onClose }) => <ShareModalContent payment={payment} onClose={onClose} navigation={navigation} />,
      t('statementView.share.title'),
      <Circle>
        <Icon name="share" size={18} />
      </Circle>,
      true,
      ModalHeaderType.CUSTOM_ICON,
    );
  };

  // Options are set in an effect, since they update the navigator, which must not happen during
  // rendering.
  useEffect(() => {
    if (!canBeShared) return;
    navigation.setOptions({
      headerRight: () => (
        <View style={{ marginRight: Sizing.spacer.base }}>
          <IconButton name="share" label={t('statementView.share.title')} onPress={share} />
        </View>
      ),
    });
  }, [canBeShared]);
};
