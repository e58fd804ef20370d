// The long half of the tests: rules and screens, then journeys in Chromium against the built application.
import { ensureChromium } from './chromium.ts';
import { must, run } from './run.ts';

const chromium = await ensureChromium();
const builds = Promise.all([
  run('node', ['scripts/build.ts', 'web']),
  run('node', ['scripts/build.ts', 'development']),
]);
const unit = await run('vitest', ['run', '--project', 'unit']);
if (!(await builds).every(Boolean) || !unit) process.exit(1);
await must('vitest', ['run', '--project', 'journeys'], { env: { CHROMIUM: chromium } });
