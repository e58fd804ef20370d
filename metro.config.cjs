const { execSync } = require('node:child_process');
const { cpSync, readdirSync } = require('node:fs');
const { join } = require('node:path');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

// Whoever bundles, Gradle included, gets documents that match the .graphql files.
execSync('npm run --silent generate', { cwd: __dirname, stdio: 'inherit' });

const config = getDefaultConfig(__dirname);

config.transformer.minifierPath = require.resolve('./scripts/minify.cjs');

// Settings and the minifier's path are written into the transformed files, so each set of them has a cache of its own.
// Else a build would look for the minifier in another clone, which may be gone.
const { exp: settings } = getConfig(__dirname, { isPublicConfig: true });
const variables = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify([config.transformer.minifierPath, settings, variables.sort()]);

// The start-up code evaluates an import when it first uses it, so that fonts and texts are on their way before the first
// screen's modules are evaluated. In a browser all other code evaluates its imports as soon as it has loaded, which is
// before somebody opens the screen.
const isStartUp = (file) => file === 'index.ts' || file.startsWith('app');
const evaluatesOnLoading = Object.fromEntries(
  readdirSync(join(__dirname, 'src'), { recursive: true })
    .filter((file) => !isStartUp(file))
    .map((file) => [join(__dirname, 'src', file), true]),
);
config.transformer.getTransformOptions = async (_entries, { platform }) => ({
  transform: {
    experimentalImportSupport: true,
    inlineRequires: platform === 'web' ? { blockList: evaluatesOnLoading } : true,
  },
});

// Loading a part later counts as a side effect, and whatever leads to one would be evaluated at once: nearly everything.
// `null` still keeps the imports that name nothing.
config.serializer.experimentalSerializerHook = ({ dependencies }) => {
  for (const module of dependencies.values()) module.sideEffects = null;
};

// What browsers do by themselves.
const replacements = {
  [require.resolve('@babel/runtime/helpers/esm/objectSpread2')]: 'objectSpread',
  [require.resolve('react-native-web/dist/modules/prefixStyles')]: 'cssPrefixes',
  [require.resolve('react-native-web/dist/exports/StyleSheet/compiler/normalizeColor')]: 'cssColour',
};
config.resolver.resolveRequest = (context, name, platform) => {
  const found = context.resolveRequest(context, name, platform);
  const replacement = platform === 'web' && replacements[found.filePath];
  return replacement
    ? { type: 'sourceFile', filePath: join(__dirname, `src/platform/${replacement}.web.ts`) }
    : found;
};

// PDF.js is served as static files: bundling its 3 MB would slow every build, and its worker needs an address.
const pdfFiles = {
  'legacy/build/pdf.min.mjs': 'pdf.js',
  'legacy/build/pdf.worker.min.mjs': 'pdf.worker.js',
  standard_fonts: 'standard_fonts',
  wasm: 'wasm',
};
for (const [from, to] of Object.entries(pdfFiles)) {
  cpSync(`${__dirname}/node_modules/pdfjs-dist/${from}`, `${__dirname}/public/pdfjs/${to}`, {
    recursive: true,
  });
}

module.exports = config;
