// Prefetches the screens that are one tap away from home, after home's own requests.
import { useEffect } from 'react';
import { useProfileLoadedSelector } from '@/core/store/selectors';
import { AccountStatementView } from '@/features/accounts/routes';
import { cardsTab } from '@/features/cards/routes';
import { savingTab } from '@/features/deposits/routes';
import { loansTab } from '@/features/lending/routes';
import { paymentsTab } from '@/features/payments/routes';

const DELAY = 500;

const screens = [
  AccountStatementView,
  paymentsTab.screen,
  cardsTab.screen,
  loansTab.screen,
  savingTab.screen,
];

export const usePrefetch = () => {
  const isProfileLoaded = useProfileLoadedSelector();
  useEffect(() => {
    if (!isProfileLoaded) return;
    const timer = setTimeout(async () => {
      // One at a time, so that a request made by a tap doesn't queue behind all of them.
      for (const screen of screens) await screen.prefetch();
    }, DELAY);
    return () => clearTimeout(timer);
  }, [isProfileLoaded]);
};
