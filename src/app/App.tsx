// The application's root: sets up error reporting and renders the first screen as early as possible.

import { useEffect, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { ConfigurationProvider } from '@/core/configuration/ConfigurationProvider';
import { expoVersion } from '@/core/device/device';
import { useSetLanguageFromStorage } from '@/i18n/languages';
import * as errorReports from '@/platform/errorReports';
import { manifest } from '@/platform/manifest';
import { PhoneFrame } from '@/ui/layout/PhoneFrame';
import { CustomSafeAreaProvider, firstMetrics } from '@/ui/layout/safeArea';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { LoadingView } from './LoadingView';
import { OverdueScriptNotice } from './OverdueScriptNotice';
import { Application, getPreparedId, prepare } from './startup/preparation';
import { WithIntro } from './startup/WithIntro';

const { android, extra, runtimeVersion } = manifest;

errorReports.init({
  dsn: extra.sentryDsn,
  tracesSampleRate: Number.parseFloat(extra.sentryTracesSampleRate) || 0,
  environment: extra.sentryEnvironment,
  release: `${android.package}@${runtimeVersion}+${expoVersion}`,
  dist: expoVersion,
  ignoreErrors: ['Non-Error exception captured'],
});
errorReports.setExtra('expoVersion', expoVersion);

const Root = () => {
  const [deviceId, setDeviceId] = useState(getPreparedId);
  const { setLanguageFromStorage } = useSetLanguageFromStorage();

  useEffect(() => {
    prepare().then(setDeviceId);
  }, []);

  return (
    <PhoneFrame>
      <ConfigurationProvider restoreLanguage={setLanguageFromStorage}>
        {deviceId && (
          <SafeAreaProvider initialMetrics={firstMetrics}>
            <CustomSafeAreaProvider>
              <WithIntro>
                <LazyBoundary fallback={<LoadingView />}>
                  <Application deviceId={deviceId} />
                </LazyBoundary>
              </WithIntro>
            </CustomSafeAreaProvider>
          </SafeAreaProvider>
        )}
      </ConfigurationProvider>
      <OverdueScriptNotice />
    </PhoneFrame>
  );
};

export const App = errorReports.wrap(Root);
