import { Component, type ComponentType, type ErrorInfo, type ReactNode } from 'react';

import { crashReporter } from '../platform/crashReporter';

export type FallbackProps = {
  error: unknown;
  /** Mounts the children anew. */
  resetError: () => void;
};

type Props = { fallback: ComponentType<FallbackProps>; children: ReactNode };

type State = { caught: { error: unknown } | null };

export class ErrorBoundary extends Component<Props, State> {
  state: State = { caught: null };

  static getDerivedStateFromError(error: unknown): State {
    return { caught: { error } };
  }

  componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    crashReporter.captureException(error, { componentStack });
  }

  resetError = () => this.setState({ caught: null });

  render() {
    const { fallback: Fallback, children } = this.props;
    const { caught } = this.state;

    return caught ? <Fallback error={caught.error} resetError={this.resetError} /> : children;
  }
}
