// Lets Node load React Native packages as the browser build does: react-native is react-native-web.
import { registerHooks } from 'node:module';

const asset = /\.(png|jpe?g|gif|svg|ttf|otf|woff2?)$/;
/**
 * In order of preference: a package's browser variant comes before its plain file, and a file
 * before a directory's index.
 */
const endings = ['.web.js', '.js', '/index.web.js', '/index.js'];
const isNativePackage = (url = '') =>
  /node_modules\/(react-native|@react-native|@react-navigation|expo|@expo|lottie|@shopify)/.test(url);

const assetRegistry = 'file:///assets-registry.cjs';

/**
 * Tries the specifiers in order and returns what the first resolvable one gives. Whatever an
 * attempt throws counts as not found. An empty list gives undefined, upon which the caller goes on
 * to the ordinary resolution.
 */
const firstFound = (specifiers, context, next) => {
  for (const specifier of specifiers) {
    try {
      return next(specifier, context);
    } catch {
      // The next extension may exist.
    }
  }
  return undefined;
};

const candidates = (specifier, parent) => {
  if (specifier === 'react-native') return ['react-native-web'];
  if (specifier.startsWith('react-native/'))
    return [specifier.replace('react-native/', 'react-native-web/dist/')];
  if (specifier.startsWith('.') && isNativePackage(parent) && !/\.(mjs|cjs|json)$/.test(specifier)) {
    // A written ending is dropped first, so './Image.js' is looked for as './Image.web.js' before
    // './Image.js'.
    const stem = specifier.replace(/\.js$/, '');
    return endings.map((ending) => stem + ending);
  }
  return [];
};

registerHooks({
  resolve(specifier, context, next) {
    if (specifier.startsWith('@react-native/assets-registry')) {
      return { url: assetRegistry, format: 'commonjs', shortCircuit: true };
    }
    const found = firstFound(candidates(specifier, context.parentURL), context, next);
    if (found) return found;
    try {
      return next(specifier, context);
    } catch (error) {
      // Node wants the ending in a path within a package. If this fails as well, the first error
      // is thrown, which names what was asked for.
      const withEnding = firstFound([`${specifier}.js`], context, next);
      if (withEnding) return withEnding;
      throw error;
    }
  },
  load(url, context, next) {
    // No file has this address. It is only handed out by `resolve` above, so its source must be
    // made here.
    if (url === assetRegistry) {
      const source = 'exports.registerAsset = () => 0; exports.getAssetByID = () => undefined;';
      return { format: 'commonjs', source, shortCircuit: true };
    }
    if (asset.test(url)) {
      return { format: 'module', source: `export default ${JSON.stringify(url)}`, shortCircuit: true };
    }
    return next(url, context);
  },
});
