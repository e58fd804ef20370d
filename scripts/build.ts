// Bundles the application: `web` for browsers, `development` with the screens only developers see, `android`.
import { bundling } from './bundling.ts';
import { must } from './run.ts';

const folders = { web: 'dist', development: 'dist-development', android: 'dist-android' };

const target = process.argv[2] ?? 'web';
if (!(target in folders))
  throw new Error(`Unknown target "${target}": one of ${Object.keys(folders).join(', ')}`);
const folder = folders[target as keyof typeof folders];

console.log(`Building the application (${target}) …`);
await must('npm', ['run', '--silent', 'generate'], { quiet: true });
await must(
  'expo',
  ['export', '--platform', target === 'android' ? 'android' : 'web', '--output-dir', folder],
  {
    quiet: true,
    env: {
      ...bundling,
      EXPO_PUBLIC_DEVELOPMENT: target === 'development' ? '1' : '',
    },
  },
);
console.log(`Built into ${folder}/`);
