import { modifyDeposit } from '@/banking/deposits/depositApi';
import { type DepositAgreement, type DepositProfile, withAgreement } from '@/banking/deposits/depositRecords';
import type { PlainTextKey } from '@/i18n/keys';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';

/** Changes an agreement, and says so. Return its outcome from a `useBankAction` that reloads the deposits. */
export const useChangeDeposit = () => {
  const { showToast } = useModalProvider();
  const { t } = useTranslation();
  return async (deposit: DepositProfile, changes: Partial<DepositAgreement>, successText: PlainTextKey) => {
    const outcome = await modifyDeposit(withAgreement(deposit, changes));
    if (outcome.ok) void showToast(t(successText), ToastStyle.SUCCESS);
    return outcome;
  };
};
