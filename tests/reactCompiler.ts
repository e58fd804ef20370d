// Compiles components and hooks as the builds do. Without it, the application's tests render more than twice as much.
import { createRequire } from 'node:module';
import type { Plugin } from 'vitest/config';

const requireForExpo = createRequire(import.meta.resolve('babel-preset-expo'));
const babel = requireForExpo('@babel/core');
const compiler = [requireForExpo.resolve('babel-plugin-react-compiler'), { panicThreshold: 'all_errors' }];

const isSource = (path: string) => /\/src\/.*\.tsx?$/.test(path) && !path.includes('.test.');
/** The compiler leaves all else as it is. */
const hasComponentOrHook = (path: string, code: string) =>
  path.endsWith('.tsx') || /\buse[A-Z]\w*\(/.test(code);

export const reactCompiler: Plugin = {
  name: 'react-compiler',
  enforce: 'pre',
  transform: (code, path) => {
    if (!isSource(path) || !hasComponentOrHook(path, code)) return undefined;
    const { code: compiled, map } = babel.transformSync(code, {
      filename: path,
      configFile: false,
      parserOpts: { plugins: ['typescript', 'jsx'] },
      plugins: [compiler],
      sourceMaps: true,
    });
    return { code: compiled, map };
  },
};
