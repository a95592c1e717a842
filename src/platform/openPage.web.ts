export async function openPage(url: string) {
  // With "noopener", a blocked tab looks like an opened one, so remove the `opener` afterwards.
  const tab = window.open(url, '_blank');
  if (!tab) throw new Error('Your browser blocked the new tab.');
  tab.opener = null;
}
