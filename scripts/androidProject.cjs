// What `expo prebuild` changes in the Android project that it generates.
const { withAndroidManifest, withAppBuildGradle } = require('expo/config-plugins');

// Gradle reads the settings, so that no password is written into a file. Without them, only a release build fails.
const releaseKey = `signingConfigs {
        release {
            storeFile file(System.getenv('RELEASE_KEYSTORE') ?: 'the setting RELEASE_KEYSTORE is missing')
            storePassword System.getenv('RELEASE_KEYSTORE_PASSWORD')
            keyAlias System.getenv('RELEASE_KEY_ALIAS')
            keyPassword System.getenv('RELEASE_KEYSTORE_PASSWORD')
        }`;

/** In place of the template's key, which everybody has. */
const withReleaseKey = (config) =>
  withAppBuildGradle(config, (project) => {
    const contents = project.modResults.contents
      .replace('signingConfigs {', releaseKey)
      .replace(/(buildTypes \{.*?release \{.*?signingConfig signingConfigs\.)debug/s, '$1release');
    if (contents.split('signingConfigs.release').length !== 2)
      throw new Error('The template of build.gradle has changed: the release key has no place in it');
    project.modResults.contents = contents;
    return project;
  });

/** Android refuses plain HTTP unless told otherwise. */
const withPlainHttp = (config) =>
  withAndroidManifest(config, (project) => {
    for (const application of project.modResults.manifest.application)
      application.$['android:usesCleartextTraffic'] = 'true';
    return project;
  });

module.exports = (config, { allowsPlainHttp }) =>
  withReleaseKey(allowsPlainHttp ? withPlainHttp(config) : config);
