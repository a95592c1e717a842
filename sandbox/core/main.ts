import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { fileURLToPath } from 'node:url';
import { settings } from '../../src/core/settings.generated.ts';
import { handleRequest } from './server.ts';
import { site } from './site.ts';

/** Only a phone's trial needs the server from elsewhere: it tells whoever asks what was typed. */
const host = settings.sandbox ? undefined : 'localhost';

/** The sandbox server with the built app, on one port; 0 takes any that is free. */
export function start(port: number): Promise<number> {
  const showSite = site(fileURLToPath(new URL('../../dist', import.meta.url)));
  const server = createServer(async (request, response) => {
    if (!(await handleRequest(request, response))) await showSite(request, response);
  });
  // A busy test would miss that its idle line was closed, and lose its next request.
  server.keepAliveTimeout = 0;
  return new Promise((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, host, () => resolve((server.address() as AddressInfo).port));
  });
}

// Started by itself, for the tests: says where it listens.
if (process.send) start(Number(process.env.PORT || 0)).then((port) => process.send?.(port));
