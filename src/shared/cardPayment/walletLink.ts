/**
 * Turns a `gcash://` or `intent://` link of GCash's payment page into one that opens the GCash app.
 * Returns undefined for any other link.
 */
export function walletLink(url: string): string | undefined {
  if (url.startsWith('gcash://')) return url;
  if (!url.startsWith('intent://')) return undefined;
  const scheme = /scheme=([^;]+)/.exec(url)?.[1];
  const rest = /^intent:\/\/([^#]+)/.exec(url)?.[1];
  return scheme && rest ? `${scheme}://${rest}` : url.replace('intent://', 'gcash://');
}
