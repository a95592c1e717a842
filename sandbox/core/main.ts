import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { fileURLToPath } from 'node:url';
import { settings } from '../../src/core/settings.generated.ts';
import { handleRequest } from './server.ts';
import { siteHandler } from './site.ts';

/**
 * Other devices may connect only for a test on a phone, because the sandbox shows anyone what
 * members typed.
 */
const host = settings.sandbox ? undefined : 'localhost';

/** Port 0 picks a free port. */
export function start(port: number): Promise<number> {
  const serveSite = siteHandler(fileURLToPath(new URL('../../dist', import.meta.url)));
  const server = createServer(async (request, response) => {
    if (!(await handleRequest(request, response))) await serveSite(request, response);
  });
  // Never close idle connections: a test that reuses a closed one loses its request.
  server.keepAliveTimeout = 0;
  return new Promise((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, host, () => resolve((server.address() as AddressInfo).port));
  });
}

// Tests start this file as a child process, which tells them its port.
if (process.send) start(0).then((port) => process.send?.(port));
