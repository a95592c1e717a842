// Reads a build's settings from settings.json and the sample. Whenever Metro starts, it writes them
// to a source file of the app, so every bundle has the current settings.
const { existsSync, readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');

const file = (path) => join(__dirname, '..', path);

function exitWith(reason) {
  console.error(reason);
  process.exit(1);
}

function json(path) {
  try {
    return JSON.parse(readFileSync(file(path), 'utf8'));
  } catch ({ message }) {
    return exitWith(`${path} can't be read: ${message}`);
  }
}

/** The `service` of a setting is the "//" heading above it, such as "every service". */
function listSettings(sample) {
  const [real, optional] = ['//real', '//may stay empty'].map((list) => sample[list].split(', '));
  const settings = [];
  let service;
  for (const [name, sampleValue] of Object.entries(sample)) {
    if (name.startsWith('//')) service = name.slice(2);
    else {
      const [isReal, isOptional] = [real, optional].map((list) => list.includes(name));
      settings.push({ name, sampleValue, service, isReal, isOptional });
    }
  }
  return settings;
}

/** Every build for real servers needs the settings under this heading of settings.sample.json. */
const alwaysRequired = 'every service';

/** An address such as "sandbox/mobile" is a path on the sandbox server. */
const onSandbox = /^sandbox(?=\/|$)/;

/** Real servers need https; http is allowed only for trying a build on this computer. */
const isValidUrl = (address) =>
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

const formats = {
  firestore: [isJsonRecord, 'must be the JSON text of the web configuration'],
  basicCredential: [isCredential, 'must be the Base64 text of user:password'],
};

function findFault({ name, sampleValue, service, isReal }, value) {
  if (!value) return service === alwaysRequired && 'is missing';
  if (value === sampleValue && !isReal) return "still has the sample's made-up value";
  const [isRight, expected] = formats[name] ?? [];
  if (isRight && !isRight(value)) return expected;
  const isAddress = [sampleValue, value].some(
    (text) => onSandbox.test(text) || /^\w+:\/\//.test(text),
  );
  return isAddress && !isValidUrl(value) && 'must begin with https:// and end without a slash';
}

/**
 * A build for real servers uses no values of the sample. `faults` stop the build, `notes` don't.
 */
function checkSettings(sample, ownSettings) {
  const settings = listSettings(sample);
  // One real address under "every service" makes this a build for real servers, so that a mistake
  // in another address stops the build instead of using the sandbox.
  const usesSandbox = !settings.some(
    ({ name, sampleValue, service }) =>
      service === alwaysRequired &&
      onSandbox.test(sampleValue) &&
      ownSettings[name] &&
      !onSandbox.test(ownSettings[name]),
  );
  const values = {};
  for (const { name, sampleValue } of settings) {
    const value = ownSettings[name] || (usesSandbox ? sampleValue : '');
    values[name] = typeof value === 'object' ? JSON.stringify(value) : String(value);
  }
  const needed = usesSandbox ? [] : settings.filter(({ name }) => name !== 'sandbox');
  const faults = needed.flatMap((setting) => {
    const fault = findFault(setting, values[setting.name]);
    return fault ? `${setting.name} ${fault}` : [];
  });
  const unknown = Object.keys(ownSettings).filter(
    (name) => !name.startsWith('//') && !Object.hasOwn(values, name),
  );
  const missing = needed.filter(({ name, isOptional }) => !values[name] && !isOptional);
  const notes = [
    ...unknown.map((name) => `${name} is not a known setting`),
    ...missing.map(({ name, service }) => `${name} is empty (${service})`),
  ];
  return { usesSandbox, values, faults, notes };
}

const faultsHeading =
  "Correct these settings in settings.json. If you don't use a service, leave its settings empty:";

/** The tests set CORVANE_SETTINGS=sample, so that settings.json is ignored. */
function readSettings() {
  const hasOwn = process.env.CORVANE_SETTINGS !== 'sample' && existsSync(file('settings.json'));
  const settings = checkSettings(json('settings.sample.json'), hasOwn ? json('settings.json') : {});
  const { faults } = settings;
  if (faults.length) exitWith([faultsHeading, ...faults].join('\n  '));
  return settings;
}

const asCode = (value) =>
  onSandbox.test(value)
    ? `sandbox + ${JSON.stringify(value.replace(onSandbox, ''))}`
    : JSON.stringify(value);

/** On a phone the app was not loaded from an address, so the sandbox's address is a setting. */
const sandboxAddress = ({ sandbox }) => `
const { location } = globalThis as { location?: { origin: string } };
const sandbox = ${sandbox ? JSON.stringify(sandbox) : "location?.origin ?? 'http://localhost:8080'"};
`;

function writeSettings() {
  const { usesSandbox, values, notes } = readSettings();
  for (const note of notes) console.warn(`settings.json: ${note}`);
  const lines = Object.entries(values).map(([name, value]) => `  ${name}: ${asCode(value)},`);
  const text = `// Written by scripts/settings.cjs from settings.json.
export const usesSandbox: boolean = ${usesSandbox};
${usesSandbox ? sandboxAddress(values) : ''}
export const settings = {
${lines.join('\n')}
};
`;
  const target = file('src/core/settings.generated.ts');
  if (!existsSync(target) || readFileSync(target, 'utf8') !== text) writeFileSync(target, text);
}

module.exports = { checkSettings, readSettings, writeSettings };
