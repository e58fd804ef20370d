/*
 * Builds an async function that sends a change of a saver to the bank and, once that has
 * succeeded, leaves the flow for the saver's overview. The outcome is returned either way, so a
 * failure moves nobody and is left to the caller.
 */
import type { DepositProfile } from '@/banking/deposits/depositRecords';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import type { Bank } from '@/core/graphql/bank';
import { type DepositChange, useChangeDeposit } from '@/features/deposits/useChangeDeposit';

/** Changes a saver, and returns to its overview. For a `useAction`. */
export const useSaveChange = () => {
  const changeDeposit = useChangeDeposit();
  const leaveFinished = useLeaveFinished();
  return async (bank: Bank, saver: DepositProfile, change: DepositChange) => {
    const outcome = await changeDeposit(bank, saver, change);
    // The overview's route takes the saver's depositId under the name agreementId.
    const { depositId: agreementId } = saver.depositAgreement;
    const returnToOverview = () => rootNavigation.navigate('DigitalSaverOverview', { agreementId });
    if (outcome.ok) leaveFinished(returnToOverview, { keepsOrigin: true });
    return outcome;
  };
};
