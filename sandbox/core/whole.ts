import type { Reply } from './services.ts';

/** A reply that stands as it is, outside the service's usual {code, message, data}. */
export class Whole {
  constructor(readonly reply: Reply) {}
}

export const whole = (body: unknown) =>
  new Whole({ status: 200, type: 'application/json', body: JSON.stringify(body) });

export const plain = (body: string) => new Whole({ status: 200, type: 'text/plain', body });

export const page = (body: string) =>
  new Whole({
    status: 200,
    type: 'text/html; charset=utf-8',
    body: `<!doctype html><meta name="viewport" content="width=device-width">${body}`,
  });

/** SVG text, or the bytes of a PNG or JPEG. */
export const picture = (body: string | Buffer, type = 'image/svg+xml') =>
  new Whole({ status: 200, type, body });
