export async function openPage(address: string) {
  // With "noopener" a blocked tab cannot be told from an opened one, so the tie is cut by hand.
  const tab = window.open(address, '_blank');
  if (!tab) throw new Error('The browser blocked the new tab.');
  tab.opener = null;
}
