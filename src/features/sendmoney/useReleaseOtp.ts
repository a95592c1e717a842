import { useState } from 'react';
import { useCountdown } from '@/components/basics/useCountdown';
import type { Arguments, RequestDefinition } from '@/core/requests/table';
import { useRequest } from '@/core/requests/useRequest';

/**
 * `resend` requests the OTP that releases a transfer on hold; `resendIn` counts the seconds until
 * it may be requested again. The caller releases the transfer itself.
 */
export function useReleaseOtp<Body>(definition: RequestDefinition<Body, unknown>) {
  const { send } = useRequest(definition);
  const { left, start } = useCountdown();
  const [wasSent, setSent] = useState(false);

  /** Shows errors itself, and returns whether an OTP was sent. */
  async function resend(...body: Arguments<Body>) {
    if (!(await send(...body))) return false;
    setSent(true);
    start(60);
    return true;
  }

  return { resendIn: left, wasSent, resend };
}
