// Reads a build's settings from settings.json and the sample. Metro's configuration writes them to
// the app when it starts, so every bundle has the current settings.
const { existsSync, readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');

const file = (path) => join(__dirname, '..', path);

function stop(reason) {
  console.error(reason);
  process.exit(1);
}

function json(path) {
  try {
    return JSON.parse(readFileSync(file(path), 'utf8'));
  } catch ({ message }) {
    return stop(`${path} can't be read: ${message}`);
  }
}

/** Lists the settings of the sample file. The heading above a setting is its `service`. */
function listSettings(sample) {
  const [real, optional] = ['//real', '//may stay empty'].map((list) => sample[list].split(', '));
  const settings = [];
  let service;
  for (const [name, given] of Object.entries(sample)) {
    if (name.startsWith('//')) service = name.slice(2);
    else {
      const [isReal, isOptional] = [real, optional].map((list) => list.includes(name));
      settings.push({ name, given, service, isReal, isOptional });
    }
  }
  return settings;
}

/** Heading of the settings that every build needs. */
const basic = 'every service';

/** An address such as "sandbox/mobile" is a path on the sandbox server. */
const onSandbox = /^sandbox(?=\/|$)/;

/** Real servers need https; http is allowed only for trying a build on this computer. */
const isFit = (address) =>
  /^https:\/\/\w|^http:\/\/localhost(:|\/|$)/.test(address) && !/\s|\/$/.test(address);

function isJsonRecord(text) {
  try {
    JSON.parse(text);
    return /^\s*{/.test(text);
  } catch {
    return false;
  }
}

function isCredential(text) {
  const decoded = Buffer.from(text, 'base64');
  return decoded.toString('base64') === text && /^[^:]+:.+$/.test(decoded);
}

/** The formats that some settings must have. */
const formats = {
  firestore: [isJsonRecord, 'must be the JSON text of the web configuration'],
  basicCredential: [isCredential, 'must be the Base64 text of user:password'],
};

function faultOf({ name, given, service, isReal }, value) {
  if (!value) return service === basic && 'is missing';
  if (value === given && !isReal) return "still has the sample's made-up value";
  const [isRight, expected] = formats[name] ?? [];
  if (isRight && !isRight(value)) return expected;
  const isAddress = [given, value].some((text) => onSandbox.test(text) || /^\w+:\/\//.test(text));
  return isAddress && !isFit(value) && 'must begin with https:// and end without a slash';
}

/**
 * A build for real servers uses no values of the sample. `faults` stop the build, `notes` don't.
 */
function checkSettings(sample, own) {
  const settings = listSettings(sample);
  // One real address makes it a build for real servers, so that a mistake in another address stops
  // the build instead of using the sandbox.
  const usesSandbox = !settings.some(
    ({ name, given, service }) =>
      service === basic && onSandbox.test(given) && own[name] && !onSandbox.test(own[name]),
  );
  const values = {};
  for (const { name, given } of settings) {
    const value = own[name] || (usesSandbox ? given : '');
    values[name] = typeof value === 'object' ? JSON.stringify(value) : String(value);
  }
  const needed = usesSandbox ? [] : settings.filter(({ name }) => name !== 'sandbox');
  const faults = needed.flatMap((setting) => {
    const fault = faultOf(setting, values[setting.name]);
    return fault ? `${setting.name} ${fault}` : [];
  });
  const unknown = Object.keys(own).filter(
    (name) => !name.startsWith('//') && !Object.hasOwn(values, name),
  );
  const missing = needed.filter(({ name, isOptional }) => !values[name] && !isOptional);
  const notes = [
    ...unknown.map((name) => `nothing reads ${name}`),
    ...missing.map(({ name, service }) => `${name} is empty (${service})`),
  ];
  return { usesSandbox, values, faults, notes };
}

const unfit =
  'settings.json does not fit real servers yet. Mend these, or empty what you do without:';

/** CORVANE_SETTINGS=sample ignores settings.json, as the tests need it. */
function readSettings() {
  const hasOwn = process.env.CORVANE_SETTINGS !== 'sample' && existsSync(file('settings.json'));
  const settings = checkSettings(json('settings.sample.json'), hasOwn ? json('settings.json') : {});
  const { faults } = settings;
  if (faults.length) stop([unfit, ...faults].join('\n  '));
  return settings;
}

const asCode = (value) =>
  onSandbox.test(value)
    ? `sandbox + ${JSON.stringify(value.replace(onSandbox, ''))}`
    : JSON.stringify(value);

/** On a phone the app was not loaded from an address, so the sandbox's address is a setting. */
const originOf = ({ sandbox }) => `
const { location } = globalThis as { location?: { origin: string } };
const sandbox = ${sandbox ? JSON.stringify(sandbox) : "location?.origin ?? 'http://localhost:8080'"};
`;

function writeSettings() {
  const { usesSandbox, values, notes } = readSettings();
  for (const note of notes) console.warn(`settings.json: ${note}`);
  const lines = Object.entries(values).map(([name, value]) => `  ${name}: ${asCode(value)},`);
  const text = `// Written by scripts/settings.cjs from settings.json.
export const usesSandbox: boolean = ${usesSandbox};
${usesSandbox ? originOf(values) : ''}
export const settings = {
${lines.join('\n')}
};
`;
  const target = file('src/core/settings.generated.ts');
  if (!existsSync(target) || readFileSync(target, 'utf8') !== text) writeFileSync(target, text);
}

module.exports = { checkSettings, readSettings, writeSettings };
