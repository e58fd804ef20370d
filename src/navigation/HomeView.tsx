// The first screen of the home tab.
import { useApolloClient } from '@apollo/client/react';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { getHomeContent } from '../accounts/homeContent';
import { OverviewView, refetchAgreements } from '../accounts/OverviewView';
import { getState, useSelector } from '../core/store/store';
import { noop } from '../core/values';
import { useTranslation } from '../i18n/useTranslation';
import { useNetworkState } from '../platform/network';
import { clearProfileCache } from '../profiles/profileQueries';
import { EmptyView } from '../ui/EmptyView';
import { FullScreenLoader } from '../ui/FullScreenLoader';
import { ServiceOverlay } from '../ui/ServiceOverlay';
import type { HomeParams } from './routes';
import { TabFrame } from './TabFrame';
import { useHomeDuties } from './useHomeDuties';

/** The bank needs so long, in milliseconds, to know the new customer. */
const REFETCH_DELAY = 200;

/**
 * Chooses among three pictures by the state of the content: an overlay with a retry button while
 * loading offline, a loader while loading online, and otherwise the framed overview, also when
 * loading has failed.
 */
export const HomeView = ({ route }: NativeStackScreenProps<HomeParams, 'OverviewView'>) => {
  const client = useApolloClient();
  const content = useSelector(getHomeContent);
  // Only a plain false counts as offline. While the state of the network is not known, the user
  // sees the loader and not the message about a missing connection.
  const isOffline = useNetworkState().isConnected === false;
  const { t } = useTranslation();
  // The second argument is true once there is content to show, that is neither loading nor failed.
  // The call stands above the early returns because React needs the same hooks in the same order
  // at each render.
  useHomeDuties(route.params, content !== 'loading' && content !== 'failed');

  // Runs after the user has become a customer: the cached profile data is cleared first, and only
  // then are the agreements fetched again. Fetching them before that could bring back the old
  // answer.
  const onBecameClient = async () => {
    // Read from the store at the moment of the call and not at render, so the request goes out
    // with the profile that is current then.
    const { agreements, currentProfile } = getState().profile;
    const { customerNumber } = currentProfile;
    // The list of agreements may be empty, so its first entry is read with `?.` and an empty
    // string goes out in place of a missing name.
    const { data } = await clearProfileCache(client, customerNumber, agreements[0]?.username ?? '');
    // Nothing is fetched again unless the answer confirms that the cache was cleared. The timer
    // calls a function of another module and holds no state of this screen, so it may fire after
    // the screen has gone.
    if (data?.clearUserProfileDataCache) setTimeout(refetchAgreements, REFETCH_DELAY);
  };

  // Has to come before the plain loading check below. The other way round, an offline user would
  // get the loader, which has no button to try again.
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
  // Below this line the content can no longer be 'loading', so the overview does not have to deal
  // with that state.
  if (content === 'loading') return <FullScreenLoader />;
  // After a failure an empty view takes the place of the title, while the overview still gets
  // 'failed' and can show it. A rejected onBecameClient ends in noop: the screen stays as it is,
  // and no rejection is left unhandled.
  return (
    <TabFrame
      title={content === 'failed' ? <EmptyView /> : undefined}
      showAccountSelect
      automationId="home-screen"
    >
      <OverviewView content={content} onBecameClient={() => onBecameClient().catch(noop)} />
    </TabFrame>
  );
};
