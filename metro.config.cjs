const { getDefaultConfig } = require('expo/metro-config');
const { writeSettings } = require('./scripts/settings.cjs');
require('./scripts/ownChunks.cjs');

writeSettings();

const config = getDefaultConfig(__dirname);

// Run each module when it is first used, so that the start runs only what the first screen needs.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Unused imports of libraries, left out of the browser's bundle: [importing file, imported module].
const unused = [
  // React Native's own lists: the app uses FlashList
  [/react-native-web.dist.(index|.+Animated.components)/, /(Flat|Section|Virtualized)List$/],
  [/flash-list.dist.index/, /benchmark/],
  // Imports all of React Native, for an `InteractionManager` that it no longer has
  [/@react-navigation.stack.+InteractionManager/, /^react-native/],
];
config.resolver.resolveRequest = (context, name, platform) => {
  const from = context.originModulePath;
  const isUnused = unused.some(([file, part]) => file.test(from) && part.test(name));
  return platform === 'web' && isUnused
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);
};

// While developing, the sandbox server answers on the port of the development server.
async function loadSandbox() {
  const { register } = await import('tsx/esm/api');
  register();
  return import('./sandbox/core/server.ts');
}

let sandbox;
config.server.enhanceMiddleware = (metro) => async (request, response, next) => {
  sandbox ??= loadSandbox();
  const { handleRequest } = await sandbox;
  // Metro finds the source lines of an error and opens them in the editor.
  const isForMetro = /^\/(symbolicate|open-stack-frame)\b/.test(request.url);
  if (isForMetro || !(await handleRequest(request, response))) metro(request, response, next);
};

module.exports = config;
