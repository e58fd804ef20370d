// Bundles the application: `web` for browsers, `development` with the screens only developers see, `android`.
// Further arguments go to `expo export`.
import { globSync } from 'node:fs';
import { bundling, shaking } from './bundling.ts';
import { must } from './run.ts';

const folders = { web: 'dist', development: 'dist-development', android: 'dist-android' };

const isTarget = (name: string): name is keyof typeof folders => name in folders;

const [target = 'web', ...furtherOptions] = process.argv.slice(2);
if (!isTarget(target))
  throw new Error(`Unknown target "${target}": one of ${Object.keys(folders).join(', ')}`);
const folder = folders[target];

console.log(`Building the application (${target}) …`);
const options = {
  web: ['web'],
  development: ['web', '--no-minify'],
  // The Android tests run the bundle as readable JavaScript, so its bytecode is compiled separately below.
  android: ['android', '--no-bytecode', '--no-minify'],
}[target];
await must('expo', ['export', '--platform', ...options, '--output-dir', folder, ...furtherOptions], {
  quiet: true,
  env: {
    ...bundling,
    ...(target === 'web' ? shaking : {}),
    EXPO_PUBLIC_DEVELOPMENT: target === 'development' ? '1' : '',
  },
});

if (target === 'android') {
  const compilers: Record<string, string> = { darwin: 'osx-bin/hermesc', win32: 'win64-bin/hermesc.exe' };
  const hermesc = `node_modules/hermes-compiler/hermesc/${compilers[process.platform] ?? 'linux64-bin/hermesc'}`;
  const bundles = globSync(`${folder}/_expo/static/js/android/*.js`);
  await must(hermesc, ['-emit-binary', '-O0', '-w', '-out', `${folder}/index.hbc`, ...bundles], {
    quiet: true,
  });
}
console.log(`Built into ${folder}/`);
