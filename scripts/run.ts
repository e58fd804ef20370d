// Runs one of the project's tools, printing its output.
import { spawn } from 'node:child_process';

type Options = {
  cwd?: string;
  env?: Record<string, string>;
  /** Prints only when the command fails. */
  quiet?: boolean;
  /** How a quiet command prints what it said. */
  print?: (output: string) => void;
};

/** Resolves to true when the command succeeded. */
export const run = (
  command: string,
  args: string[],
  { cwd, env = {}, quiet = false, print = (output) => process.stderr.write(output) }: Options = {},
) =>
  new Promise<boolean>((resolve) => {
    const child = spawn(command, args, {
      cwd,
      stdio: quiet ? ['ignore', 'pipe', 'pipe'] : 'inherit',
      env: { ...process.env, ...env },
      shell: process.platform === 'win32',
    });
    const output: Buffer[] = [];
    child.stdout?.on('data', (data) => output.push(data));
    child.stderr?.on('data', (data) => output.push(data));
    child.on('error', (error) => {
      console.error(`${command}: ${error.message}`);
      resolve(false);
    });
    child.on('close', (code) => {
      if (code !== 0 && quiet) print(Buffer.concat(output).toString());
      resolve(code === 0);
    });
  });

/** Runs a command and exits when it fails. */
export const must = async (command: string, args: string[], options?: Options) => {
  if (!(await run(command, args, options))) process.exit(1);
};
