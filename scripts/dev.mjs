// Runs the app with fast reload: Metro's development server, with the sandbox server on its port.
import { spawn } from 'node:child_process';
import { root } from './run.mjs';
import { readSettings } from './settings.cjs';

const args = ['expo', 'start', '--port', process.env.PORT || '8080', ...process.argv.slice(2)];
// The setting `sandbox` is for a trial on a phone, which must reach this computer.
if (!readSettings().values.sandbox) args.push('--localhost');
const env = { ...process.env, EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' };
const options = { cwd: root, env, stdio: 'inherit', shell: process.platform === 'win32' };
spawn('npx', args, options).on('exit', (code) => process.exit(code ?? 0));
