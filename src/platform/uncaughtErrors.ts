type Handler = (error: unknown, isFatal: boolean) => void;
type ErrorUtils = { getGlobalHandler(): Handler; setGlobalHandler(handler: Handler): void };

export function onUncaughtError(report: Handler) {
  const { ErrorUtils: platform } = globalThis as unknown as { ErrorUtils: ErrorUtils };
  const defaultHandler = platform.getGlobalHandler();
  platform.setGlobalHandler((error, isFatal) => {
    report(error, isFatal);
    defaultHandler(error, isFatal);
  });
}
