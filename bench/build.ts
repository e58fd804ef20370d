// Builds the application, and beside it the bare page with the same settings.
import { bundling, shaking } from '../scripts/bundling.ts';
import { must } from '../scripts/run.ts';
import { launchBrowser } from './browser.ts';

// A browser that can't be measured is refused before the build.
await (await launchBrowser()).close();

await Promise.all([
  must('node', ['scripts/build.ts', 'web']),
  must('expo', ['export', '--platform', 'web', '--output-dir', '../../dist-bare'], {
    quiet: true,
    cwd: 'bench/bare',
    env: { ...bundling, ...shaking, EXPO_NO_TYPESCRIPT_SETUP: '1' },
  }),
]);
