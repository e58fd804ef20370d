/*
 * Runs the hook installer as a child process in throwaway repositories, and reads back which hooks
 * folder git is left with. Each repository begins with a setting of its own, so a row shows
 * whether the installer replaced it or let it stand.
 */
import { execFileSync } from 'node:child_process';
import { cpSync, mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';

const git = (cwd: string, ...args: string[]) => execFileSync('git', args, { cwd, encoding: 'utf8' });

test.each([
  { place: 'a clone', folder: '.', isTracked: true, hooks: '.githooks' },
  { place: 'an archive in somebody’s repository', folder: '.', isTracked: false, hooks: 'theirs' },
  { place: 'a folder of their repository', folder: 'bank', isTracked: true, hooks: 'theirs' },
])('installing in $place leaves the hooks in $hooks', ({ folder, isTracked, hooks }) => {
  const repository = mkdtempSync(join(tmpdir(), 'hooks-'));
  onTestFinished(() => rmSync(repository, { recursive: true }));
  git(repository, 'init', '--quiet');
  git(repository, 'config', 'core.hooksPath', 'theirs');
  const project = join(repository, folder);
  mkdirSync(project, { recursive: true });
  cpSync('.githooks', join(project, '.githooks'), { recursive: true });
  // The installer asks `git ls-files`, which reads the index, so adding is enough and no commit is
  // needed.
  if (isTracked) git(repository, 'add', '.');
  // In the `bank` row the working folder has no .git of its own, so the installer's git calls fail
  // although the hook is tracked.
  execFileSync(process.execPath, [resolve('scripts/installHooks.ts')], { cwd: project });
  expect(git(repository, 'config', 'core.hooksPath').trim()).toBe(hooks);
});
