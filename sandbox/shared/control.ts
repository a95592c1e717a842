import {
  addMember,
  endSessions,
  type Member,
  openSession,
  sessionRecord,
  walletList,
} from '../core/members.ts';
import { addFault, release, requestsOf } from '../core/requestLog.ts';
import { testControl } from '../core/routes.ts';
import { anything, number, oneOf, optional, text } from '../core/validators.ts';

const memberRecord = (member: Member) => ({
  ...member,
  wallets: Object.fromEntries(walletList(member).map(({ name, balance }) => [name, balance])),
});

/** Tests call these to create a member, read the app's requests, or make the next ones fail. */
export default [
  testControl('members', { isPublic: true, schema: { with: optional(anything) } }, ({ body }) => {
    const member = addMember(body.with as Parameters<typeof addMember>[0]);
    return memberRecord(member);
  }),
  testControl('member', {}, ({ member }) => memberRecord(member)),
  testControl('login', { schema: { device: text } }, ({ member, body }) =>
    sessionRecord(openSession(member, body.device, true)),
  ),
  testControl('logout', {}, ({ member }) => endSessions(member)),

  testControl(
    'requests',
    { isPublic: true, schema: { of: text, path: optional(text) } },
    ({ body }) => ({
      requests: requestsOf(body.of, body.path),
    }),
  ),
  testControl(
    'next',
    {
      isPublic: true,
      schema: {
        of: text,
        path: optional(text),
        times: optional(number),
        status: optional(number),
        body: anything,
        delay: optional(anything),
        drop: optional(oneOf('request', 'reply')),
      },
    },
    ({ body: { of: name, times = 1, delay, ...fault } }) =>
      addFault({ name, times, delay: delay as number | 'untilReleased' | undefined, ...fault }),
  ),
  testControl('release', { isPublic: true, schema: { of: text } }, ({ body }) => ({
    released: release(body.of),
  })),
];
