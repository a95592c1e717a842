import { useState } from 'react';
import { Dialog } from '@/components/dialogs/Dialog';
import { useIsMounted } from '@/core/useIsMounted';
import { alert } from '@/platform/alert';

/**
 * The end of a registration: `tell` opens the `notice`, and closing that leads on. A member who has
 * left the form by then hears it where they are, and stays there.
 */
export function useRegistrationNotice(onClose: () => void) {
  const [message, setMessage] = useState<string>();
  const isMounted = useIsMounted();

  function close() {
    setMessage(undefined);
    onClose();
  }

  return {
    tell: (news: string) => (isMounted() ? setMessage(news) : alert('Information', news)),
    noticeDialog: <Dialog visible={message !== undefined} message={message} onClose={close} />,
  };
}
