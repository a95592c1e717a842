/*
 * Tests the ID routes with one signed-in member and one uploaded picture, both prepared while the
 * module loads. The first test follows an ID from registration to lookup, for a flow that needs
 * approval and one that doesn't. The second changes one or two fields of a good registration and
 * expects the matching refusal.
 */
import { expect, test } from 'vitest';
import { settings } from '../../src/core/settings.generated.ts';
import { addMember, md5, openSession } from '../core/members.ts';
import { runRoute } from '../core/runRoute.ts';
import files from './files.ts';
import routes, { findId, setIds } from './payoutIds.ts';

const member = addMember({});
const { regcode } = member;
const { token } = openSession(member, 'phone', true);

/**
 * Sends a signed request and returns the parsed reply. The session token is itself a field name,
 * with a hash of `regcode` and the token as its value. `given` is spread before it, so a test's
 * fields can't replace the signature by accident.
 */
function ask(method: string, given: object) {
  const actionId = `kzr_wenzo_payout/${method}`;
  const route = routes.find(({ path }) => path.endsWith(actionId));
  if (!route) throw new Error(method);
  const fields = { actionId, regcode, ...given, [token]: md5(regcode + token) };
  const headers = { authorization: `Basic ${settings.basicCredential}` };
  const type = 'application/x-www-form-urlencoded';
  return JSON.parse(String(runRoute(route, { path: route.path, headers, type, fields }, {}).body));
}

/**
 * Calls the upload handler directly, because a registration is refused unless its attachment was
 * uploaded. The cast lets the call leave out the rest of the handler's input.
 */
const { url, filename } = files[0].handle({
  params: { kind: 'remittance' },
  body: { image: { name: 'id.png' } },
} as never) as { url: string; filename: string };

const ana = { fname: 'Ana', mname: '', lname: 'Reyes', birthdate: '1990-05-17' };
/**
 * The defaults form a registration that "Corvane Padala" accepts, so a refusal comes from
 * `changes`.
 */
const register = (changes: object) =>
  ask('create_remitpayout_id3', {
    ...ana,
    idtype: '2',
    idnumber: 'N01',
    expiry: '2099-01-31T00:00:00.000Z',
    ftp_server: settings.sftpServer,
    ftp_port: settings.sftpPort,
    ftp_user: settings.sftpUser,
    sftp_pass: settings.sftpPassword,
    transtype: 'Corvane Padala',
    attachment: url,
    sftp_filename: filename,
    sftp_path: `/v1-sftp/remittance/${filename}`,
    ...changes,
  });

test('a new ID is approved at once for a payout, but not for a send', () => {
  const approved = () => ask('fetch_available_remitpayout_ids', ana);
  expect(approved().T_DATA).toHaveLength(2);
  // Removes the two sample IDs. The empty list stays in place, so the "NO DATA" below shows that
  // the new ID is still waiting.
  setIds(member, ana, []);
  const waiting = register({ transtype: 'WESTERN UNION' }).T_DATA.id;
  expect(approved()).toEqual({ S: 0, M: 'NO DATA' });
  expect(() => findId(member, ana, waiting)).toThrow();
  expect(findId(member, ana, waiting, { allowPending: true }).number).toBe('N01');
  const { id } = register({}).T_DATA;
  expect(approved().T_DATA).toMatchObject([{ id, expiry: '2099-01-31', is_expired: 'VALID' }]);
});

// The handler stops at its first failed check. "CEBUANA PAYOUT" has its `trackno` here but keeps
// the default file store fields, so `ftp_server` is the first to be refused. "PASSPORT" fails
// because `idtype` takes an id such as "1", not a description.
test.each([
  [{ transtype: 'IREMIT' }, 'trackno is required'],
  [{ transtype: 'CEBUANA PAYOUT', trackno: '1' }, 'ftp_server is not allowed'],
  [{ sftp_pass: '' }, 'sftp_pass is required'],
  [{ sftp_filename: 'other.png' }, 'Please upload a picture of the ID first.'],
  [{ expiry: '2020-01-31' }, 'This ID has expired.'],
  [{ idtype: 'PASSPORT' }, 'ID type not found.'],
])('a registration with %o is refused', (changes, M) => {
  expect(register(changes)).toEqual({ S: 0, M });
});
