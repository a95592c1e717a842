/** Hides all but the topmost dialog from screen readers. Call it when a dialog opens or closes. */
export function hideBehindDialogs() {
  const dialogs = document.querySelectorAll('dialog[open], [aria-modal="true"]');
  const top = document.querySelector('dialog[open]') ?? dialogs[dialogs.length - 1];
  for (const layer of document.body.children) {
    if (top && !layer.contains(top)) layer.setAttribute('aria-hidden', 'true');
    else layer.removeAttribute('aria-hidden');
  }
}
