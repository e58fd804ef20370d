// The application's root: sets up error reporting and renders the first screen as early as possible.

import { useEffect, useState } from 'react';
import { expoVersion } from '@/core/device/device';
import * as errorReports from '@/platform/errorReports';
import { manifest } from '@/platform/manifest';
import { FirstSafeArea } from '@/ui/layout/FirstSafeArea';
import { PhoneFrame } from '@/ui/layout/PhoneFrame';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { LoadingView } from './LoadingView';
import { OverdueScriptNotice } from './OverdueScriptNotice';
import { Application, getPrepared, prepare } from './startup/preparation';
import { WithFirstScreen } from './startup/WithFirstScreen';

/**
 * Starts error reporting while the module loads, then exports `Root` wrapped by the reporter.
 * `Root` keeps the result of the preparation in state and renders the application once there is
 * one; until then only the frame and the notice are there.
 */
const { android, extra, runtimeVersion } = manifest;

// Runs before the first render, so that errors in it can be reported. A missing or unreadable
// sample rate parses to NaN, which becomes 0; '0.2' stays 0.2.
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
  // With a result already at hand, the first render shows the application.
  const [prepared, setPrepared] = useState(getPrepared);

  useEffect(() => {
    prepare().then(setPrepared);
  }, []);

  // The notice stays outside the condition, so it can appear while the preparation is still
  // waiting.
  return (
    <PhoneFrame>
      {prepared && (
        <FirstSafeArea>
          <WithFirstScreen hasLongSession={prepared.hasLongSession}>
            <LazyBoundary fallback={<LoadingView />}>
              <Application />
            </LazyBoundary>
          </WithFirstScreen>
        </FirstSafeArea>
      )}
      <OverdueScriptNotice />
    </PhoneFrame>
  );
};

export const App = errorReports.wrap(Root);
