import { Component, type ReactNode } from 'react';
import { sendEvent } from '../core/diagnostics/sendEvent';

interface Props {
  /** The name under which a failure is reported. */
  event: string;
  /** What stands in place of the children once they have failed; `retry` draws them again. */
  fallback: (retry: () => void, error: Error) => ReactNode;
  children: ReactNode;
}

/** Keeps a failure while drawing to the children, so that the rest goes on. */
export class ErrorBoundary extends Component<Props, { error?: Error }> {
  state: { error?: Error } = {};

  static getDerivedStateFromError(error: Error) {
    return { error };
  }

  componentDidCatch(error: Error) {
    sendEvent(this.props.event, error);
  }

  retry = () => this.setState({ error: undefined });

  render() {
    const { error } = this.state;
    return error ? this.props.fallback(this.retry, error) : this.props.children;
  }
}
