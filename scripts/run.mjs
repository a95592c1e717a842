import { spawn } from 'node:child_process';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Returns the program's output instead of showing it. */
export function run(program, args, { folder = root, env = {} } = {}) {
  return new Promise((resolve) => {
    const child = spawn('npx', [program, ...args], {
      cwd: folder,
      env: { ...process.env, CI: '1', NO_COLOR: '1', EXPO_NO_TELEMETRY: '1', ...env },
      shell: process.platform === 'win32',
    });
    let text = '';
    for (const stream of [child.stdout, child.stderr]) {
      stream.on('data', (chunk) => {
        text += chunk;
      });
    }
    child.on('close', (code) => resolve({ ok: code === 0, text }));
  });
}
