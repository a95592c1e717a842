type Context =
  | { source: 'GlobalHandler'; isFatal: boolean }
  | { source: 'ErrorBoundary'; componentStack: string }
  | { source: 'Navigation' | 'Storage' | 'Payment' };

/** Call a crash-report service from here if there is one. */
export function ErrorReporter(error: unknown, context: Context) {
  console.error(context.source, error);
}
