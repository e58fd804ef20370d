// The root navigator: chooses between start-up, the signed-out screens and the signed-in ones.

import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect } from 'react';
import { Gallery } from '@/app/gallery';
import { LoadingView } from '@/app/LoadingView';
import { useLinkToOpen } from '@/app/links/useLinkToOpen';
import { WithSecurityScreen } from '@/app/session/PrivacyCover';
import { WithShortSessionEndDialog } from '@/app/session/SessionEndDialog';
import { usePendingRequest } from '@/app/session/usePendingRequest';
import { ServiceNotice } from '@/app/startup/ServiceNotice';
import { useStartUp } from '@/app/startup/startUp';
import { usePhoneBiometrics } from '@/app/startup/usePhoneBiometrics';
import { useShellChecks } from '@/app/startup/useShellChecks';
import { useSelector } from '@/core/store/store';
import { noop } from '@/core/values';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { useTheme } from '@/ui/theme/theme';
import { AnonymousNavigation } from './LoggedOutStack';
import { fetchLoggedInScreens, LoggedInNavigation } from './loggedInScreens';
import { useScreenChanges } from './useScreenChanges';

/** The signed-in screens are prefetched while the user is on the sign-in screen. */
const PREFETCH_DELAY = 300;

/**
 * Keeps what must outlive a change of navigator, above all the waiting link and the pending
 * request, and hands it to whichever stack is shown. Its hooks run during start-up as well, before
 * there is any navigator.
 */
export const MainViewNavigation = () => {
  const isSignedIn = useSelector(({ authentication }) => authentication.authenticated);
  const isVersionKnown = useSelector(({ misc }) => misc.versionInfoReceived);
  const isStarting = useStartUp();
  // Read during start-up, so that the stack's first render has the right screen.
  const biometrics = usePhoneBiometrics({ skip: isSignedIn });
  // Goes to both stacks, so a request that arrives while signed out is still there after sign-in.
  const pendingBioServiceData = usePendingRequest();
  // Held above NavigationContainer, whose key changes at sign-in. A link tapped while signed out
  // would be lost in the remount if it were kept further down.
  const { link, onLinkOpened } = useLinkToOpen();
  const { colorThemeTokens } = useTheme();
  const screenChanges = useScreenChanges();
  useShellChecks(isStarting, isSignedIn);

  // The delay of 300 ms counts from the end of start-up, and the timer is cleared on unmount. A
  // failed prefetch is ignored, because it is only a head start and nothing here waits for its
  // result.
  useEffect(() => {
    if (isStarting) return;
    const timer = setTimeout(() => fetchLoggedInScreens().catch(noop), PREFETCH_DELAY);
    return () => clearTimeout(timer);
  }, [isStarting]);

  // The defaults are spread first, at both levels, so that whatever isn't named here keeps its
  // standard value.
  const theme = {
    ...DefaultTheme,
    colors: {
      ...DefaultTheme.colors,
      primary: colorThemeTokens.textIconInteractive,
      background: colorThemeTokens.backgroundChampDefault,
      card: colorThemeTokens.backgroundChampDefault,
      text: colorThemeTokens.textIconPrimary,
      border: colorThemeTokens.borderFooterTop,
    },
  };

  // Only creates the elements; neither stack mounts until the return below places them in the
  // container. The signed-out stack gets no link, as links wait for a signed-in user.
  const content = isSignedIn ? (
    <WithShortSessionEndDialog>
      <LoggedInNavigation
        pendingBioServiceData={pendingBioServiceData}
        link={link}
        onLinkOpened={onLinkOpened}
      />
    </WithShortSessionEndDialog>
  ) : (
    <AnonymousNavigation biometrics={biometrics} pendingBioServiceData={pendingBioServiceData} />
  );

  // Has to come after the hooks, which run on every render. Both conditions must clear before a
  // stack mounts, so its first render already knows the version information and the start-up's
  // outcome.
  if (isStarting || !isVersionKnown) return <LoadingView />;
  return (
    <WithSecurityScreen>
      <ServiceNotice />
      <LazyBoundary fallback={<LoadingView />}>
        {Gallery ? (
          <Gallery />
        ) : (
          // Remounts, so that no navigation state passes from one user to the next.
          <NavigationContainer
            key={isSignedIn ? 'signed in' : 'signed out'}
            {...screenChanges}
            theme={theme}
            documentTitle={{ enabled: false }}
          >
            {content}
          </NavigationContainer>
        )}
      </LazyBoundary>
    </WithSecurityScreen>
  );
};
