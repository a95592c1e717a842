/** The version of the JavaScript bundle, which can be newer than the installed app. */
export const BundleVersion = { version: '1.0.0' };
