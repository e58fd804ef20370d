// Lets git run .githooks in a clone of this project. Unpacked within somebody else's repository, it leaves their hooks alone.
import { execFileSync } from 'node:child_process';

/** Only this folder's own repository: git would otherwise look for one in the folders around it. */
const git = (...args: string[]) => execFileSync('git', ['--git-dir=.git', ...args], { stdio: 'ignore' });

try {
  git('ls-files', '--error-unmatch', '.githooks/pre-commit');
  git('config', 'core.hooksPath', '.githooks');
} catch {
  // There is no git, or no clone.
}
