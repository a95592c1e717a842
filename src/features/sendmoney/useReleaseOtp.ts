import { useState } from 'react';
import { useCountdown } from '@/components/basics/useCountdown';
import { showError } from '@/core/errors';
import type { Arguments, RequestDefinition } from '@/core/requests/table';
import { useRequest } from '@/core/requests/useRequest';
import { useIsMounted } from '@/core/useIsMounted';

/**
 * `resend` requests the OTP that releases a transfer on hold; `resendIn` counts the seconds until
 * it may be requested again. The caller releases the transfer itself.
 */
export function useReleaseOtp<Body>(definition: RequestDefinition<Body, unknown>) {
  const { attempt } = useRequest(definition);
  const isMounted = useIsMounted();
  const { left, start } = useCountdown();
  const [wasSent, setSent] = useState(false);

  /** Shows errors itself, and returns whether an OTP was sent. */
  async function resend(...body: Arguments<Body>) {
    const { reply, error } = await attempt(...body);
    if (!isMounted()) return false;
    if (error) showError(error);
    if (!reply) return false;
    setSent(true);
    start(60);
    return true;
  }

  return { resendIn: left, wasSent, resend };
}
