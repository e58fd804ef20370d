import { TabFrame } from '@/app/header/TabFrame';
import type { ScreenProps } from '@/banking/navigation/routes';
import { useSelector } from '@/core/store/store';
import { getHomeContent } from '@/features/accounts/home/homeContent';
import { OverviewView, refetchAgreements } from '@/features/accounts/home/OverviewView';
import { HomeOffers } from '@/features/marketing/routes';
import { clearProfileCache } from '@/features/profiles/profileQueries';
import { useTranslation } from '@/i18n/useTranslation';
import { useNetworkState } from '@/platform/network';
import { FullScreenLoader } from '@/ui/feedback/FullScreenLoader';
import { ServiceOverlay } from '@/ui/feedback/ServiceOverlay';
import { EmptyView } from '@/ui/layout/EmptyView';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { useHomeEffects } from './useHomeEffects';

/** The time that the bank needs to register a new customer, in milliseconds. */
const REFETCH_DELAY = 200;

export const HomeView = ({ route }: ScreenProps<'overviewTab'>) => {
  const content = useSelector(getHomeContent);
  const isOffline = useNetworkState().isConnected === false;
  const { t } = useTranslation();
  useHomeEffects(route.params, content !== 'loading' && content !== 'failed');

  const onBecameClient = async () => {
    const outcome = await clearProfileCache();
    if (outcome.ok) setTimeout(refetchAgreements, REFETCH_DELAY);
  };

  if (content === 'loading' && isOffline) {
    return (
      <ServiceOverlay
        title={t('service.noInternet.title')}
        details={t('service.noInternet.details')}
        buttonTitle={t('service.noInternet.tryAgain')}
        onRetry={refetchAgreements}
      />
    );
  }
  if (content === 'loading') return <FullScreenLoader />;
  return (
    <TabFrame
      title={content === 'failed' ? <EmptyView /> : undefined}
      showAccountSelect
      automationId="home-screen"
    >
      <OverviewView content={content} onBecameClient={onBecameClient} />
      {content === 'failed' ? null : (
        <LazyBoundary>
          <HomeOffers params={route.params} />
        </LazyBoundary>
      )}
    </TabFrame>
  );
};
