// All tests: the check, functions and screens, and the built application in Chromium and on a simulated Android.
import './withoutSettings.ts';
import { ensureChromium } from './chromium.ts';
import { must, run } from './run.ts';

/** Printed again at the end, as thousands of lines of other runs may follow a failure. */
const failures: string[] = [];

const options = {
  // Several runs at once can't all redraw the terminal, which they don't do on a build server.
  env: { CI: '1' },
  onFailure: (errors: string) => failures.push(errors),
};

/** Repeats a failed test, and names it if it then passes. */
const test = (projects: string[], workers: string, inBackground = false) =>
  run(
    'vitest',
    ['run', '--retry=2', ...projects.flatMap((project) => ['--project', project]), `--maxWorkers=${workers}`],
    { ...options, inBackground },
  );

type Bundle = 'web' | 'android' | 'development';

// Each further worker costs seconds to start, and the other tests use the processor anyway.
const build = (bundle: Bundle) => run('node', ['scripts/build.ts', bundle, '--max-workers=2'], options);

/** The tests of a bundle have its name, and start as soon as it is there. They mostly wait: for transitions, and phones. */
const testOnce = async (built: Promise<boolean>, bundle: Bundle) => {
  const [isBuilt] = await Promise.all([built, browser]);
  return isBuilt && test([bundle], '8');
};

// The builds and the check need them, and would write them at the same time.
await must('node', ['scripts/generate.ts']);

// Nearly all journeys wait for these two, so they don't wait for the check.
const browser = ensureChromium();
const web = build('web');
if (!(await run('node', ['scripts/check.ts']))) {
  // A build that goes on after the end would write into the folder of the next one.
  await web;
  process.exit(1);
}

const results = await Promise.all([
  testOnce(web, 'web'),
  testOnce(build('android'), 'android'),
  // Only one file waits for this bundle, and nearly all journeys for the first.
  testOnce(
    web.then(() => build('development')),
    'development',
  ),
  // These have a fake clock, so they can give way to the journeys, which run in real time. In the end, they
  // have the processor to themselves.
  test(['shared', 'unshared'], '100%', true),
]);
if (failures.length > 0) console.error(`\nWhat has failed:\n\n${failures.join('\n')}`);
process.exitCode = results.every(Boolean) ? 0 : 1;
