// Finds Chromium for the browser journeys; as root on a Debian machine without one, installs it.
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { run } from './run.ts';

// The headless shell comes first: the whole browser loads a page of its own interface for each new window.
const names = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
];

const isExecutable = (path: string) => {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
};

const onPath = (name: string): string | undefined =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .map((folder: string) => join(folder, name))
    .find(isExecutable);

export const findChromium = () =>
  process.env.CHROMIUM ?? names.map(onPath).find((path) => path !== undefined);

/** Takes the headless shell wherever it can, so that a run here and one elsewhere have the same browser. */
export const ensureChromium = async () => {
  const preferred = process.env.CHROMIUM ?? onPath('chromium-headless-shell');
  if (preferred) return preferred;
  if (process.getuid?.() === 0 && onPath('apt-get')) {
    console.log('Installing Chromium …');
    await run('apt-get', ['update'], { quiet: true });
    // The recommended packages are a whole desktop. The fonts have what the application's own lack.
    const install = (name: string) =>
      run('apt-get', ['install', '-y', '--no-install-recommends', name, 'fonts-liberation'], {
        quiet: true,
        env: { DEBIAN_FRONTEND: 'noninteractive' },
      });
    // Older releases have only the whole browser.
    (await install('chromium-headless-shell')) || findChromium() || (await install('chromium'));
  }
  const found = findChromium();
  if (found) return found;
  console.error('The browser journeys need Chromium: install it, or name its path in CHROMIUM.');
  process.exit(1);
};
