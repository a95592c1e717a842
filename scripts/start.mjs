// Builds the browser app if its sources have changed, and serves it with the sandbox server.
import { register } from 'tsx/esm/api';
import { buildSite } from './build.mjs';

console.log('Building the app…');
const { ok, text } = await buildSite();
if (!ok) {
  console.error(text);
  process.exit(1);
}

register();
const { start } = await import('../sandbox/core/main.ts');
const { greeting } = await import('../sandbox/core/demo.ts');
const { usesSandbox } = await import('../src/core/settings.generated.ts');
const port = Number(process.env.PORT || 8080);
try {
  const usedPort = await start(port);
  console.log(
    usesSandbox ? greeting(usedPort) : `Corvane, with your servers: http://localhost:${usedPort}`,
  );
} catch (error) {
  if (error.code !== 'EADDRINUSE') throw error;
  console.error(`Port ${port} is taken. Choose another: PORT=${port + 1} npm start`);
  process.exit(1);
}
