import type { IncomingMessage } from 'node:http';
import { refuse } from './refusal.ts';
import type { Fields } from './services.ts';

export type Picture = { name: string; type: string; bytes: Buffer };

/**
 * Has no prototype, because a field named "__proto__" could change the prototype of all objects.
 */
const createFields = (): Fields => Object.create(null);

/** Converts "a[b][0]=x" to {a: {b: {0: x}}}. */
function readForm(text: string): Fields {
  const fields = createFields();
  for (const [name, value] of new URLSearchParams(text)) {
    const [first = '', ...rest] = name.split(/\]?\[|\]$/).filter((part) => part !== '');
    let parent = fields;
    let key = first;
    for (const next of rest) {
      parent[key] ??= createFields();
      parent = parent[key] as Fields;
      key = next;
    }
    parent[key] = value;
  }
  return fields;
}

async function readMultipart(bytes: Buffer, type: string): Promise<Fields> {
  const form = await new Response(new Uint8Array(bytes), { headers: { 'Content-Type': type } })
    .formData()
    .catch(() => refuse('The body must be a multipart form.', 415));
  const fields = createFields();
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
const bugTexts = new Set(['undefined', 'null', 'NaN', '[object Object]', 'Invalid Date']);

function refuseBugTexts(name: string, value: unknown) {
  if (typeof value === 'string' && bugTexts.has(value))
    refuse(`${name} must not be "${value}", which looks like a bug in the app.`);
  if (typeof value !== 'object' || value === null || Buffer.isBuffer(value)) return;
  for (const [key, child] of Object.entries(value)) refuseBugTexts(`${name}.${key}`, child);
}

const tenMegabytes = 10 * 1024 * 1024;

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
    ? await readMultipart(bytes, type)
    : type.startsWith('application/x-www-form-urlencoded')
      ? readForm(bytes.toString())
      : readJson(bytes.toString());
  if (!allowsAnyText)
    for (const [name, value] of Object.entries(fields)) refuseBugTexts(name, value);
  return fields;
}
