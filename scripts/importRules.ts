// Imports point down the layers, features never import each other in a circle, and only the lowest layers know the
// phone's packages. Type imports count too. Everybody asks the same clock, and reads amounts by the same functions.
import { posix } from 'node:path';

const layers = ['platform', 'core', 'i18n', 'ui', 'banking', 'features', 'app'];

/** Layers that may import a native package: one that renders something, such as a gesture, belongs in `ui`. */
const nativeLayers = ['platform', 'ui', 'app'];
const nativePackage = /^(expo|@expo\/|react-native-|@react-native|@braze|@sentry|@expensify)/;

/** Only this file asks the phone for the time, beside the platform, which stands for the phone. */
const clock = {
  file: 'core/clock.ts',
  otherNow: /\b(?:Date\.now|performance\.now)\b|\b(?:new Date|dayjs)\(\)/,
};

/** May call `parseFloat`, which takes "12,50" for 12: these files read a rate and a version, no money. */
const readsFloats = ['app/App.tsx', 'core/configuration/versionInformation.ts'];

/** The source of every file, by its path below `src/`. */
export type Sources = Record<string, string>;

type Folder = { name: string; level: number };

/** The layer or the feature that a path belongs to; undefined for a folder outside the layout. */
const folderOf = (path: string): Folder | undefined => {
  const [layer = '', feature = ''] = path === 'index.ts' ? ['app'] : path.split('/');
  const level = layers.indexOf(layer);
  if (level < 0) return undefined;
  return { name: layer === 'features' ? `features/${feature}` : layer, level };
};

const specifiersIn = (source: string) =>
  Array.from(source.matchAll(/\b(?:from|import)\s*\(?\s*'([^']+)'/g), ([, specifier = '']) => specifier);

const resolve = (file: string, specifier: string) => {
  if (specifier.startsWith('@/')) return specifier.slice(2);
  return specifier.startsWith('./') ? posix.join(posix.dirname(file), specifier) : undefined;
};

const isOutsideSource = (file: string, specifier: string) =>
  posix.join(posix.dirname(file), specifier).startsWith('../');

/** For each feature, the features that it imports, with one import as the example. */
type Graph = Map<string, Map<string, string>>;

const findCircle = (graph: Graph) => {
  const visited = new Set<string>();
  const walk = (name: string, trail: string[]): string[] | undefined => {
    if (trail.includes(name)) return [...trail.slice(trail.indexOf(name)), name];
    if (visited.has(name)) return undefined;
    visited.add(name);
    return firstCircleFrom(graph.get(name)?.keys(), [...trail, name]);
  };
  const firstCircleFrom = (names: Iterable<string> = [], trail: string[]) =>
    Array.from(names, (name) => walk(name, trail)).find(Boolean);

  const circle = firstCircleFrom(graph.keys(), []);
  return circle?.slice(1).map((name, index) => graph.get(circle[index] ?? '')?.get(name));
};

export const findImportFaults = (sources: Sources) => {
  const faults: string[] = [];
  const graph: Graph = new Map();

  for (const [file, source] of Object.entries(sources)) {
    const from = folderOf(file);
    if (!from) faults.push(`${file} is in no layer: they are listed in scripts/importRules.ts`);
    if (!from || file.includes('.test.')) continue;

    if (file !== clock.file && from.name !== 'platform' && clock.otherNow.test(source))
      faults.push(`${file} reads a clock of its own: "now" comes from src/${clock.file}`);

    if (/\bparseFloat\b/.test(source) && !readsFloats.includes(file))
      faults.push(`${file} calls parseFloat: amounts are read by src/core/money/decimal.ts`);

    if (/^export let\b/m.test(source))
      faults.push(`${file} exports a variable, of which a browser would see only the first value`);

    for (const specifier of specifiersIn(source)) {
      const example = `${file} imports ${specifier}`;
      if (specifier.startsWith('../') && !isOutsideSource(file, specifier))
        faults.push(`${example}: use @/ to leave a folder`);
      if (/^@(tests|bank)\//.test(specifier)) faults.push(`${example}, which only tests may`);
      if (nativePackage.test(specifier) && !nativeLayers.includes(from.name))
        faults.push(`${example}: native packages are called through src/platform`);
      const to = folderOf(resolve(file, specifier) ?? '');
      if (!to || to.name === from.name) continue;
      if (to.level > from.level) faults.push(`${example}, which is in a higher layer`);
      if (to.level === from.level)
        graph.set(from.name, (graph.get(from.name) ?? new Map()).set(to.name, example));
    }
  }

  const circle = findCircle(graph);
  return circle ? [...faults, ['Features import each other in a circle:', ...circle].join('\n  ')] : faults;
};
