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

/** The built app in `folder`; an address without a file is one of the app's own. */
export function site(folder: string) {
  return async ({ url = '/', headers }: IncomingMessage, response: ServerResponse) => {
    const asked = join(folder, normalize(`/${url.split('?')[0]}`));
    const path = (await isFile(asked)) ? asked : join(folder, 'index.html');
    if (path !== asked && extname(asked)) return response.writeHead(404).end();

    const type = types[extname(path)] ?? 'application/octet-stream';
    // Built files carry a digest in their names; page and pictures are always asked for anew.
    const named = /[.-][0-9a-f]{32}\./.test(path);
    response.setHeader('Content-Type', type);
    response.setHeader('Cache-Control', named ? 'public, max-age=31536000, immutable' : 'no-cache');
    response.setHeader('Vary', 'Accept-Encoding');
    const { mtimeMs, size } = await stat(path);
    const state = `"${mtimeMs}-${size}"`;
    response.setHeader('ETag', state);
    if (headers['if-none-match'] === state) return response.writeHead(304).end();

    const accepts = String(headers['accept-encoding']);
    const packing = accepts.includes('br') ? 'br' : accepts.includes('gzip') ? 'gzip' : undefined;
    if (!packing || !/text|json|svg|wasm|font\/ttf/.test(type)) {
      return response.end(await readFile(path));
    }
    const key = `${packing} ${path} ${state}`;
    if (!packed.has(key)) packed.set(key, readFile(path).then(packers[packing]));
    response.setHeader('Content-Encoding', packing);
    return response.end(await packed.get(key));
  };
}
