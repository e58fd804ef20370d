// Asks Expo's autolinking which native packages an Android build contains.
import { execFile } from 'node:child_process';
import { promisify } from 'node:util';

type Environment = Record<string, string>;
type ExpoPackage = {
  packageName: string;
  projects: { modules: { classifier: string }[]; packages: string[] }[];
};

const runAutolinking = async (command: string, env: Environment) => {
  const { stdout } = await promisify(execFile)(
    'node_modules/.bin/expo-modules-autolinking',
    [command, '--platform', 'android', '--json'],
    { env: { ...process.env, TAP_AND_PAY_SDK: '', ...env } },
  );
  return JSON.parse(stdout);
};

const results = new Map<string, ReturnType<typeof runAutolinking>>();

/** Cached: each run takes seconds. */
const autolinking = (command: string, env: Environment) => {
  const key = JSON.stringify([command, env]);
  const result = results.get(key) ?? runAutolinking(command, env);
  results.set(key, result);
  return result;
};

export const linkedExpoPackages = async (): Promise<ExpoPackage[]> =>
  (await autolinking('resolve', {})).modules;

export const linkedPackages = async (env: Environment = {}) => {
  const [expo, { dependencies }] = await Promise.all([
    linkedExpoPackages(),
    autolinking('react-native-config', env),
  ]);
  return new Set([
    'react-native',
    ...expo.map(({ packageName }) => packageName),
    ...Object.keys(dependencies),
  ]);
};
