// Expo puts all modules that any two lazy chunks share into one script that every page loads first,
// so each new feature would slow down the start. Here, each lazy chunk contains every module that
// it needs and the start lacks. A module that is already loaded doesn't run again.
const {
  precomputeChunkFilenames,
} = require('@expo/metro-config/build/serializer/computeChunkFilenames');
const expo = require('@expo/metro-config/build/serializer/serializeChunks');

const { Chunk, graphToSerialAssetsAsync } = expo;

/** Finds the modules that load together with `entry`, and those that load later. */
function modulesFrom(entry, modules) {
  const now = new Set([entry]);
  const later = new Set();
  for (const { dependencies } of now) {
    for (const { absolutePath, data } of dependencies.values()) {
      const needed = modules.get(absolutePath);
      if (needed) (data.data.asyncType ? later : now).add(needed);
    }
  }
  return { now, later };
}

function makeChunks(entryFile, preModules, graph, options) {
  const start = new Chunk(entryFile, [], graph, options, false, false, true);
  start.preModules = new Set(preModules);
  const { now, later } = modulesFrom(graph.dependencies.get(entryFile), graph.dependencies);
  start.deps = now;

  const chunks = new Map([...now].map(({ path }) => [path, start]));
  for (const entry of later) {
    if (now.has(entry)) continue;
    const chunk = new Chunk(entry.path, [entry], graph, options, true);
    const needs = modulesFrom(entry, graph.dependencies);
    chunk.deps = new Set([...needs.now].filter((module) => !now.has(module)));
    chunks.set(entry.path, chunk);
    for (const next of needs.later) later.add(next);
  }
  return chunks;
}

expo.graphToSerialAssetsAsync = async (config, output, entryFile, preModules, graph, options) => {
  const args = [config, output, entryFile, preModules, graph, options];
  const { artifacts, assets } = await graphToSerialAssetsAsync(...args);
  if (!output.splitChunks) return { artifacts, assets };

  const chunksByPath = makeChunks(entryFile, preModules, graph, options);
  const chunks = new Set(chunksByPath.values());
  const serializerConfig = config.serializer;
  const names = { chunks, chunksByPath, serializerConfig, recomputeChunkNames: true };
  const filenames = precomputeChunkFilenames(names);
  const scripts = await Promise.all(
    [...chunks].map((chunk) =>
      chunk.serializeToAssetsAsync(serializerConfig, chunksByPath, filenames, output),
    ),
  );
  const others = artifacts.filter(({ type }) => type !== 'js' && type !== 'map');
  return { artifacts: [...scripts.flat(), ...others], assets };
};
