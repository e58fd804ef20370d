/** What of the project `scripts/nativeVersion.ts` doesn't count as its native side. */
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
