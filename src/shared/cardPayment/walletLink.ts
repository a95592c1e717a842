/** What the phone must open in place of an address of a wallet's page; nothing for one that the page may load. */
export function walletLink(address: string): string | undefined {
  if (address.startsWith('gcash://')) return address;
  if (!address.startsWith('intent://')) return undefined;
  const scheme = /scheme=([^;]+)/.exec(address)?.[1];
  const rest = /^intent:\/\/([^#]+)/.exec(address)?.[1];
  return scheme && rest ? `${scheme}://${rest}` : address.replace('intent://', 'gcash://');
}
