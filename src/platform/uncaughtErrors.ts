type Handler = (error: unknown, isFatal: boolean) => void;
type ErrorUtils = { getGlobalHandler(): Handler; setGlobalHandler(handler: Handler): void };

/** Hears of errors that no one caught, and then leaves them to the phone as before. */
export function onUncaughtError(report: Handler) {
  const { ErrorUtils: platform } = globalThis as unknown as { ErrorUtils: ErrorUtils };
  const kept = platform.getGlobalHandler();
  platform.setGlobalHandler((error, isFatal) => {
    report(error, isFatal);
    kept(error, isFatal);
  });
}
