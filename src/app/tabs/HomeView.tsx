import { useState } from 'react';
import { TabFrame } from '@/app/header/TabFrame';
import { announceAccount } from '@/banking/accounts/announceAccount';
import type { ScreenProps } from '@/banking/navigation/routes';
import { useIsOverdue } from '@/core/graphql/useIsOverdue';
import { setAgreementsLoading } from '@/core/store/profile';
import { dispatch, useSelector } from '@/core/store/store';
import { getHomeContent } from '@/features/accounts/home/homeContent';
import { OverviewView, refetchAgreements } from '@/features/accounts/home/OverviewView';
import { HomeOffers } from '@/features/marketing/routes';
import { BankUnavailable } from '@/features/profiles/BankUnavailable';
import { clearProfileCache } from '@/features/profiles/profileQueries';
import { useNetworkState } from '@/platform/network';
import { FullScreenLoader } from '@/ui/feedback/FullScreenLoader';
import { useOnReconnect } from '@/ui/feedback/useOnReconnect';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { useHomeEffects } from './useHomeEffects';

/** The time that the bank needs to register a new customer, in milliseconds. */
const REFETCH_DELAY = 200;

/** Stands in for home until the profiles have loaded. The request goes on behind the notice. */
const HomeLoader = ({ hasFailed }: { hasFailed: boolean }) => {
  // Only a definite false counts as offline. While the state is unknown, the loader stays.
  const isOffline = useNetworkState().isConnected === false;
  const [attempt, setAttempt] = useState(0);
  // The wait is timed only while the request has not failed. The attempt number changes with each
  // retry, which tells the hook that a new wait has begun.
  const isOverdue = useIsOverdue(!hasFailed, attempt);

  const retry = () => {
    setAttempt(attempt + 1);
    refetchAgreements();
  };
  useOnReconnect(retry);

  // The loader shows only if none of the three reasons for the notice holds. Being offline brings
  // the notice at once, without waiting for the request to be overdue.
  if (!hasFailed && !isOverdue && !isOffline) return <FullScreenLoader />;
  return <BankUnavailable isOffline={isOffline} onRetry={retry} />;
};

export const HomeView = ({ route }: ScreenProps<'overviewTab'>) => {
  const content = useSelector(getHomeContent);
  const isReady = content !== 'loading' && content !== 'failed';
  // Called before the early return below, because React needs the same hooks in the same order on
  // every render. The flag tells it whether home has content yet.
  useHomeEffects(route.params, isReady);

  const onBecameClient = async () => {
    // Marked as loading first, so that the invitation to become a client does not stay while the
    // cache is being cleared. The refetch has to follow the clearing, or it could bring back the
    // old profile.
    dispatch(setAgreementsLoading(true));
    await clearProfileCache();
    setTimeout(refetchAgreements, REFETCH_DELAY);
  };

  if (!isReady) return <HomeLoader hasFailed={content === 'failed'} />;
  return (
    <TabFrame onAccountSelect={announceAccount} automationId="home-screen">
      <OverviewView content={content} onBecameClient={onBecameClient} />
      <LazyBoundary>
        <HomeOffers params={route.params} />
      </LazyBoundary>
    </TabFrame>
  );
};
