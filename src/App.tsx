// The application's root: everything that every screen can reach, each part able to use those around it.
import { useEffect, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { AuthenticationProvider } from './auth/AuthenticationProvider';
import { BiometricAuthenticationProvider } from './auth/biometrics/BiometricAuthenticationProvider';
import { BiometricKeyRegistrationProvider } from './auth/biometrics/BiometricKeyRegistrationProvider';
import { ReAuthenticateProvider } from './auth/session/ReAuthenticateProvider';
import { WithSessionHandler } from './auth/session/WithSessionHandler';
import { ConfigurationProvider } from './core/ConfigurationProvider';
import { expoVersion, getDeviceId } from './core/device';
import { AuthenticatedApolloProvider } from './core/graphql/AuthenticatedApolloProvider';
import { log } from './core/values';
import { useSetLanguageFromStorage } from './i18n/languages';
import { FailureGuard } from './navigation/FailureGuard';
import { MainViewNavigation } from './navigation/MainViewNavigation';
import * as errorReports from './platform/errorReports';
import { loadFonts } from './platform/fonts';
import { manifest } from './platform/manifest';
import { startRootServices } from './rootServices';
import { GlobalErrorViewProvider } from './ui/errors/GlobalErrorViewProvider';
import { ModalProvider } from './ui/modal/ModalProvider';
import { PhoneFrame } from './ui/PhoneFrame';
import { CustomSafeAreaProvider } from './ui/safeArea';

const { android, extra, runtimeVersion } = manifest;

// Runs while the module loads, so reporting is set up before anything renders. A sample rate that
// can't be parsed gives NaN, which `|| 0` turns into no tracing; "0.2" would give 0.2.
errorReports.init({
  dsn: extra.sentryDsn,
  tracesSampleRate: Number.parseFloat(extra.sentryTracesSampleRate) || 0,
  environment: extra.sentryEnvironment,
  release: `${android.package}@${runtimeVersion}+${expoVersion}`,
  dist: expoVersion,
  ignoreErrors: ['Non-Error exception captured'],
});
errorReports.setExtra('expoVersion', expoVersion);

/** Without its typefaces the application draws in the phone's own. */
const prepare = async () => {
  // Both start at once, and the result waits for the slower, so the first screen doesn't appear
  // before its typefaces. A failure to load them goes to `log` and counts as done, whereas one of
  // getDeviceId would reject the whole.
  const [deviceId] = await Promise.all([getDeviceId(), loadFonts().catch(log)]);
  return deviceId;
};

/**
 * Until `prepare` resolves, only the frame and the guard are mounted. No provider below them ever
 * renders without a device id.
 */
const Root = () => {
  const [deviceId, setDeviceId] = useState<string>();
  // Called outside ConfigurationProvider, so this hook can't read that provider's context. The
  // provider gets the function as a prop instead.
  const { setLanguageFromStorage } = useSetLanguageFromStorage();

  // Starts after the first render, without waiting for the device id or the fonts. As the function
  // is passed directly, React would take a function it returns as the cleanup for unmounting.
  useEffect(startRootServices, []);
  useEffect(() => {
    prepare().then(setDeviceId);
  }, []);

  // The nesting is an order of dependence, as a component reads only the contexts around it. The
  // Apollo provider can use the authentication, and the re-authentication and biometric providers
  // can use both of these and the modals. ModalProvider in turn can't read what those inner ones
  // offer. Moving a part outwards takes from it every context it passes.
  return (
    <PhoneFrame>
      <FailureGuard>
        {deviceId && (
          <ConfigurationProvider restoreLanguage={setLanguageFromStorage}>
            <SafeAreaProvider>
              <CustomSafeAreaProvider>
                <GlobalErrorViewProvider>
                  <AuthenticationProvider>
                    <AuthenticatedApolloProvider id={deviceId}>
                      <ModalProvider wrapper={WithSessionHandler}>
                        <ReAuthenticateProvider>
                          <BiometricKeyRegistrationProvider>
                            <BiometricAuthenticationProvider>
                              <MainViewNavigation />
                            </BiometricAuthenticationProvider>
                          </BiometricKeyRegistrationProvider>
                        </ReAuthenticateProvider>
                      </ModalProvider>
                    </AuthenticatedApolloProvider>
                  </AuthenticationProvider>
                </GlobalErrorViewProvider>
              </CustomSafeAreaProvider>
            </SafeAreaProvider>
          </ConfigurationProvider>
        )}
      </FailureGuard>
    </PhoneFrame>
  );
};

/**
 * The module's statements run in order, so `init` has been called by the time the root is wrapped.
 */
export const App = errorReports.wrap(Root);
