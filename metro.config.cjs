const { getDefaultConfig } = require('expo/metro-config');
const giveOwnChunks = require('./scripts/ownChunks.cjs');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('woff2');

// The phone's animation library is far too heavy for a page; a small twin does the same there.
const twin = `${__dirname}/src/platform/reanimated.web.tsx`;
config.resolver.resolveRequest = (context, name, platform) => {
  if (platform !== 'web' || name !== 'react-native-reanimated') {
    return context.resolveRequest(context, name, platform);
  }
  const isOurs = context.originModulePath.startsWith(`${__dirname}/src/`);
  return isOurs ? { type: 'sourceFile', filePath: twin } : { type: 'empty' };
};

// While developing, the stand-in server answers on the port of the development server.
async function loadStandIn() {
  const { register } = await import('tsx/esm/api');
  register();
  return import('./sandbox/core/server.ts');
}

let standIn;
config.server.enhanceMiddleware = (metro) => async (request, response, next) => {
  standIn ??= loadStandIn();
  const { answer } = await standIn;
  if (!(await answer(request, response))) metro(request, response, next);
};

const serialize = config.serializer.customSerializer;
config.serializer.customSerializer = Object.assign(async (...given) => {
  const result = await serialize(...given);
  return result.artifacts && given[3].serializerOptions?.splitChunks
    ? giveOwnChunks(result)
    : result;
}, serialize);

module.exports = config;
