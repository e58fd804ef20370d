// The root of all screens: decides what the user sees, from the start of the application on.
import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { Suspense } from 'react';
import { useSelector } from '../core/store/store';
import { SettingsSheet } from '../settings/SettingsSheet';
import { setSettingsModalContent } from '../ui/headers/settingsSheet';
import { useTheme } from '../ui/theme';
import { Gallery } from './gallery';
import { LoadingView } from './LoadingView';
import { LoggedInNavigation } from './LoggedInStack';
import { AnonymousNavigation } from './LoggedOutStack';
import { WithSecurityScreen } from './PrivacyCover';
import { WithShortSessionEndDialog } from './SessionEndDialog';
import { useStartUp } from './startUp';
import { useLinkToOpen } from './useLinkToOpen';
import { usePendingRequest } from './usePendingRequest';
import { useShellChecks } from './useShellChecks';

// Runs once, when this module loads and before anything renders. The settings sheet's module is
// handed the component here instead of importing it.
setSettingsModalContent(SettingsSheet);

export const MainViewNavigation = () => {
  const isSignedIn = useSelector(({ authentication }) => authentication.authenticated);
  const isVersionKnown = useSelector(({ misc }) => misc.versionInfoReceived);
  const isStarting = useStartUp();
  // These hooks sit above the keyed container, so what they hold isn't lost when a sign-in or
  // sign-out remounts everything inside it.
  const pendingBioServiceData = usePendingRequest();
  const { link, onLinkOpened } = useLinkToOpen();
  const { colorThemeTokens } = useTheme();
  useShellChecks(isStarting, isSignedIn);

  // Both levels are spread because `colors` replaces the default object as a whole. Without the
  // inner spread, the colours that aren't named here would be missing.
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

  // The hooks are all called above this line, since React needs the same ones in the same order on
  // each render. Both conditions have to clear: a finished start without version information still
  // shows the loading view.
  if (isStarting || !isVersionKnown) return <LoadingView />;
  if (Gallery) {
    return (
      <Suspense fallback={<LoadingView />}>
        <Gallery />
      </Suspense>
    );
  }
  // The key changes with the sign-in state, so React discards the container with its navigation
  // state and builds a new one. The security screen is outside it and stays mounted.
  return (
    <WithSecurityScreen>
      {/* Nothing of one person's screens is left for the next. */}
      <NavigationContainer
        key={isSignedIn ? 'signed in' : 'signed out'}
        theme={theme}
        documentTitle={{ enabled: false }}
      >
        {isSignedIn ? (
          <WithShortSessionEndDialog>
            <LoggedInNavigation
              pendingBioServiceData={pendingBioServiceData}
              link={link}
              onLinkOpened={onLinkOpened}
            />
          </WithShortSessionEndDialog>
        ) : (
          <AnonymousNavigation pendingBioServiceData={pendingBioServiceData} />
        )}
      </NavigationContainer>
    </WithSecurityScreen>
  );
};
