// Bundles the application: `web` for browsers, `development` with the screens only developers see, `android`.
import { globSync } from 'node:fs';
import { bundling } from './bundling.ts';
import { must } from './run.ts';

const folders = { web: 'dist', development: 'dist-development', android: 'dist-android' };

const target = process.argv[2] ?? 'web';
if (!(target in folders))
  throw new Error(`Unknown target "${target}": one of ${Object.keys(folders).join(', ')}`);
const folder = folders[target as keyof typeof folders];

console.log(`Building the application (${target}) …`);
// The Android tests run the bundle as readable JavaScript, so its bytecode is compiled separately below.
const platform = target === 'android' ? ['android', '--no-bytecode', '--no-minify'] : ['web'];
await must('expo', ['export', '--platform', ...platform, '--output-dir', folder], {
  quiet: true,
  env: {
    ...bundling,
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
