import { terminateDeposit } from '@/banking/deposits/depositApi';
import type { CancellationType, DepositProfile } from '@/banking/deposits/depositRecords';
import { withFallback } from '@/banking/requests/unlessUnknown';
import { useReturnToDeposits } from '@/features/deposits/useReturnToDeposits';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';

/** The last step of cancelling or closing a saver. For a `useBankAction` that reloads the deposits. */
export const useTermination = () => {
  const returnToDeposits = useReturnToDeposits();
  const { showToast } = useModalProvider();
  const { t } = useTranslation();
  return async (saver: DepositProfile, type: CancellationType) => {
    const outcome = await terminateDeposit(saver, type);
    if (!outcome.ok) return withFallback(outcome, 'digitalSaver.settings.digitalSaverTerminateFailed');
    returnToDeposits();
    void showToast(t('digitalSaver.settings.digitalSaverTerminated'), ToastStyle.SUCCESS);
    return outcome;
  };
};
