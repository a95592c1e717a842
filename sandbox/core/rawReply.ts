import type { Reply } from './services.ts';

/** A reply that is sent as it is, without the fields that the service usually adds. */
export class RawReply {
  constructor(readonly reply: Reply) {}
}

export const rawReply = (body: unknown) =>
  new RawReply({ status: 200, type: 'application/json', body: JSON.stringify(body) });

export const textReply = (body: string) => new RawReply({ status: 200, type: 'text/plain', body });

export const pageReply = (body: string) =>
  new RawReply({
    status: 200,
    type: 'text/html; charset=utf-8',
    body: `<!doctype html><meta name="viewport" content="width=device-width">${body}`,
  });

export const pictureReply = (body: string | Buffer, type = 'image/svg+xml') =>
  new RawReply({ status: 200, type, body });

const escapeHtml = (text: string) => text.replace(/[<&]/g, (sign) => `&#${sign.charCodeAt(0)};`);

export function portalReceipt(title: string, rows: Record<string, string>) {
  const lines = Object.entries(rows).map(
    ([label, value]) => `<p><small>${label}</small><br><b>${escapeHtml(value)}</b>`,
  );
  return pageReply(`<title>${title}</title>
<body style="font: 16px/1.5 sans-serif; margin: 48px auto; max-width: 360px; padding: 0 24px">
<h1 style="font-size: 24px">${title}</h1>${lines.join('')}`);
}
