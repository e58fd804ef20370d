// Bundles the application: `web` for browsers, `development` with the screens only developers see, `android`.
// Further arguments go to `expo export`. A bundle whose inputs haven't changed stays as it is.
import { existsSync, globSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { bundling, shaking } from './bundling.ts';
import { hashInputs } from './inputs.ts';
import { showProgress } from './progress.ts';
import { must } from './run.ts';

const folders = { web: 'dist', development: 'dist-development', android: 'dist-android' };

const isTarget = (name: string): name is keyof typeof folders => name in folders;

const [target = 'web', ...furtherOptions] = process.argv.slice(2);
if (!isTarget(target))
  throw new Error(`Unknown target "${target}": one of ${Object.keys(folders).join(', ')}`);
const folder = folders[target];

/** Kept in the folder itself, so that it never speaks for another bundle. */
const stamp = `${folder}/.inputs`;
const hash = () =>
  hashInputs([target, furtherOptions.filter((option) => !option.startsWith('--max-workers'))]);
const inputs = hash();
if (existsSync(stamp) && readFileSync(stamp, 'utf8') === inputs) {
  console.log(`${folder}/ is up to date`);
  process.exit();
}
rmSync(stamp, { force: true });

const progress = showProgress(`Building the application (${target})`);
const options = {
  web: ['web'],
  development: ['web', '--no-minify'],
  // The Android tests run the bundle as readable JavaScript, so its bytecode is compiled separately below.
  android: ['android', '--no-bytecode', '--no-minify'],
}[target];
await must('expo', ['export', '--platform', ...options, '--output-dir', folder, ...furtherOptions], {
  quiet: true,
  onEvent: progress.follow,
  env: {
    ...bundling,
    ...(target === 'web' ? shaking : {}),
    EXPO_PUBLIC_DEVELOPMENT: target === 'development' ? '1' : '',
  },
});

if (target === 'web') {
  // In brackets, a module is compiled while the browser still loads its script, not when a screen waits for it.
  for (const file of globSync(`${folder}/_expo/static/js/web/*.js`)) {
    const modules = /^__d\((function.*?\})(,\d+,(\[[^\]\n]*\]|\{"0":[^\n]*\})\);)$/gms;
    writeFileSync(file, readFileSync(file, 'utf8').replace(modules, '__d(($1)$2'));
  }
  // The first screen waits for this script, and a browser compiles two of them at once.
  const page = readFileSync(`${folder}/index.html`, 'utf8');
  const [tag, name] = /<script src="([^"]+\/index-[^"]+)\.js" defer><\/script>/.exec(page) ?? [];
  if (!tag) throw new Error('The page lacks its first script');
  const script = readFileSync(`${folder}${name}.js`, 'utf8');
  const middle = script.indexOf('\n__d(', script.length / 2) + 1;
  writeFileSync(`${folder}${name}.js`, script.slice(0, middle));
  writeFileSync(`${folder}${name}-2.js`, script.slice(middle));
  writeFileSync(`${folder}/index.html`, page.replace(tag, tag + tag.replace('.js', '-2.js')));
}

if (target === 'android') {
  progress.show('compiling it to bytecode');
  const compilers: Record<string, string> = { darwin: 'osx-bin/hermesc', win32: 'win64-bin/hermesc.exe' };
  const hermesc = `node_modules/hermes-compiler/hermesc/${compilers[process.platform] ?? 'linux64-bin/hermesc'}`;
  const bundles = globSync(`${folder}/_expo/static/js/android/*.js`);
  await must(hermesc, ['-emit-binary', '-O0', '-w', '-out', `${folder}/index.hbc`, ...bundles], {
    quiet: true,
  });
}
// What was saved meanwhile may be in the bundle or not.
if (hash() === inputs) writeFileSync(stamp, inputs);
progress.end(`Built into ${folder}/`);
