import { Component, type ErrorInfo, type ReactNode } from 'react';
import { ErrorReporter } from './errorReporter';
import { ErrorScreen } from './navigation/ErrorScreen';
import { FORGET_REPLIES } from './store/persistedFields';
import { dispatch } from './store/store';

export class ErrorBoundary extends Component<{ children: ReactNode }, { hasError: boolean }> {
  state = { hasError: false };

  static getDerivedStateFromError = () => ({ hasError: true });

  componentDidCatch(error: Error, { componentStack }: ErrorInfo) {
    ErrorReporter(error, { componentStack: componentStack ?? '', source: 'ErrorBoundary' });
  }

  /** Deletes all replies: one that broke a screen would break it again, even after a restart. */
  retry = () => {
    dispatch({ type: FORGET_REPLIES });
    this.setState({ hasError: false });
  };

  render() {
    if (!this.state.hasError) return this.props.children;
    return (
      <ErrorScreen
        title="Something went wrong"
        message="The app ran into an unexpected error. Please try again."
        onRetry={this.retry}
      />
    );
  }
}
