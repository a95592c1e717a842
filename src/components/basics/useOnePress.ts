import { useRef, useState } from 'react';

/**
 * One step at a time: from the press until its promise settles, further presses do nothing.
 * `busy` is the name of the running step, for its spinner.
 */
export function useOnePress<Name = string>() {
  const taken = useRef(false);
  const [busy, setBusy] = useState<Name>();

  async function press(name: Name, step?: () => unknown) {
    if (taken.current) return;
    taken.current = true;
    setBusy(() => name);
    const steps = async () => step?.();
    await steps().finally(() => {
      taken.current = false;
      setBusy(undefined);
    });
  }
  return { busy, press };
}
