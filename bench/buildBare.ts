// Bundles the bare page with the same settings as the application.
import { bundling, shaking } from '../scripts/bundling.ts';
import { must } from '../scripts/run.ts';

await must('expo', ['export', '--platform', 'web', '--output-dir', '../../dist-bare'], {
  quiet: true,
  cwd: 'bench/bare',
  env: { ...bundling, ...shaking, EXPO_NO_TYPESCRIPT_SETUP: '1' },
});
