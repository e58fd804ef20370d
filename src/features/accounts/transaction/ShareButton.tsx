// The header's button for sharing a transaction that the bank can issue a document for.

import { useNavigation } from '@react-navigation/native';
import ShareIcon from 'lucide/dist/esm/icons/share-2.mjs';
import { PaymentActions } from '@/banking/payments/paymentRecords';
import type { StatementTransaction } from '@/features/accounts/statement/statementRows';
import { useTranslation } from '@/i18n/useTranslation';
import { isSharingAvailable } from '@/platform/share';
import { IconButton } from '@/ui/buttons/IconButton';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { ShareModalContent } from './ShareModalContent';

/**
 * Renders nothing unless the bank lists STAMPED_PAYMENT among the payment's actions; a missing
 * list counts as not shareable. That one action decides about the dialog as a whole, the plain PDF
 * included.
 */
export const ShareButton = ({ payment }: { payment: StatementTransaction }) => {
  const navigation = useNavigation();
  const { showDialog, showToast } = useModalProvider();
  const { t } = useTranslation();
  const canBeShared = payment.availableActions?.includes(PaymentActions.STAMPED_PAYMENT) ?? false;

  const share = async () => {
    // A check that fails counts as "not available", so the customer gets the message and the press
    // doesn't end in an unhandled rejection.
    if (!(await isSharingAvailable().catch(() => false))) {
      showToast(t('statementView.share.sharingNotPossible'), ToastStyle.ERROR, { autoClose: false });
      return;
    }
    // The content gets navigation as a prop because it may have to leave for another screen after
    // closing itself.
    void showDialog(
      ({ onClose }) => <ShareModalContent payment={payment} onClose={onClose} navigation={navigation} />,
      {
        title: t('statementView.share.title'),
        icon: ShareIcon,
      },
    );
  };

  // This return has to stay below the hooks, which React needs to be called in the same order on
  // every render.
  if (!canBeShared) return null;
  return <IconButton icon={ShareIcon} label={t('statementView.share.title')} onPress={share} />;
};
