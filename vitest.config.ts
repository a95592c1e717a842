import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';

const src = fileURLToPath(new URL('./src/', import.meta.url));

const resolve = {
  alias: [
    { find: /^@\//, replacement: src },
    { find: /^react-native$/, replacement: 'react-native-web' },
  ],
  extensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.mjs', '.js', '.json'],
};

/** On a busy machine, replies can take longer than the default of one second. */
const expect = { poll: { timeout: 15_000 } };

/** The same tests run in the browser and on the phone: the setup goes by the project's name. */
const flows = (name: string) => ({
  resolve,
  test: {
    name,
    include: ['e2e/**/*.test.ts'],
    globalSetup: 'e2e/core/setup.ts',
    maxWorkers: 4,
    testTimeout: 180_000,
    expect,
  },
});

export default defineConfig({
  test: {
    projects: [
      {
        resolve,
        test: {
          name: 'rules',
          testTimeout: 60_000,
          expect,
          include: ['src/**/*.test.{ts,tsx}', 'sandbox/**/*.test.ts', 'scripts/*.test.ts'],
        },
      },
      flows('flows'),
      flows('phone'),
    ],
  },
});
