/** What the bundler makes of a file: a number on the phone, an address in the browser. */
type BundledFile = number | { uri: string };

declare module '*.svg' {
  const file: BundledFile;
  export default file;
}
declare module '*.ttf' {
  const file: BundledFile;
  export default file;
}
