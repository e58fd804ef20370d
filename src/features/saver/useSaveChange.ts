import { modifyDeposit } from '@/banking/deposits/depositApi';
import type { DepositProfile } from '@/banking/deposits/depositRecords';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import type { PlainTextKey } from '@/i18n/keys';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';

/** Sends a changed saver, and returns to its overview. Return its outcome from a `useBankAction`. */
export const useSaveChange = () => {
  const { showToast } = useModalProvider();
  const { t } = useTranslation();
  return async (changed: DepositProfile, successText: PlainTextKey) => {
    const outcome = await modifyDeposit(changed);
    // After a lost response the caller's copy may be stale: the overview shows what the bank has.
    if (!outcome.ok && !outcome.error.isOutcomeUnknown) return outcome;
    rootNavigation.navigate('DigitalSaverOverview', { agreementId: changed.depositAgreement.depositId });
    if (outcome.ok) void showToast(t(successText), ToastStyle.SUCCESS);
    return outcome;
  };
};
