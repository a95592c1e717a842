import { inject } from 'vitest';
import type { addMember } from '../../sandbox/core/members.ts';
import type { Fault, LoggedRequest } from '../../sandbox/core/requestLog.ts';

export type MemberOptions = NonNullable<Parameters<typeof addMember>[0]>;

type Fields = Record<string, unknown>;

export async function callControl<Reply>(control: string, fields: Fields = {}): Promise<Reply> {
  const reply = await fetch(`${inject('site')}/sandbox/${control}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(fields),
  });
  const body = await reply.json();
  if (!reply.ok) throw new Error(`${control}: ${JSON.stringify(body)}`);
  return body as Reply;
}

/** The member as the server has him. */
export type Account = Omit<ReturnType<typeof addMember>, 'wallets'> & {
  wallets: Record<string, number>;
};

export const createMember = (told: MemberOptions) =>
  callControl<Account>('members', { with: told });

/** The action service refuses under HTTP 200, with `S` 0. */
export const isRefused = ({ status = 200, reply }: LoggedRequest) =>
  status >= 400 || (reply as { S?: number } | undefined)?.S === 0;

/** The sandbox server as one window of a flow sees it. */
export class SandboxClient {
  constructor(
    private readonly visitor: string,
    private readonly regcode?: string,
  ) {}

  /** What this window sent, in order. A path is told by its end, such as "/user/login". */
  async requests(path?: string): Promise<LoggedRequest[]> {
    const { requests } = await callControl<{ requests: LoggedRequest[] }>('requests', {
      of: this.visitor,
      path,
    });
    return requests;
  }

  /** Chooses what this window's next request gets, or its next one to a path. */
  interceptNext(fault: Partial<Omit<Fault, 'name'>>) {
    return callControl('next', { of: this.visitor, ...fault });
  }

  /** Lets the requests go that were held by `delay: 'released'`. */
  releaseRequests() {
    return callControl('release', { of: this.visitor });
  }

  /** The member's wallets, report and record as they now stand. */
  member() {
    return this.runControl<Account>('member');
  }

  endSession() {
    return this.runControl('logout');
  }

  /** What a feature's own `control` offers, done for this member. */
  runControl<Reply>(control: string, fields: Fields = {}) {
    return callControl<Reply>(control, { regcode: this.regcode, ...fields });
  }
}
