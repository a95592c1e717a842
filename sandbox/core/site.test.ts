/*
 * Checks `siteHandler` with a real server whose folder starts out empty, as during a build. The
 * same server must answer 503 first and serve the page once `index.html` exists, without a
 * restart.
 */
import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { siteHandler } from './site.ts';

test('a request during a build gets a notice, and afterwards the page', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'site-'));
  const server = createServer(siteHandler(folder));
  onTestFinished(async () => {
    server.close();
    await rm(folder, { recursive: true });
  });
  // Port 0 makes the system pick a free port, which `ask` then looks up.
  await new Promise<void>((listening) => server.listen(0, listening));
  const ask = () => fetch(`http://localhost:${(server.address() as AddressInfo).port}/`);

  const early = await ask();
  expect([early.status, await early.text()]).toEqual([503, expect.stringContaining('being built')]);

  await writeFile(join(folder, 'index.html'), '<p>Corvane</p>');
  const late = await ask();
  expect([late.status, await late.text()]).toEqual([200, '<p>Corvane</p>']);
});
