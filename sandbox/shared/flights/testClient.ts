import { settings } from '../../../src/core/settings.generated.ts';
import { addMember, md5, openSession } from '../../core/members.ts';
import { runRoute } from '../../core/runRoute.ts';

export function createTestClient(routes: readonly Parameters<typeof runRoute>[0][]) {
  const member = addMember({ wallets: { Wallet: 1_000_000 } });
  const { regcode, transpass } = member;
  const { token } = openSession(member, 'phone', true);

  return function ask(actionId: string, given: object) {
    const route = routes.find(({ path }) => path.endsWith(actionId));
    if (!route) throw new Error(actionId);
    const digest = md5(regcode + token + ('transpass' in given ? md5(transpass) : ''));
    const fields = {
      actionId: route.path.split('/').slice(-2).join('/'),
      regcode,
      SKT: token,
      ip_address: '0.0.0.0',
      ...given,
      [token]: digest,
    };
    const headers = { authorization: `Basic ${settings.basicCredential}` };
    const type = 'application/x-www-form-urlencoded';
    return JSON.parse(
      String(runRoute(route, { path: route.path, headers, type, fields }, {}).body),
    );
  };
}
