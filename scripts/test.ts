// The long half of the tests: rules and screens, then the built application in Chromium and on a simulated Android.
import { ensureChromium } from './chromium.ts';
import { must, run } from './run.ts';

await ensureChromium();
const builds = Promise.all([
  run('node', ['scripts/build.ts', 'web']),
  run('node', ['scripts/build.ts', 'development']),
  run('node', ['scripts/build.ts', 'android']),
]);
const unit = await run('vitest', ['run', '--project', 'screens', '--project', 'rules', '--project', 'unit']);
if (!(await builds).every(Boolean) || !unit) process.exit(1);
// Journeys mostly wait for transitions and for the person's phone.
await must('vitest', ['run', '--project', 'journeys', '--project', 'android', '--maxWorkers=8']);
