// The long half of the tests: rules and screens, and the built application in Chromium and on a simulated Android.
import { ensureChromium } from './chromium.ts';
import { run } from './run.ts';

const test = (projects: string[], options: string[] = []) =>
  // Two runs at once can't both redraw the terminal, which they don't do on a build server.
  run('vitest', ['run', ...projects.flatMap((project) => ['--project', project]), ...options], {
    env: { CI: '1' },
  });

const testBuilds = async () => {
  const targets = ['web', 'development', 'android'];
  // Each further worker costs seconds to start, and the other tests use the processor anyway.
  const build = (target: string) => run('node', ['scripts/build.ts', target, '--max-workers=2']);
  const builds = await Promise.all(targets.map(build));
  return builds.every(Boolean) && test(['journeys', 'android'], ['--maxWorkers=8']);
};

await ensureChromium();
// Journeys mostly wait, for transitions and for the person's phone, so the other tests fill the processor meanwhile.
const results = await Promise.all([testBuilds(), test(['screens', 'rules', 'unit'])]);
process.exit(results.every(Boolean) ? 0 : 1);
