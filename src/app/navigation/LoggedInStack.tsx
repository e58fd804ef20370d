// Every screen that a signed-in user can open.
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentType, useEffect } from 'react';
import { features } from '@/app/features';
import { useLink } from '@/app/links/useLink';
import { offerScreens } from '@/app/session/offerScreens';
import { PendingRequestView } from '@/app/session/pendingRequestView';
import { useSignInOffer } from '@/app/session/useSignInOffer';
import { TabNavigationView } from '@/app/tabs/BottomTabs';
import { UpdateView } from '@/app/updates/UpdateView';
import { isUpdateRequired } from '@/app/updates/updateGate';
import type { StackParams } from '@/banking/navigation/routes';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { useEmergencyBanner } from '@/features/auth/screens/EmergencyBanner';
import { ProfileLoaderContainer } from '@/features/profiles/ProfileLoader';
import { useSettingsSheetRequests } from '@/features/settings/sheets';
import { FullScreenLoader } from '@/ui/feedback/FullScreenLoader';
import { useOffer, usePendingRequestInFront, useRefetchOnLanguageChange } from './automaticScreens';
import { FeatureLoaders } from './FeatureLoaders';
import type { LoggedInParams } from './routes';
import { stackDefaults } from './stack';

export { prefetchScreens } from './prefetch';

// Each feature has checked its screens against their parameters; the merged list no longer tells them apart.
const featureScreens = features.flatMap(({ screens }) => Object.entries(screens)) as [
  keyof StackParams,
  ComponentType,
][];

/**
 * The parameters come from LoggedInParams, so a screen name that isn't declared there fails the
 * type check.
 */
const Stack = createNativeStackNavigator<LoggedInParams>();

/**
 * For screens that the application puts in front by itself: they appear without sliding in, and a
 * swipe can't dismiss them.
 */
const noTransition = { animation: 'none', gestureEnabled: false } as const;

interface Props {
  /** The request pending biometric confirmation, as JSON. */
  pendingBioServiceData?: string;
  /**
   * Undefined when no link waits. The owner keeps it until `onLinkOpened` is called.
   */
  link?: string;
  onLinkOpened: () => void;
}

/**
 * Chooses between two sets of screens. When an update is required, `Update` is the only one
 * registered; otherwise the tabs come first, followed by the temporary screens and those of the
 * features.
 */
const LoggedInScreens = ({ pendingBioServiceData, link, onLinkOpened }: Props) => {
  const appVersionInfo = useConfiguration('appVersionInfo');
  // The hooks below must run on every render, so while the application is closed they receive
  // undefined instead of being skipped. Otherwise they could navigate to screens that aren't
  // registered in that state.
  const isClosed = isUpdateRequired(appVersionInfo.daysRemainingUntilUpdate);
  const { offer, isOfferUndecided } = useSignInOffer();
  const { showEmergencyBannerIfNeeded } = useEmergencyBanner();

  // Has no dependency list, so it runs after every render of this component, not just the first.
  useEffect(showEmergencyBannerIfNeeded);
  // A link that arrives while the application is closed isn't reported as opened, so it remains
  // with its owner.
  useLink(isClosed ? undefined : link, onLinkOpened);
  // `isToCome` keeps the loader over the tabs, as an undecided offer does, so that home isn't
  // usable before the offer is in front.
  const { isToCome } = useOffer(isClosed ? undefined : offer);
  // Takes the same value that decides below whether the request's screen is registered, so the two
  // have to change together.
  usePendingRequestInFront(isClosed ? undefined : pendingBioServiceData);
  useRefetchOnLanguageChange();
  useSettingsSheetRequests();

  return (
    <Stack.Navigator {...stackDefaults} screenOptions={{ headerShown: false }}>
      {isClosed ? (
        <Stack.Screen name="Update" component={UpdateView} />
      ) : (
        <>
          <Stack.Screen name="Overview">
            {(props) => (
              <>
                <TabNavigationView {...props} />
                {isOfferUndecided || isToCome ? <FullScreenLoader /> : null}
              </>
            )}
          </Stack.Screen>
          {pendingBioServiceData ? (
            <Stack.Screen
              name="PendingBiometricServiceView"
              component={PendingRequestView}
              options={noTransition}
            />
          ) : null}
          {offer ? (
            <Stack.Screen name={offer} component={offerScreens[offer]} options={noTransition} />
          ) : null}
          {featureScreens.map(([name, component]) => (
            <Stack.Screen key={name} name={name} component={component} />
          ))}
        </>
      )}
    </Stack.Navigator>
  );
};

/**
 * The loaders are siblings of the navigator, not screens in it, so they stay mounted whichever
 * screen is in front. Both are inside ProfileLoaderContainer.
 */
export const LoggedInNavigation = (props: Props) => (
  <ProfileLoaderContainer>
    <LoggedInScreens {...props} />
    <FeatureLoaders />
  </ProfileLoaderContainer>
);
