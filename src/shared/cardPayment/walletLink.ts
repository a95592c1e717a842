/**
 * Returns the app link to open for an address on a wallet's page, or undefined if the page may load
 * it.
 */
export function walletLink(url: string): string | undefined {
  if (url.startsWith('gcash://')) return url;
  if (!url.startsWith('intent://')) return undefined;
  const scheme = /scheme=([^;]+)/.exec(url)?.[1];
  const rest = /^intent:\/\/([^#]+)/.exec(url)?.[1];
  return scheme && rest ? `${scheme}://${rest}` : url.replace('intent://', 'gcash://');
}
