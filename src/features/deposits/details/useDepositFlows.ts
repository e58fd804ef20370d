import { useState } from 'react';
import { reloadDeposits, type useGetDepositProfile } from '@/banking/deposits/depositApi';
import { useBankAction } from '@/banking/requests/useBankAction';
import { type DepositChange, getChangeName } from '@/features/deposits/changeName';
import { useTranslation } from '@/i18n/useTranslation';

/** One lock for all that can be done with a deposit: each flow sends the agreement's current hash. */
export const useDepositFlows = ({ data, loading }: ReturnType<typeof useGetDepositProfile>) => {
  const [lastChange, setLastChange] = useState<DepositChange>();
  const { t } = useTranslation();
  const { run, isRunning } = useBankAction(
    (flow: () => Promise<unknown>, change?: DepositChange) => {
      setLastChange(change);
      return flow();
    },
    {
      name: (_, change?: DepositChange) => data && change && getChangeName(change, data.depositAgreement, t),
      reload: () => reloadDeposits(data?.depositAgreement.principalAccountNumber),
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
