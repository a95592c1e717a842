import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
};

const packers = {
  br: (bytes: Buffer) =>
    promisify(brotliCompress)(bytes, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }),
  gzip: promisify(gzip),
};

const packed = new Map<string, Promise<Buffer>>();

const isFile = (path: string) =>
  stat(path).then(
    (found) => found.isFile(),
    () => false,
  );

function pack(path: string, state: string, packing: keyof typeof packers) {
  const key = `${packing} ${path} ${state}`;
  const bytes = packed.get(key) ?? readFile(path).then(packers[packing]);
  packed.set(key, bytes);
  bytes.catch(() => packed.delete(key));
  return bytes;
}

async function show(folder: string, request: IncomingMessage, response: ServerResponse) {
  const { url = '/', headers } = request;
  const asked = join(folder, normalize(`/${url.split('?')[0]}`));
  const path = (await isFile(asked)) ? asked : join(folder, 'index.html');
  if (path !== asked && extname(asked)) return response.writeHead(404).end();

  const type = types[extname(path)] ?? 'application/octet-stream';
  // Built files have a hash in their names, so browsers may keep them forever.
  const named = /[.-][0-9a-f]{32}\./.test(path);
  const { mtimeMs, size } = await stat(path);
  const state = `"${mtimeMs}-${size}"`;
  const head = {
    'Content-Type': type,
    'Cache-Control': named ? 'public, max-age=31536000, immutable' : 'no-cache',
    Vary: 'Accept-Encoding',
    ETag: state,
  };
  if (headers['if-none-match'] === state) return response.writeHead(304, head).end();

  const accepts = String(headers['accept-encoding']);
  const offered = accepts.includes('br') ? 'br' : accepts.includes('gzip') ? 'gzip' : undefined;
  const packing = /text|json|svg|wasm|font\/ttf/.test(type) && offered;
  const bytes = await (packing ? pack(path, state, packing) : readFile(path));
  if (packing) response.setHeader('Content-Encoding', packing);
  return response.writeHead(200, { ...head, 'Content-Length': bytes.length }).end(bytes);
}

/** Serves the built app in `folder`. A path without a file is a screen, and gets the app's page. */
export const site = (folder: string) => (request: IncomingMessage, response: ServerResponse) =>
  show(folder, request, response).catch((error: NodeJS.ErrnoException) => {
    // A build empties the folder first, so the page may be missing for a while.
    if (error.code !== 'ENOENT') throw error;
    response
      .writeHead(503, { 'Content-Type': 'text/plain', 'Cache-Control': 'no-store', Refresh: '2' })
      .end('The app is being built. This page will refresh automatically.');
  });
