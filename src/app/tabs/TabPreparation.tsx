import { startTransition, useEffect } from 'react';
import { prefetchScreens } from '@/app/navigation/prefetch';
import { useCustomerNumberSelector } from '@/core/store/selectors';
import { getState } from '@/core/store/store';
import { log } from '@/core/values';
import { whenIdle } from '@/platform/idle';
import { canShowAccounts, type Tab } from './tabRules';

const tabs: readonly Tab[] = ['paymentsTab', 'cardsTab', 'loans', 'moreTab'];

interface Props {
  onPrepare: (tabs: readonly string[]) => void;
}

/** Chooses the tabs to render before they are opened: for each customer anew, one more whenever the phone is idle. */
export const TabPreparation = ({ onPrepare }: Props) => {
  const customerNumber = useCustomerNumberSelector();

  useEffect(() => {
    if (!customerNumber) return;
    let isCurrent = true;
    const prepare = async () => {
      // Home has just begun to render.
      await whenIdle();
      await prefetchScreens();
      for (const index of tabs.keys()) {
        await whenIdle();
        if (!isCurrent || !canShowAccounts(getState().profile)) return;
        startTransition(() => onPrepare(tabs.slice(0, index + 1)));
      }
    };
    prepare().catch(log);
    return () => {
      isCurrent = false;
      onPrepare([]);
    };
  }, [customerNumber, onPrepare]);

  return null;
};
