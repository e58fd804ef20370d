import type { DepositAgreement, DepositProfile } from '@/banking/deposits/depositRecords';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { useChangeDeposit } from '@/features/deposits/useChangeDeposit';
import type { PlainTextKey } from '@/i18n/keys';

/** Changes a saver, and returns to its overview. For a `useBankAction` that reloads the deposits. */
export const useSaveChange = () => {
  const change = useChangeDeposit();
  const leaveFinished = useLeaveFinished();
  return async (saver: DepositProfile, changes: Partial<DepositAgreement>, successText: PlainTextKey) => {
    const outcome = await change(saver, changes, successText);
    const { depositId: agreementId } = saver.depositAgreement;
    const returnToOverview = () => rootNavigation.navigate('DigitalSaverOverview', { agreementId });
    if (outcome.ok) leaveFinished(returnToOverview, { keepsOrigin: true });
    return outcome;
  };
};
