// Changes to the generated Android project for which app.json has no setting.
const {
  AndroidConfig,
  withAppBuildGradle,
  withAndroidManifest,
  withAndroidStyles,
  withMainApplication,
} = require('expo/config-plugins');

const { readSettings } = require('./settings.cjs');

const settings = readSettings().values;

function withOwnManifest(config) {
  return withAndroidManifest(config, (project) => {
    const { $: app } = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    // The app has English texts only, so a right-to-left phone must not mirror its screens.
    app['android:supportsRtl'] = 'false';
    // Allow unencrypted requests only if the server has no certificate, like the sandbox.
    app['android:usesCleartextTraffic'] = String(!settings.jsonService.startsWith('https:'));
    // Without any key, Google Maps crashes the app; with a wrong key, the map stays blank.
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(
      AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults),
      'com.google.android.geo.API_KEY',
      settings.androidMapsKey || 'none',
    );
    return project;
  });
}

const provider = 'com.facebook.react.modules.network.OkHttpClientProvider';

const httpClient = [
  // Pass no context: it would add a disk cache, in which replies would outlive a logout.
  'createClientBuilder()',
  // By default, the HTTP client repeats a request after a lost connection, even a payment.
  'retryOnConnectionFailure(false)',
  // "Retry-After" would also make the HTTP client repeat a request on which the server may have
  // acted.
  'addNetworkInterceptor { it.proceed(it.request()).newBuilder().removeHeader("Retry-After").build() }',
  // The HTTP client can't repeat a request on another connection, so close idle ones before the
  // server does.
  'connectionPool(okhttp3.ConnectionPool(5, 2, java.util.concurrent.TimeUnit.SECONDS))',
  'build()',
].join('.');

const startLines = [
  // Turn off Android's dark mode, which would put white text on the app's light screens.
  'androidx.appcompat.app.AppCompatDelegate.setDefaultNightMode(androidx.appcompat.app.AppCompatDelegate.MODE_NIGHT_NO)',
  `${provider}.setOkHttpClientFactory { ${provider}.${httpClient} }`,
];

function withOwnStart(config) {
  return withMainApplication(config, (project) => {
    const start = 'super.onCreate()\n';
    const { contents } = project.modResults;
    if (!contents.includes(start))
      throw new Error(
        'MainApplication has no "super.onCreate()", after which the start-up code belongs.',
      );
    const lines = startLines
      .filter((line) => !contents.includes(line))
      .map((line) => `    ${line}\n`);
    project.modResults.contents = contents.replace(start, start + lines.join(''));
    return project;
  });
}

const styles = {
  // A white start screen, like the app's own splash screen.
  'Theme.App.SplashScreen': ['android:windowBackground', '@color/splashscreen_background'],
  // The colour of cursors and of the buttons in Android's own dialogs.
  AppTheme: ['colorAccent', '#33312C'],
};

function withOwnStyles(config) {
  return withAndroidStyles(config, (project) => {
    for (const [parent, [name, value]] of Object.entries(styles)) {
      const item = { add: true, name, value, parent: { name: parent } };
      project.modResults = AndroidConfig.Styles.assignStylesValue(project.modResults, item);
    }
    return project;
  });
}

/** Gradle must know that the bundle depends on the settings: otherwise it reuses an old bundle. */
const bundleInput =
  "tasks.matching { it.name.startsWith('createBundle') }.configureEach { inputs.files('../../settings.json') }\n";

function withOwnBundle(config) {
  return withAppBuildGradle(config, (project) => {
    const { contents } = project.modResults;
    if (!contents.includes(bundleInput)) project.modResults.contents += `\n${bundleInput}`;
    return project;
  });
}

module.exports = (config) => withOwnBundle(withOwnStyles(withOwnStart(withOwnManifest(config))));
