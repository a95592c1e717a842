/** Leaves only the topmost dialog to screen readers; called whenever a dialog came or went. */
export function hideBehindDialogs() {
  const dialogs = document.querySelectorAll('dialog[open], [aria-modal="true"]');
  const top = document.querySelector('dialog[open]') ?? dialogs[dialogs.length - 1];
  for (const layer of document.body.children) {
    if (top && !layer.contains(top)) layer.setAttribute('aria-hidden', 'true');
    else layer.removeAttribute('aria-hidden');
  }
}
