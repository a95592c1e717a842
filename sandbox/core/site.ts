/*
 * Serves the built app from a folder. `sendFile` picks the file or falls back to `index.html`,
 * answers 304 if the browser's copy is current, and otherwise sends the bytes, compressed if that
 * suits the type and the browser. `siteHandler` turns a missing page into a notice. Compressed
 * bytes are kept in memory for later requests.
 */
import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const contentTypes: Record<string, string> = {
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

const compressors = {
  // Brotli's default quality, 11, is much slower, and the first request for a file waits for the
  // result.
  br: (bytes: Buffer) =>
    promisify(brotliCompress)(bytes, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }),
  gzip: promisify(gzip),
};

const compressedFiles = new Map<string, Promise<Buffer>>();

const isFile = (path: string) =>
  stat(path).then(
    (found) => found.isFile(),
    () => false,
  );

function compress(path: string, etag: string, encoding: keyof typeof compressors) {
  const key = `${encoding} ${path} ${etag}`;
  // The map holds promises, so requests that arrive during a compression share it.
  const bytes = compressedFiles.get(key) ?? readFile(path).then(compressors[encoding]);
  compressedFiles.set(key, bytes);
  // A failure is forgotten, so the next request tries again; this caller still gets the error
  // through `bytes`.
  bytes.catch(() => compressedFiles.delete(key));
  return bytes;
}

async function sendFile(folder: string, request: IncomingMessage, response: ServerResponse) {
  const { url = '/', headers } = request;
  // The leading slash makes `normalize` drop a `..` above the root: "/../a.js" becomes "/a.js".
  const requestedPath = join(folder, normalize(`/${url.split('?')[0]}`));
  const path = (await isFile(requestedPath)) ? requestedPath : join(folder, 'index.html');
  // A missing "/logo.png" gets 404, not the page. A missing "/index.html" goes on to `stat`, whose
  // ENOENT leads to the notice.
  if (path !== requestedPath && extname(requestedPath)) return response.writeHead(404).end();

  const type = contentTypes[extname(path)] ?? 'application/octet-stream';
  // Browsers may keep a file forever if its name contains a hash, because a new version gets a new
  // name.
  const hasHash = /[.-][0-9a-f]{32}\./.test(path);
  const { mtimeMs, size } = await stat(path);
  const etag = `"${mtimeMs}-${size}"`;
  const head = {
    'Content-Type': type,
    'Cache-Control': hasHash ? 'public, max-age=31536000, immutable' : 'no-cache',
    Vary: 'Accept-Encoding',
    ETag: etag,
  };
  if (headers['if-none-match'] === etag) return response.writeHead(304, head).end();

  const accepts = String(headers['accept-encoding']);
  const accepted = accepts.includes('br') ? 'br' : accepts.includes('gzip') ? 'gzip' : undefined;
  // PNG, JPEG, WebP and WOFF2 files are compressed already and go out as they are.
  const encoding = /text|json|svg|wasm|font\/ttf/.test(type) && accepted;
  const bytes = await (encoding ? compress(path, etag, encoding) : readFile(path));
  if (encoding) response.setHeader('Content-Encoding', encoding);
  return response.writeHead(200, { ...head, 'Content-Length': bytes.length }).end(bytes);
}

/** A path without a file extension is a screen, and gets the app's page. */
export const siteHandler =
  (folder: string) => (request: IncomingMessage, response: ServerResponse) =>
    sendFile(folder, request, response).catch((error: NodeJS.ErrnoException) => {
      // A build empties the folder first, so the page may be missing for a while.
      if (error.code !== 'ENOENT') throw error;
      response
        .writeHead(503, { 'Content-Type': 'text/plain', 'Cache-Control': 'no-store', Refresh: '2' })
        .end('The app is being built. This page will refresh automatically.');
    });
