/** What an imported file becomes: a number on the phone, a record with its URL in the browser. */
type BundledFile = number | { uri: string };

declare module '*.svg' {
  const file: BundledFile;
  export default file;
}
declare module '*.ttf' {
  const file: BundledFile;
  export default file;
}
