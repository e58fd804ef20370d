/*
 * Wraps `useAction` so that the body and the footer share one runner, and remembers which change
 * was started last.
 */
import { useState } from 'react';
import type { useGetDepositProfile } from '@/banking/deposits/depositQueries';
import { useAction } from '@/banking/requests/useAction';
import type { Bank } from '@/core/graphql/bank';
import { type DepositChange, getChangeName } from '@/features/deposits/changeName';
import { useTranslation } from '@/i18n/useTranslation';

/** One busy state for all that can be done with a deposit. */
export const useDepositFlows = ({ data, loading }: ReturnType<typeof useGetDepositProfile>) => {
  const [lastChange, setLastChange] = useState<DepositChange>();
  const { t } = useTranslation();
  const { run, isRunning } = useAction(
    (bank, flow: (bank: Bank) => Promise<unknown>, change?: DepositChange) => {
      // Set on each run, so a flow without a change name clears the previous one. It stays set
      // afterwards, which is why `isEnding` also checks `isRunning`.
      setLastChange(change);
      return flow(bank);
    },
    {
      // No name is given before the deposit has loaded or for a flow without a change.
      name: (_, change?: DepositChange) => data && change && getChangeName(change, data.depositAgreement, t),
    },
  );
  return {
    run,
    isRunning,
    isBusy: isRunning || loading,
    isEnding: isRunning && lastChange === 'termination',
  };
};

export type DepositFlows = ReturnType<typeof useDepositFlows>;
