import { useRef, useState } from 'react';

/**
 * Prevents double presses: until the promise of a press settles, further presses are ignored.
 * `busy` is the name of the running action, for its spinner.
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
