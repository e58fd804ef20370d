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
  // The first screen waits for this script, and a browser compiles several at once. React's renderer, which is half of
  // it, comes last: the rest begins without it.
  const page = readFileSync(`${folder}/index.html`, 'utf8');
  const [tag, name] = /<script src="([^"]+\/index-[^"]+)\.js" defer><\/script>/.exec(page) ?? [];
  if (!tag || !name) throw new Error('The page lacks its first script');
  const modules = readFileSync(`${folder}${name}.js`, 'utf8').split(/\n(?=__d\()/);
  const [renderer = ''] = modules.toSorted((a, b) => b.length - a.length);
  const rest = modules.filter((module) => module !== renderer).join('\n');
  const middle = rest.indexOf('\n__d(', rest.length / 2) + 1;
  // The hash stays last: by it, a server knows that the browser can keep the file.
  const names = [rest.slice(0, middle), rest.slice(middle), renderer].map((part, index) => {
    const partName = name.replace('index-', `index-${index}-`);
    writeFileSync(`${folder}${partName}.js`, part);
    return partName;
  });
  rmSync(`${folder}${name}.js`);
  writeFileSync(
    `${folder}/index.html`,
    page.replace(tag, names.map((partName) => tag.replace(name, partName)).join('')),
  );

  // The comment has all functions compiled while the script loads, not one by one when a screen waits for them.
  for (const file of globSync(`${folder}/_expo/static/js/web/*.js`))
    writeFileSync(file, `//# allFunctionsCalledOnLoad\n${readFileSync(file, 'utf8')}`);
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
// If a source was saved during the build, nobody knows whether the bundle has it: the next run builds anew.
if (hash() === inputs) writeFileSync(stamp, inputs);
progress.end(`Built into ${folder}/`);
