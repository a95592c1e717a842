import { useState } from 'react';
import { useCountdown } from '@/components/basics/useCountdown';
import type { Arguments, RequestDefinition } from '@/core/requests/table';
import { useRequest } from '@/core/requests/useRequest';

/**
 * The code that releases a held send, as far as asking for it goes: at once, and then every 60 seconds.
 * `resendIn` and `resend` fit the kit's `OtpDialog`; the release itself is a `payment` of the caller's.
 */
export function useReleaseOtp<Body>(definition: RequestDefinition<Body, unknown>) {
  const { send } = useRequest(definition);
  const { left, start } = useCountdown();
  const [wasSent, setSent] = useState(false);

  /** Shows a failure itself, and says whether a code is on its way. */
  async function resend(...body: Arguments<Body>) {
    if (!(await send(...body))) return false;
    setSent(true);
    start(60);
    return true;
  }

  return { resendIn: left, wasSent, resend };
}
