/**
 * Returns the app link to open for an address on a wallet's page, or undefined if the page may load
 * it.
 */
export function walletLink(address: string): string | undefined {
  if (address.startsWith('gcash://')) return address;
  if (!address.startsWith('intent://')) return undefined;
  const scheme = /scheme=([^;]+)/.exec(address)?.[1];
  const rest = /^intent:\/\/([^#]+)/.exec(address)?.[1];
  return scheme && rest ? `${scheme}://${rest}` : address.replace('intent://', 'gcash://');
}
