import { spawnSync } from 'node:child_process';
import { cpSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import sample from '../settings.sample.json';
import { checkSettings } from './settings.cjs';

const real = {
  jsonService: 'https://json.ph',
  webPortal: 'https://portal.ph/webportal?op=pa',
  mobileService: 'https://mobile.ph',
  reportsPortal: 'https://reports.ph',
  basicCredential: 'dTpw',
  platformKey: 'k',
  placeholderIp: sample.placeholderIp,
};

test.each([
  ['the basic ones', {}, []],
  ['a trial on this computer', { jsonService: 'http://localhost:8102' }, []],
  ['a made-up value', { bdoAccount: sample.bdoAccount }, ['bdoAccount still']],
  ['a made-up address', { gateway: sample.gateway }, ['gateway still']],
  ["the servers' own value", { sftpUser: sample.sftpUser }, []],
  ['a missing basic one', { platformKey: '' }, ['platformKey is missing']],
  ['a missing first address', { jsonService: '' }, ['jsonService is missing']],
  ['no encryption', { jsonService: 'http://json.ph' }, ['jsonService must']],
  ['a name that only begins well', { maps: 'http://localhost.ph' }, ['maps must']],
  ['a slash at the end', { mobileService: 'https://mobile.ph/' }, ['mobileService must']],
  ['no scheme', { flags: 'flags.ph' }, ['flags must']],
  ['a password without encoding', { basicCredential: 'ana:secret' }, ['basicCredential must']],
  ['a password without its user', { basicCredential: 'c2VjcmV0' }, ['basicCredential must']],
  ['a password with a line break', { basicCredential: 'dTpwCg==' }, ['basicCredential must']],
  ["the chat's project", { firestore: { projectId: 'chat' } }, []],
  ['a project that is no JSON', { firestore: "{ projectId: 'chat' }" }, ['firestore must']],
  ['only the name of a project', { firestore: '"chat"' }, ['firestore must']],
  ['an address that the sample leaves empty', { truckPicture: 'http://a.ph/b' }, ['truckPicture']],
])('for real servers, %s', (_, own, faults) => {
  const found = checkSettings(sample, { ...real, ...own }).faults;
  expect(found).toEqual(faults.map((fault) => expect.stringContaining(fault)));
});

test('a build for real servers uses nothing of the sample, and names what is empty', () => {
  const { values, notes } = checkSettings(sample, { ...real, ocbcAccount: '1', bdoAcount: '1' });
  expect(values).toMatchObject({ ...real, bdoAccount: '', gateway: '', firestore: '' });
  expect(notes).toContain('bdoAcount is not a known setting');
  expect(notes).toContain('bdoAccount is empty (cash-in by deposit)');
  expect(notes).toContain('firestore is empty (chat)');
  expect(notes.join()).not.toMatch(/ocbcAccount|slipStoreUser/);
});

test('a copy of the sample is built for the sandbox server', () => {
  const changed = { ...sample, sftpUser: 'ana', gateway: '' };
  const { usesSandbox, values, faults, notes } = checkSettings(sample, changed);
  expect([usesSandbox, faults, notes]).toEqual([true, [], []]);
  expect(values).toMatchObject({ sftpUser: 'ana', gateway: sample.gateway });
});

test('a build stops at settings that do not fit real servers', () => {
  const folder = mkdtempSync(join(tmpdir(), 'corvane-'));
  for (const name of ['scripts/settings.cjs', 'settings.sample.json']) {
    cpSync(name, join(folder, name));
  }
  const own = { ...real, bdoAccount: sample.bdoAccount };
  writeFileSync(join(folder, 'settings.json'), JSON.stringify(own));
  const { CORVANE_SETTINGS, ...env } = process.env;
  const read = "require('./scripts/settings.cjs').readSettings()";
  const build = spawnSync('node', ['-e', read], { cwd: folder, env, encoding: 'utf8' });
  rmSync(folder, { recursive: true });
  expect(build).toMatchObject({ status: 1, stderr: expect.stringContaining('bdoAccount still') });
});
