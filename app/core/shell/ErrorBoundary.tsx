import { Component, type ComponentType, type ReactNode } from 'react';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { sendEvent } from '../diagnostics/sendEvent';

interface Props {
  /** The name under which a failure is reported. */
  event: string;
  message?: string;
  /** Offers "Send Report" as well. */
  showError?: boolean;
  children: ReactNode;
}

/** Shows the error view in place of children that fail while they are drawn. */
export class ErrorBoundary extends Component<Props, { error?: Error }> {
  state: { error?: Error } = {};

  static getDerivedStateFromError(error: Error) {
    return { error };
  }

  componentDidCatch(error: Error) {
    sendEvent(this.props.event, error);
  }

  render() {
    const { error } = this.state;
    if (!error) return this.props.children;
    return (
      <ErrorFallback
        message={this.props.message}
        error={this.props.showError ? error : undefined}
        action={{ label: 'Retry', action: () => this.setState({ error: undefined }) }}
      />
    );
  }
}

/** Guards one screen, so that the rest of the app goes on when it fails. */
export function withErrorBoundary<Props extends object>(
  Guarded: ComponentType<Props>,
  event = 'UNHANDLED',
): ComponentType<Props> {
  return (props) => (
    <ErrorBoundary event={event}>
      <Guarded {...props} />
    </ErrorBoundary>
  );
}
