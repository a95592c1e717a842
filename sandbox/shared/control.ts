import { anything, maybe, number, oneOf, text } from '../core/kinds.ts';
import {
  addMember,
  endSessions,
  type Member,
  openSession,
  sessionRecord,
  walletList,
} from '../core/members.ts';
import { prepare, release, requestsOf } from '../core/requestLog.ts';
import { control } from '../core/routes.ts';

const view = (member: Member) => ({
  ...member,
  wallets: Object.fromEntries(walletList(member).map(({ name, balance }) => [name, balance])),
});

/** How tests set the scene: every one of them has its own member and its own troubles. */
export default [
  control('members', { open: true, takes: { with: maybe(anything) } }, ({ body }) => {
    const member = addMember(body.with as Parameters<typeof addMember>[0]);
    return view(member);
  }),
  control('member', {}, ({ member }) => view(member)),
  control('login', { takes: { device: text } }, ({ member, body }) =>
    sessionRecord(openSession(member, body.device, true)),
  ),
  control('logout', {}, ({ member }) => endSessions(member)),

  control('requests', { open: true, takes: { of: text, path: maybe(text) } }, ({ body }) => ({
    requests: requestsOf(body.of, body.path),
  })),
  control(
    'next',
    {
      open: true,
      takes: {
        of: text,
        path: maybe(text),
        times: maybe(number),
        status: maybe(number),
        body: anything,
        delay: maybe(anything),
        lose: maybe(oneOf('request', 'reply')),
      },
    },
    ({ body: { of: name, times = 1, delay, ...fault } }) =>
      prepare({ name, times, delay: delay as number | 'released' | undefined, ...fault }),
  ),
  control('release', { open: true, takes: { of: text } }, ({ body }) => ({
    released: release(body.of),
  })),
];
