import { terminateDeposit } from '@/banking/deposits/depositApi';
import type { CancellationType, DepositProfile } from '@/banking/deposits/depositRecords';
import { failure } from '@/core/graphql/request';
import { returnToDeposits } from '@/features/deposits/depositNavigation';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';

/** The last step of cancelling or closing a saver. Return its outcome from a `useBankAction`. */
export const useTermination = () => {
  const { showToast } = useModalProvider();
  const { t } = useTranslation();
  return async (deposit: DepositProfile, type: CancellationType) => {
    const outcome = await terminateDeposit(deposit, type);
    if (!outcome.ok && outcome.error.isOutcomeUnknown) {
      // The saver may be closed all the same. The reloaded list tells.
      returnToDeposits();
      return outcome;
    }
    if (!outcome.ok)
      return failure(
        outcome.error.kind,
        outcome.error.message ?? 'digitalSaver.settings.digitalSaverTerminateFailed',
      );
    returnToDeposits();
    void showToast(t('digitalSaver.settings.digitalSaverTerminated'), ToastStyle.SUCCESS);
    return outcome;
  };
};
