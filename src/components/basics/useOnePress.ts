import { useRef, useState } from 'react';

/**
 * Prevents double presses: until the promise of a press settles, further presses are ignored.
 * `busy` is the name of the running action, for its spinner.
 */
export function useOnePress<Name = string>() {
  const isRunning = useRef(false);
  const [busy, setBusy] = useState<Name>();

  async function press(name: Name, action?: () => unknown) {
    if (isRunning.current) return;
    isRunning.current = true;
    setBusy(() => name);
    const runAction = async () => action?.();
    await runAction().finally(() => {
      isRunning.current = false;
      setBusy(undefined);
    });
  }
  return { busy, press };
}
