type Context =
  | { source: 'GlobalHandler'; isFatal: boolean }
  | { source: 'ErrorBoundary'; componentStack: string };

/** Errors that nothing caught end here; a crash-report service would be called from here. */
export function ErrorReporter(error: unknown, context: Context) {
  console.error(context.source, error);
}

type ErrorUtils = {
  getGlobalHandler(): (error: unknown, isFatal: boolean) => void;
  setGlobalHandler(handler: (error: unknown, isFatal: boolean) => void): void;
};

/** Reports what no one caught, and leaves the rest to the platform as before. */
export function reportUncaughtErrors() {
  const { ErrorUtils: platform } = globalThis as { ErrorUtils?: ErrorUtils };
  if (!platform) return;
  const kept = platform.getGlobalHandler();
  platform.setGlobalHandler((error, isFatal) => {
    ErrorReporter(error, { isFatal, source: 'GlobalHandler' });
    kept(error, isFatal);
  });
}
