// An over-the-air update reaches every phone with the same version. If the native side differed between them, the new
// JavaScript would fail at the start on those with the old one, and they would never get an update.
import { execFileSync } from 'node:child_process';
import { readFileSync, writeFileSync } from 'node:fs';
import appConfig from '../app.config.ts';

type NativeSide = {
  version?: string;
  /** What it consists of, each with its version or a hash. */
  parts: Record<string, string>;
};

/** The project that `expo prebuild` has generated has no hash: it follows from the rest. */
type Source = { filePath?: string; id?: string; name?: string; version?: string; hash: string | null };

const RECORD = 'modules/nativeSide.json';
const recorded: NativeSide = JSON.parse(readFileSync(RECORD, 'utf8'));

/** Without the settings in the environment, which differ from bank to bank. */
const environment = { PATH: process.env.PATH, NODE_ENV: 'production' } as const;
const fingerprint: { sources: Source[] } = JSON.parse(
  execFileSync('expo-updates', ['fingerprint:generate', '--platform', 'android'], {
    encoding: 'utf8',
    env: environment,
    shell: process.platform === 'win32',
  }),
);
const current: NativeSide = {
  version: appConfig.version,
  parts: Object.fromEntries(
    fingerprint.sources.flatMap(({ name, filePath, id, version, hash }) =>
      hash ? [[name ?? filePath ?? id, version ?? hash.slice(0, 12)]] : [],
    ),
  ),
};

const changed = Object.keys({ ...recorded.parts, ...current.parts }).filter(
  (name) => recorded.parts[name] !== current.parts[name],
);

if (recorded.version !== current.version) {
  writeFileSync(RECORD, `${JSON.stringify(current, null, 2)}\n`);
  console.error(`${RECORD} now has the native side of version ${current.version}: commit it.`);
  process.exitCode = 1;
} else if (changed.length > 0) {
  console.error(
    `The native side has changed since version ${current.version}: ${changed.join(', ')}. Raise "version" in app.config.ts.`,
  );
  process.exitCode = 1;
}
