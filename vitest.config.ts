import { existsSync } from 'node:fs';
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

export default defineConfig({
  test: {
    projects: [
      {
        resolve,
        test: {
          name: 'rules',
          include: ['src/**/*.test.{ts,tsx}', 'sandbox/**/*.test.ts'],
        },
      },
      {
        resolve,
        test: {
          name: 'flows',
          include: ['e2e/**/*.test.ts'],
          globalSetup: existsSync('e2e/core/setup.ts') ? 'e2e/core/setup.ts' : [],
          maxWorkers: 4,
          testTimeout: 180_000,
          expect: { poll: { timeout: 15_000 } },
        },
      },
    ],
  },
});
