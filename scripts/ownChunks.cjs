// A page loads at its start whatever two lazily loaded parts have in common, so each new feature
// would make the first screen slower. Here every part gets its own copy of what it needs instead;
// a module that is there already is not run again.
const { createHash } = require('node:crypto');

/** The modules of a built file, by their number, with the numbers of those they need at once. */
function modulesOf({ source }) {
  const modules = new Map();
  for (const line of source.split('\n')) {
    const [, id, list] = /,(\d+),(\[[\d,]*\]|\{[^{}]*(?:\{[^{}]*\})?[^{}]*\})\);$/.exec(line) ?? [];
    if (!line.startsWith('__d(') || id === undefined) continue;
    const { paths = {}, ...needs } = JSON.parse(list);
    const atOnce = Object.values(needs).filter((need) => !(need in paths));
    modules.set(Number(id), { line, needs: atOnce });
  }
  return modules;
}

const digest = (text) => createHash('md5').update(text).digest('hex');

module.exports = function giveOwnChunks({ artifacts, ...others }) {
  const common = artifacts.find(({ filename }) => /\/__common-\w+\.js$/.test(filename));
  if (!common) return { artifacts, ...others };
  const shared = modulesOf(common);
  const scripts = artifacts.filter(({ type }) => type === 'js' && !/__expo-metro/.test(type));

  const renamed = [];
  for (const script of scripts) {
    if (script === common) continue;
    const taken = new Set();
    const take = (needs) => {
      for (const id of needs) {
        if (!shared.has(id) || taken.has(id)) continue;
        taken.add(id);
        take(shared.get(id).needs);
      }
    };
    for (const { needs } of modulesOf(script).values()) take(needs);
    if (taken.size)
      script.source = [...[...taken].map((id) => shared.get(id).line), script.source].join('\n');
    renamed.push([
      script.filename,
      script.filename.replace(/-\w{32}\.js$/, `-${digest(script.source)}.js`),
    ]);
    script.metadata.requires = script.metadata.requires.filter((name) => name !== common.filename);
  }

  const rename = (text) =>
    renamed.reduce((all, [before, after]) => all.replaceAll(before, after), text);
  for (const script of scripts) {
    script.filename = rename(script.filename);
    script.source = rename(script.source);
    script.metadata.requires = script.metadata.requires.map(rename);
  }
  return { artifacts: artifacts.filter((each) => each !== common), ...others };
};
