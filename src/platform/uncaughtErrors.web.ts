export function onUncaughtError(report: (error: unknown, isFatal: boolean) => void) {
  addEventListener('error', (event) => report(event.error, true));
  addEventListener('unhandledrejection', (event) => report(event.reason, false));
}
