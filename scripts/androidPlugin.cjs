// What the Android project needs and app.json has no word for.
const { existsSync } = require('node:fs');
const { join } = require('node:path');
const { AndroidConfig, withAndroidManifest, withMainApplication } = require('expo/config-plugins');

const file = join(__dirname, '../settings.json');
const settings = existsSync(file) ? require(file) : {};

function withOwnManifest(config) {
  return withAndroidManifest(config, (project) => {
    const { $: app } = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    // The app speaks English alone: a phone in Arabic would only turn its screens round.
    app['android:supportsRtl'] = 'false';
    // The stand-in server has no certificate; real servers do.
    app['android:usesCleartextTraffic'] = String(!settings.jsonService);
    return project;
  });
}

/** Every page is light: a phone in dark mode would put white keys and white text on it. */
function withLightLook(config) {
  return withMainApplication(config, (project) => {
    const start = 'super.onCreate()\n';
    const light =
      'androidx.appcompat.app.AppCompatDelegate.setDefaultNightMode(androidx.appcompat.app.AppCompatDelegate.MODE_NIGHT_NO)\n';
    const { contents } = project.modResults;
    if (!contents.includes(start)) throw new Error('The app has no start to set its look in.');
    if (!contents.includes(light))
      project.modResults.contents = contents.replace(start, `${start}    ${light}`);
    return project;
  });
}

module.exports = (config) => withLightLook(withOwnManifest(config));
