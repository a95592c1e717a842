type Context =
  | { source: 'GlobalHandler'; isFatal: boolean }
  | { source: 'ErrorBoundary'; componentStack: string }
  | { source: 'Navigation' | 'Storage' | 'Payment' };

/** Errors that nothing caught end here; a crash-report service would be called from here. */
export function ErrorReporter(error: unknown, context: Context) {
  console.error(context.source, error);
}
