/** What of the project `scripts/checkNativeSide.ts` doesn't count as its native side. */
module.exports = {
  sourceSkips: [
    'ExpoConfigVersions',
    'ExpoConfigRuntimeVersionIfString',
    'ExpoConfigExtraSection',
    'PackageJsonScriptsAll',
    'GitIgnore',
    'AutolinkingConfigPaths',
  ],
};
