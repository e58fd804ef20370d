// What `expo prebuild` changes in the Android project that it generates.
const {
  withAndroidManifest,
  withAppBuildGradle,
  withMainActivity,
  withMainApplication,
  withProjectBuildGradle,
} = require('expo/config-plugins');

/** Replaces a text of the project's template, and fails when the template has changed. */
const replaceOnce = (contents, text, replacement) => {
  if (contents.split(text).length !== 2)
    throw new Error(`The project's template has changed: no single "${text}"`);
  return contents.replace(text, () => replacement);
};

/** Changes a source file that one of Expo's plugins generates. */
const change = (withFile, config, edit) =>
  withFile(config, (project) => {
    project.modResults.contents = edit(project.modResults.contents);
    return project;
  });

const changeApplication = (config, edit) =>
  withAndroidManifest(config, (project) => {
    for (const application of project.modResults.manifest.application) edit(application);
    return project;
  });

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
  change(withAppBuildGradle, config, (gradle) => {
    const contents = replaceOnce(gradle, 'signingConfigs {', releaseKey).replace(
      /(buildTypes \{.*?release \{.*?signingConfig signingConfigs\.)debug/s,
      '$1release',
    );
    if (contents.split('signingConfigs.release').length !== 2)
      throw new Error('The template of build.gradle has changed: the release key has no place in it');
    return contents;
  });

/** Android refuses plain HTTP unless told otherwise. */
const withPlainHttp = (config) =>
  changeApplication(config, (application) => {
    application.$['android:usesCleartextTraffic'] = 'true';
  });

/** Nothing leaves the phone: since Android 12, forbidding backups alone doesn't keep a new phone from copying all. */
const withoutTransfer = (config) =>
  changeApplication(config, (application) => {
    application.$['android:dataExtractionRules'] = '@xml/data_extraction_rules';
  });

/** None of the application's languages is written from the right, so a phone in Hebrew mustn't mirror its screens. */
const withoutMirroring = (config) =>
  changeApplication(config, (application) => {
    application.$['android:supportsRtl'] = 'false';
    // Some libraries say otherwise in their own manifests.
    const replaced = [application.$['tools:replace'], 'android:supportsRtl'];
    application.$['tools:replace'] = replaced.filter(Boolean).join(',');
  });

/**
 * The display is measured once: in half of it, as in split screen, the ends of sheets and the sign-in couldn't be
 * reached. On tablets, Android 16 ignores that and the orientation unless told otherwise.
 */
const withWholeDisplay = (config) =>
  changeApplication(config, (application) => {
    for (const activity of application.activity) activity.$['android:resizeableActivity'] = 'false';
    const name = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';
    application.property = [{ $: { 'android:name': name, 'android:value': 'true' } }];
  });

/** Pushed messages come with the importance of the application's own. Firebase's package leaves the channel empty. */
const withChannel = (config) =>
  changeApplication(config, (application) => {
    const channel = {
      'android:name': 'com.google.firebase.messaging.default_notification_channel_id',
      'android:value': 'channel-id',
      'tools:replace': 'android:value',
    };
    application['meta-data'] = [...(application['meta-data'] ?? []), { $: channel }];
  });

/** Tells `modules/phone-services` what opens the activity. */
const withActivityStart = (config) =>
  change(withMainActivity, config, (activity) => {
    const start = 'expo.modules.phoneservices.ActivityStart';
    const opening = 'class MainActivity : ReactActivity() {';
    const overrides = `${opening}
  override fun onNewIntent(intent: android.content.Intent) {
    ${start}.onNewIntent(this, intent)
    super.onNewIntent(intent)
  }

  override fun onSaveInstanceState(outState: android.os.Bundle) {
    super.onSaveInstanceState(outState)
    ${start}.onSaveInstanceState(this, outState)
  }
`;
    const creation = 'super.onCreate(null)';
    return replaceOnce(
      replaceOnce(activity, opening, overrides),
      creation,
      `${start}.onCreate(this, savedInstanceState)\n    ${creation}`,
    );
  });

/** Google's library, which only card issuers get, and nothing else: whoever writes there could replace the rest. */
const withWalletLibrary = (config) =>
  change(withProjectBuildGradle, config, (gradle) => {
    const repositories = 'allprojects {\n  repositories {';
    return replaceOnce(
      gradle,
      repositories,
      `${repositories}
    mavenLocal {
      content { includeModule('com.google.android.gms', 'play-services-tapandpay') }
    }`,
    );
  });

/** Without it, Braze knows no activity to show a message in, and no session. */
const withBraze = (config) =>
  change(withMainApplication, config, (application) => {
    const creation = 'super.onCreate()';
    const listener = 'com.braze.BrazeActivityLifecycleCallbackListener()';
    return replaceOnce(
      application,
      creation,
      `${creation}\n    registerActivityLifecycleCallbacks(${listener})`,
    );
  });

module.exports = (config, { allowsPlainHttp, hasWalletLibrary, hasBraze }) =>
  [
    withReleaseKey,
    withoutTransfer,
    withoutMirroring,
    withWholeDisplay,
    withChannel,
    withActivityStart,
    ...(allowsPlainHttp ? [withPlainHttp] : []),
    ...(hasWalletLibrary ? [withWalletLibrary] : []),
    ...(hasBraze ? [withBraze] : []),
  ].reduce((changed, plugin) => plugin(changed), config);
