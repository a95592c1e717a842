/** A second version number, shown after the app's own. */
export const BundleVersion = { version: '1.0.0' };
