import { createServer } from 'node:http';
import { fileURLToPath } from 'node:url';
import { answer } from './server.ts';
import { site } from './site.ts';

const port = Number(process.env.PORT || 8080);
const showSite = site(fileURLToPath(new URL('../../dist', import.meta.url)));

createServer(async (request, response) => {
  if (!(await answer(request, response))) await showSite(request, response);
}).listen(port, () => console.log(`Corvane: http://localhost:${port}`));
