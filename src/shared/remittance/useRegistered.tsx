import { useState } from 'react';
import { Dialog } from '@/components/dialogs/Dialog';
import { useIsMounted } from '@/core/useIsMounted';
import { alert } from '@/platform/alert';

/**
 * The end of a registration: `tell` opens the `notice`, and closing that leads on. A member who has
 * left the form by then hears it where they are, and stays there.
 */
export function useRegistered(leadOn: () => void) {
  const [message, setMessage] = useState<string>();
  const isMounted = useIsMounted();

  function close() {
    setMessage(undefined);
    leadOn();
  }

  return {
    tell: (news: string) => (isMounted() ? setMessage(news) : alert('Information', news)),
    notice: <Dialog visible={message !== undefined} message={message} onClose={close} />,
  };
}
