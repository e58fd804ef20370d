import { useState } from 'react';
import { reloadDeposits, type useGetDepositProfile } from '@/banking/deposits/depositApi';
import { useBankAction } from '@/banking/requests/useBankAction';

type Flow = 'terminate' | 'end' | 'other';

/** One lock for all that can be done with a deposit: each flow sends the agreement's current hash. */
export const useDepositFlows = ({ data, loading }: ReturnType<typeof useGetDepositProfile>) => {
  const [lastFlow, setLastFlow] = useState<Flow>();
  const { run, isRunning } = useBankAction(
    (flow: () => Promise<unknown>, name: Flow = 'other') => {
      setLastFlow(name);
      return flow();
    },
    { reload: () => reloadDeposits(data?.depositAgreement.principalAccountNumber) },
  );
  return { run, isBusy: isRunning || loading, running: isRunning ? lastFlow : undefined };
};

export type DepositFlows = ReturnType<typeof useDepositFlows>;
