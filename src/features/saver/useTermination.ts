/*
 * Ends a saver, then leads the user back to the deposits and confirms it with a toast. A failed
 * outcome is returned before either happens, so the user stays at the step and the caller can show
 * what went wrong.
 */
import { endDeposit } from '@/banking/deposits/depositActions';
import type { Termination } from '@/banking/deposits/depositInputs';
import type { DepositProfile } from '@/banking/deposits/depositRecords';
import { withFallback } from '@/banking/requests/unlessUnknown';
import type { Bank } from '@/core/graphql/bank';
import { useReturnToDeposits } from '@/features/deposits/useReturnToDeposits';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';

/** The last step of cancelling or closing a saver. For a `useAction`. */
export const useTermination = () => {
  const returnToDeposits = useReturnToDeposits();
  const { showToast } = useModalProvider();
  const { t } = useTranslation();
  return async (bank: Bank, saver: DepositProfile, termination: Termination) => {
    const outcome = await endDeposit(bank, saver, termination);
    if (!outcome.ok) return withFallback(outcome, 'digitalSaver.settings.digitalSaverTerminateFailed');
    returnToDeposits();
    // Not awaited: the caller gets the outcome without waiting for the toast's promise.
    void showToast(t('digitalSaver.settings.digitalSaverTerminated'), ToastStyle.SUCCESS);
    return outcome;
  };
};
