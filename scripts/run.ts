// Runs one of the project's tools, printing its output.
import { spawn } from 'node:child_process';
import { constants, setPriority } from 'node:os';
import { createInterface } from 'node:readline';
import { Readable } from 'node:stream';

type Options = {
  cwd?: string;
  env?: Record<string, string>;
  /** Prints only when the command fails. */
  quiet?: boolean;
  /** Gets a failed command's errors or, if it is `quiet`, all its output, which is printed by default. */
  onFailure?: (output: string) => void;
  /** Runs with a low priority, so that the commands beside it come first. */
  inBackground?: boolean;
  /** Follows what Expo's command does. */
  onEvent?: (event: ExpoEvent) => void;
};

export type ExpoEvent = { _e: string; current?: number; total?: number };

/** Windows needs a shell, which doesn't pass on the pipe for Expo's events. */
const hasShell = process.platform === 'win32';

/** Resolves to true when the command succeeded. */
export const run = (
  command: string,
  args: string[],
  {
    cwd,
    env = {},
    quiet = false,
    onFailure = quiet ? (output) => process.stderr.write(output) : undefined,
    inBackground = false,
    onEvent,
  }: Options = {},
) =>
  new Promise<boolean>((resolve) => {
    const streams = quiet
      ? (['ignore', 'pipe', 'pipe'] as const)
      : (['inherit', 'inherit', onFailure ? 'pipe' : 'inherit'] as const);
    const isFollowed = onEvent && !hasShell;
    const child = spawn(command, args, {
      cwd,
      stdio: isFollowed ? [...streams, 'pipe'] : [...streams],
      env: { ...process.env, ...env, ...(isFollowed && { LOG_EVENTS: '3' }) },
      shell: hasShell,
    });
    if (inBackground && child.pid) setPriority(child.pid, constants.priority.PRIORITY_BELOW_NORMAL);
    const events = child.stdio[3];
    if (onEvent && events instanceof Readable)
      createInterface(events).on('line', (line) => onEvent(JSON.parse(line)));
    const output: Buffer[] = [];
    child.stdout?.on('data', (data) => output.push(data));
    child.stderr?.on('data', (data) => {
      output.push(data);
      if (!quiet) process.stderr.write(data);
    });
    child.on('error', (error) => {
      console.error(`${command}: ${error.message}`);
      resolve(false);
    });
    child.on('close', (code) => {
      if (code !== 0) onFailure?.(Buffer.concat(output).toString());
      resolve(code === 0);
    });
  });

/** Runs a command and exits when it fails. */
export const must = async (command: string, args: string[], options?: Options) => {
  if (!(await run(command, args, options))) process.exit(1);
};
