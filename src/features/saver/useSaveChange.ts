import type { DepositAgreement, DepositProfile } from '@/banking/deposits/depositRecords';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { useChangeDeposit } from '@/features/deposits/useChangeDeposit';
import type { PlainTextKey } from '@/i18n/keys';

/** Changes a saver, and returns to its overview. For a `useBankAction` that reloads the deposits. */
export const useSaveChange = () => {
  const change = useChangeDeposit();
  return async (saver: DepositProfile, changes: Partial<DepositAgreement>, successText: PlainTextKey) => {
    const outcome = await change(saver, changes, successText);
    if (outcome.ok)
      rootNavigation.navigate('DigitalSaverOverview', { agreementId: saver.depositAgreement.depositId });
    return outcome;
  };
};
