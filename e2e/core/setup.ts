import { fork } from 'node:child_process';
import { once } from 'node:events';
import { chromium } from 'playwright-core';
import type { TestProject } from 'vitest/node';
import { findBrowser } from '../../scripts/browser.mjs';

declare module 'vitest' {
  interface ProvidedContext {
    driver: 'browser' | 'phone';
    site: string;
    browser: string;
  }
}

/**
 * Starts the server and the browser that all tests of a project share. The phone needs no browser.
 */
export default async function setup(project: TestProject) {
  const server = fork('sandbox/core/main.ts', { execArgv: ['--import', 'tsx'] });
  const [port] = await once(server, 'message');
  const isPhone = project.name === 'phone';
  const browser = isPhone
    ? undefined
    : await chromium.launchServer({
        executablePath: findBrowser(),
        // Blocks every host but the sandbox server.
        args: ['--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE localhost'],
      });
  project.provide('driver', isPhone ? 'phone' : 'browser');
  project.provide('site', `http://localhost:${port}`);
  project.provide('browser', browser?.wsEndpoint() ?? '');
  return async () => {
    await browser?.close();
    server.kill();
  };
}
