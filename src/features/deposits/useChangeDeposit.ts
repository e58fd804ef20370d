/*
 * Sends an edit of a deposit to the bank and shows the caller's success text as a toast if it is
 * accepted. The text travels in the same object as the edit and is split off before the request.
 */
import { changeDeposit, type DepositEdit } from '@/banking/deposits/depositActions';
import type { DepositProfile } from '@/banking/deposits/depositRecords';
import type { Bank } from '@/core/graphql/bank';
import type { PlainTextKey } from '@/i18n/keys';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';

export type DepositChange = DepositEdit & { successText: PlainTextKey };

/** Changes an agreement, and says so. Return its outcome from a `useAction`. */
export const useChangeDeposit = () => {
  const { showToast } = useModalProvider();
  const { t } = useTranslation();
  return async (bank: Bank, deposit: DepositProfile, { successText, ...change }: DepositChange) => {
    const outcome = await changeDeposit(bank, deposit, change);
    // Not awaited, so the caller gets the outcome without waiting for the toast.
    if (outcome.ok) void showToast(t(successText), ToastStyle.SUCCESS);
    return outcome;
  };
};
