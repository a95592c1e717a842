import { Colors } from '@/core/colors';
import type { AlertButton } from './alert';
import { onBackKey } from './backHandler.web';
import { hideBehindDialogs } from './hideBehindDialogs';
import type { AlertContent } from './showAlert';

/** The browser's modal dialog is above everything else on the page, even other open dialogs. */
export function showAlert({ title, message, buttons, dismissable }: AlertContent) {
  return new Promise<AlertButton | undefined>((resolve) => {
    const dialog = element('dialog', {
      width: 'min(320px, calc(100vw - 48px))',
      maxHeight: '80vh',
      boxSizing: 'border-box',
      margin: 'auto',
      padding: '24px',
      border: 'none',
      borderRadius: '20px',
      boxShadow: '0 12px 40px rgba(0, 0, 0, 0.2)',
      fontFamily: 'Poppins, sans-serif',
      color: Colors.text11,
      overflowWrap: 'anywhere',
    });
    dialog.setAttribute('role', 'alertdialog');
    dialog.setAttribute('aria-label', title);

    const finish = (pressed?: AlertButton) => {
      removeBackHandler();
      dialog.close();
      dialog.remove();
      hideBehindDialogs();
      resolve(pressed);
    };
    const dismiss = () => {
      if (dismissable) finish();
      return true;
    };
    const removeBackHandler = onBackKey(dismiss);
    // Keep key events from the dialogs below: releasing Escape would close them, too.
    dialog.addEventListener('keydown', (event) => {
      event.stopPropagation();
      if (event.key === 'Escape') event.preventDefault();
    });
    dialog.addEventListener('keyup', (event) => {
      event.stopPropagation();
      if (event.key === 'Escape') dismiss();
    });

    const heading = element(
      'div',
      { fontFamily: 'Poppins-Bold', fontSize: '16px', color: Colors.text12 },
      title,
    );
    const text = element(
      'div',
      { fontSize: '14px', lineHeight: '20px', marginTop: '8px', whiteSpace: 'pre-wrap' },
      message,
    );
    const row = element('div', {
      display: 'flex',
      flexWrap: 'wrap',
      justifyContent: 'flex-end',
      gap: '8px',
    });
    row.style.marginTop = '20px';
    for (const button of buttons) {
      const pressable = element(
        'button',
        {
          minWidth: '72px',
          height: '44px',
          padding: '0 16px',
          border: 'none',
          borderRadius: '12px',
          background: Colors.colorPrimary2,
          color: Colors.text12,
          fontFamily: 'Poppins-SemiBold',
          fontSize: '14px',
          cursor: 'pointer',
        },
        button.text,
      );
      pressable.addEventListener('click', () => finish(button));
      row.append(pressable);
    }
    dialog.append(heading, ...(message ? [text] : []), row);
    document.body.append(dialog);
    dialog.showModal();
    hideBehindDialogs();
  });
}

function element<Tag extends 'dialog' | 'div' | 'button'>(
  tag: Tag,
  style: Partial<CSSStyleDeclaration>,
  text = '',
): HTMLElementTagNameMap[Tag] {
  const node = document.createElement(tag);
  Object.assign(node.style, style);
  node.textContent = text;
  return node;
}
