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

export type Account = Omit<ReturnType<typeof addMember>, 'wallets'> & {
  wallets: Record<string, number>;
};

export const createMember = (options: MemberOptions) =>
  callControl<Account>('members', { with: options });

/** Some services refuse a request with HTTP status 200, and `S: 0` in the reply. */
export const isRefused = ({ status = 200, reply }: LoggedRequest) =>
  status >= 400 || (reply as { S?: number } | undefined)?.S === 0;

export class SandboxClient {
  constructor(
    private readonly windowId: string,
    private readonly regcode?: string,
  ) {}

  /** The requests of this window, in order. `path` is the end of a path, such as "/user/login". */
  async requests(path?: string): Promise<LoggedRequest[]> {
    const { requests } = await callControl<{ requests: LoggedRequest[] }>('requests', {
      of: this.windowId,
      path,
    });
    return requests;
  }

  /**
   * Sets a fault for this window's next request to `path`: another reply, a delay before the server
   * handles it, or a lost connection. Without `path`, it applies to any request except the chat's.
   */
  interceptNext(fault: Partial<Omit<Fault, 'name'>>) {
    return callControl('next', { of: this.windowId, ...fault });
  }

  /** Lets the server handle the requests that `delay: 'untilReleased'` holds back. */
  releaseRequests() {
    return callControl('release', { of: this.windowId });
  }

  member() {
    return this.runControl<Account>('member');
  }

  endSession() {
    return this.runControl('logout');
  }

  /** Calls a `testControl` of the sandbox for this member. */
  runControl<Reply>(control: string, fields: Fields = {}) {
    return callControl<Reply>(control, { regcode: this.regcode, ...fields });
  }
}
