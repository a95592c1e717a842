import { useState } from 'react';
import { Dialog } from '@/components/dialogs/Dialog';
import { useIsMounted } from '@/core/useIsMounted';
import { alert } from '@/platform/alert';

/**
 * Reports a finished registration: `showNotice` opens `noticeDialog`, and closing the dialog calls
 * `onClose`. A member who has left the form gets an alert instead, and stays where they are.
 */
export function useRegistrationNotice(onClose: () => void) {
  const [message, setMessage] = useState<string>();
  const isMounted = useIsMounted();

  function close() {
    setMessage(undefined);
    onClose();
  }

  return {
    showNotice: (text: string) => (isMounted() ? setMessage(text) : alert('Information', text)),
    noticeDialog: <Dialog visible={message !== undefined} message={message} onClose={close} />,
  };
}
