// Takes a member's first steps in the Android app, with doubles of the phone's native side.
import { fork } from 'node:child_process';
import { once } from 'node:events';
import { readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { root, run } from './run.mjs';

const folder = join(root, '.expo/phone-app');

export async function walkPhoneApp() {
  // An older export must go first, because the bundle is found below as the first entry of its
  // folder.
  rmSync(folder, { recursive: true, force: true });
  // The walk compiles the bundle as JavaScript source, so it can't be bytecode.
  const plain = ['--no-bytecode', '--no-minify', '--output-dir', folder];
  const built = await run('expo', ['export', '-p', 'android', ...plain]);
  if (!built.ok) return built;

  const scripts = join(folder, '_expo/static/js/android');
  const [bundle] = readdirSync(scripts);
  const standIn = fork('sandbox/core/main.ts', { cwd: root, execArgv: ['--import', 'tsx'] });
  const [port] = await once(standIn, 'message');
  const site = `http://localhost:${port}`;
  const outcome = await run('tsx', ['scripts/phone/walk.mjs', join(scripts, bundle), site]);
  standIn.kill();
  return outcome;
}
