const { getDefaultConfig } = require('expo/metro-config');
const giveOwnChunks = require('./scripts/ownChunks.cjs');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('woff2');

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
