import type { IncomingMessage } from 'node:http';
import { refuse } from './refusal.ts';
import type { Fields } from './services.ts';

export type Picture = { name: string; type: string; bytes: Buffer };

/**
 * Has no prototype, because a field named "__proto__" could change the prototype of all objects.
 */
const noFields = (): Fields => Object.create(null);

/** Converts "a[b][0]=x" to {a: {b: {0: x}}}. */
function readForm(text: string): Fields {
  const fields = noFields();
  for (const [name, value] of new URLSearchParams(text)) {
    const [first = '', ...rest] = name.split(/\]?\[|\]$/).filter((part) => part !== '');
    let place = fields;
    let key = first;
    for (const next of rest) {
      place[key] ??= noFields();
      place = place[key] as Fields;
      key = next;
    }
    place[key] = value;
  }
  return fields;
}

async function readParts(bytes: Buffer, type: string): Promise<Fields> {
  const form = await new Response(new Uint8Array(bytes), { headers: { 'Content-Type': type } })
    .formData()
    .catch(() => refuse('The body must be a multipart form.', 415));
  const fields = noFields();
  // React Native's types don't say that a form can be iterated.
  for (const [name, value] of form as unknown as Iterable<[string, string | File]>) {
    fields[name] =
      typeof value === 'string'
        ? value
        : { name: value.name, type: value.type, bytes: Buffer.from(await value.arrayBuffer()) };
  }
  return fields;
}

function readJson(text: string): Fields {
  try {
    const value = JSON.parse(text);
    if (typeof value === 'object' && value && !Array.isArray(value)) return value;
  } catch {}
  return refuse('The body must be a JSON object.', 415);
}

/** Texts that the app sends only by mistake. */
const slips = new Set(['undefined', 'null', 'NaN', '[object Object]', 'Invalid Date']);

function checkSlips(name: string, value: unknown) {
  if (typeof value === 'string' && slips.has(value)) refuse(`${name} must not be "${value}".`);
  if (typeof value !== 'object' || value === null || Buffer.isBuffer(value)) return;
  for (const [key, member] of Object.entries(value)) checkSlips(`${name}.${key}`, member);
}

const tenMegabytes = 10 * 1024 * 1024;

/** `allowsAnyText` also accepts texts like "undefined", which members may write in the chat. */
export async function readBody(request: IncomingMessage, allowsAnyText = false): Promise<Fields> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += chunk.length;
    if (size > tenMegabytes) refuse('The body must not be larger than 10 MB.', 413);
    chunks.push(chunk);
  }
  const bytes = Buffer.concat(chunks);
  const type = request.headers['content-type'] ?? '';
  const fields = type.startsWith('multipart/form-data')
    ? await readParts(bytes, type)
    : type.startsWith('application/x-www-form-urlencoded')
      ? readForm(bytes.toString())
      : readJson(bytes.toString());
  if (!allowsAnyText) for (const [name, value] of Object.entries(fields)) checkSlips(name, value);
  return fields;
}
