/** The version of the app's own scripts, which can be newer than the installed app around them. */
export const BundleVersion = { version: '1.0.0' };
