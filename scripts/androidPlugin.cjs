// What the Android project needs and app.json has no word for.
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
    // The app speaks English alone: a phone in Arabic would only turn its screens round.
    app['android:supportsRtl'] = 'false';
    // The sandbox server has no certificate; real servers do.
    app['android:usesCleartextTraffic'] = String(!settings.jsonService.startsWith('https:'));
    // Without any key the first map ends the app; with a wrong one it only stays blank.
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
  // Without a context it keeps no replies on the disk, where they would outlive a logout.
  'createClientBuilder()',
  // Left to itself it sends a request again when its connection drops: a payment, too.
  'retryOnConnectionFailure(false)',
  // And a busy server may ask for it again, though it may have acted.
  'addNetworkInterceptor { it.proceed(it.request()).newBuilder().removeHeader("Retry-After").build() }',
  // Without a second try, a connection must end here before the server closes it.
  'connectionPool(okhttp3.ConnectionPool(5, 2, java.util.concurrent.TimeUnit.SECONDS))',
  'build()',
].join('.');

const atStart = [
  // Every page is light: a phone in dark mode would put white keys and white text on it.
  'androidx.appcompat.app.AppCompatDelegate.setDefaultNightMode(androidx.appcompat.app.AppCompatDelegate.MODE_NIGHT_NO)',
  `${provider}.setOkHttpClientFactory { ${provider}.${httpClient} }`,
];

function withOwnStart(config) {
  return withMainApplication(config, (project) => {
    const start = 'super.onCreate()\n';
    const { contents } = project.modResults;
    if (!contents.includes(start)) throw new Error('The app has no start to add to.');
    const lines = atStart.filter((line) => !contents.includes(line)).map((line) => `    ${line}\n`);
    project.modResults.contents = contents.replace(start, start + lines.join(''));
    return project;
  });
}

const styles = {
  // The first moment is white like the app's own splash, in place of the generator's sample picture.
  'Theme.App.SplashScreen': ['android:windowBackground', '@color/splashscreen_background'],
  // Cursors, and the buttons of the phone's own dialogs.
  AppTheme: ['colorAccent', '#33312C'],
};

function withOwnStyles(config) {
  return withAndroidStyles(config, (project) => {
    for (const [parent, [name, value]] of Object.entries(styles)) {
      const place = { add: true, name, value, parent: { name: parent } };
      project.modResults = AndroidConfig.Styles.assignStylesValue(project.modResults, place);
    }
    return project;
  });
}

/** Left to itself Gradle keeps the last bundle when nothing but the settings has changed. */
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
